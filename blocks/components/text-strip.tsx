import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { partStyles } from '@/frame/part-styles';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface Props {
  value: string;
  containerStyle?: StyleProp<ViewStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

const COPIES = [0, 1, 2];

/** A notice on one line, repeated to fill the strip; one that is longer than the strip can be drawn aside. */
export function TextStrip({ value, containerStyle, valueStyle }: Props) {
  const s = useStyles();
  return (
    <View style={[s.strip, containerStyle]}>
      <Scroll horizontal contentStyle={s.content}>
        {COPIES.map((copy) => (
          <Txt key={copy} style={[s.text, valueStyle]}>
            {value}
          </Txt>
        ))}
      </Scroll>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  strip: { height: pm(30) },
  content: { flexGrow: 1 },
  text: { flexGrow: 1, fontSize: pm(12), lineHeight: pm(30), paddingRight: pm(40) },
}));

export const Tolvanec346221 = TextStrip;
