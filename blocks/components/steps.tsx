/*
 * Lays out a strip that scrolls sideways, with a column for each step: title, description and a
 * round check mark at the bottom. Progress shows in colour alone, found by comparing a step's
 * index with `active`; steps to come get the check too. The strip's height is fixed in its styles
 * and does not grow with the `height` prop.
 */
import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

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
  const s = useStyles();
  return (
    <Scroll horizontal style={s.strip} contentStyle={s.steps}>
      {steps.map(({ text, desc }, index) => {
        // With `active` at 1, steps 0 and 1 take `acolor` and step 2 takes `ncolor`; -1 leaves the
        // whole strip in `ncolor`.
        const color = index <= active ? acolor : ncolor;
        return (
          <View key={index} style={[s.step, { width: pm(width), minHeight: pm(height) }]}>
            <Txt lines={1} style={[s.text, { color, fontSize: pm(fontSize) }]}>
              {text}
            </Txt>
            <Txt lines={1} style={[s.text, s.description, { color, fontSize: pm(descFontSize) }]}>
              {desc}
            </Txt>
            <View style={[s.mark, { backgroundColor: color }]}>
              <Icon name="check" size={pm(10)} color="#ffffff" />
              {index < steps.length - 1 && <View style={[s.line, { width: pm(width) }]} />}
            </View>
          </View>
        );
      })}
    </Scroll>
  );
}

/**
 * The line is placed from its mark, which is 12 wide. At the default width columns start 100
 * apart, 80 plus a margin of 10 on both sides, so a line from 16 to 96 leaves 4 free at either
 * end.
 */
const useStyles = partStyles((pm) => ({
  strip: { flexGrow: 0, height: pm(55) },
  steps: { alignItems: 'flex-start' },
  step: { marginHorizontal: pm(10), alignItems: 'center' },
  text: { textAlign: 'center' },
  description: { height: pm(16) },
  mark: {
    marginTop: 'auto',
    marginBottom: pm(3),
    width: pm(12),
    height: pm(12),
    borderRadius: pm(6),
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { position: 'absolute', left: pm(16), bottom: pm(5), height: pm(1), backgroundColor: '#dddddd' },
}));

export const Tolvanec178899 = Steps;
