import { View, type TextStyle, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';

interface Props {
  steps: readonly { text: string; desc: string }[];
  /** The step that has been reached, from 0. */
  active: number;
  /** Of the steps reached. */
  acolor?: string;
  /** Of the steps to come. */
  ncolor?: string;
  fontSize?: number;
  descFontSize?: number;
  width?: number;
  height?: number;
}

/** The steps of something that takes its time, joined by a line. */
export function Steps(props: Props) {
  const { steps, active, acolor = theme.colors.accent, ncolor = 'rgb(102, 102, 102)' } = props;
  const { fontSize = 12, descFontSize = 10, width = 80, height = 40 } = props;
  const { pm } = usePage();
  const step: ViewStyle = {
    width: pm(width),
    minHeight: pm(height),
    marginHorizontal: pm(10),
    alignItems: 'center',
  };
  const description: TextStyle = { height: pm(16), fontSize: pm(descFontSize), textAlign: 'center' };
  const mark: ViewStyle = {
    marginTop: 'auto',
    marginBottom: pm(3),
    width: pm(12),
    height: pm(12),
    borderRadius: pm(6),
    alignItems: 'center',
    justifyContent: 'center',
  };
  const line: ViewStyle = {
    position: 'absolute',
    left: pm(16),
    bottom: pm(5),
    width: pm(width),
    height: pm(1),
    backgroundColor: '#dddddd',
  };
  return (
    <Scroll horizontal style={{ flexGrow: 0, height: pm(55) }} contentStyle={{ alignItems: 'flex-start' }}>
      {steps.map(({ text, desc }, index) => {
        const color = index <= active ? acolor : ncolor;
        return (
          <View key={index} style={step}>
            <Txt lines={1} style={{ color, fontSize: pm(fontSize), textAlign: 'center' }}>
              {text}
            </Txt>
            <Txt lines={1} style={[description, { color }]}>
              {desc}
            </Txt>
            <View style={[mark, { backgroundColor: color }]}>
              <Icon name="check" size={pm(10)} color="#ffffff" />
              {index < steps.length - 1 && <View style={line} />}
            </View>
          </View>
        );
      })}
    </Scroll>
  );
}

export const Tolvanec178899 = Steps;
