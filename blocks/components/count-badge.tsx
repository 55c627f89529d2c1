import { StyleSheet, View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { Txt } from '@/toolkit/views/text';

interface Props {
  value: number | string | null | undefined;
  backgroundColor?: string;
  color?: string;
  fontSize?: number;
  /** The width and height of the circle. */
  lineHeight?: number;
}

/** A number in a circle, for things that wait; nothing when there are none. */
export function CountBadge(props: Props) {
  const { backgroundColor = 'rgb(244, 67, 54)', color = '#ffffff', fontSize = 12, lineHeight = 16 } = props;
  const { pm } = usePage();
  const count = Number(props.value);
  if (!count) return null;
  const side = pm(lineHeight);
  return (
    <View style={[styles.circle, { width: side, height: side, backgroundColor }]}>
      <Txt fitted style={{ color, fontSize: pm(count < 10 ? fontSize : fontSize - 2) }}>
        {Math.min(count, 99)}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { borderRadius: 999, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});

export const Tolvanec178503 = CountBadge;
