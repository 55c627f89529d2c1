import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';

interface Props {
  value: string;
  containerStyle?: StyleProp<ViewStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

const COPIES = [0, 1, 2];

/** A notice on one line, repeated to fill the strip; one that is longer than the strip can be drawn aside. */
export function TextStrip({ value, containerStyle, valueStyle }: Props) {
  const { pm } = usePage();
  const text: TextStyle = { flexGrow: 1, fontSize: pm(12), lineHeight: pm(30), paddingRight: pm(40) };
  return (
    <View style={[{ height: pm(30) }, containerStyle]}>
      <Scroll horizontal contentStyle={{ flexGrow: 1 }}>
        {COPIES.map((copy) => (
          <Txt key={copy} style={[text, valueStyle]}>
            {value}
          </Txt>
        ))}
      </Scroll>
    </View>
  );
}

export const Tolvanec346221 = TextStrip;
