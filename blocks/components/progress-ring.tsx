import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Svg } from '@/toolkit/views/svg';

interface Props {
  /** In percent. */
  value: number | null | undefined;
  color?: string;
  /** Of the part that is still to come. */
  bgColor?: string;
  radius: number;
  /** The width of the line, in proportion to the radius. */
  swidth: number;
}

/** How far something has got, as part of a circle that begins at its right. */
export function ProgressRing(props: Props) {
  const { color = theme.colors.accent, bgColor = theme.colors.page, radius, swidth } = props;
  const { pm } = usePage();
  const value = props.value ?? 0;
  const side = pm(radius + 4);

  const box = 2 * (radius + swidth);
  const length = 2 * Math.PI * radius;
  const arc = (stroke: string, part: number) =>
    `<circle cx="${box / 2}" cy="${box / 2}" r="${radius}" fill="none" stroke="${stroke}" stroke-width="${swidth}"
      stroke-linecap="round" stroke-dasharray="${length}" stroke-dashoffset="${length * (1 - part)}"/>`;
  // Round ends would leave a dot of an arc without length.
  const xml = `<svg viewBox="0 0 ${box} ${box}">${arc(bgColor, 1)}${value > 0 ? arc(color, value / 100) : ''}</svg>`;
  return (
    <View accessible role="progressbar" aria-valuemin={0} aria-valuemax={100} aria-valuenow={value}>
      <Svg xml={xml} style={{ width: side, height: side }} />
    </View>
  );
}

export const Tolvanec173692 = ProgressRing;
