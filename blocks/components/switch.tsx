/*
 * Draws a track with a knob and keeps no state: a press only reports the opposite of `value`, and
 * the knob moves when the caller passes the new one. Null and undefined count as off, so a press
 * on them reports true.
 */
import { Pressable, View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';

interface Props {
  value: boolean | null | undefined;
  bgColor?: string;
  activeBgColor?: string;
  knobSize?: number;
  accessibilityLabel?: string;
  onChange?: (value: boolean) => void;
}

export function Switch(props: Props) {
  // A knob of 18 lies 1 from the top and, when on, spans 21 to 39 of the 40.
  const { value, bgColor = '#cccccc', activeBgColor = theme.colors.accent, knobSize = 16 } = props;
  const { pm } = usePage();
  return (
    <Pressable
      role="switch"
      aria-checked={Boolean(value)}
      aria-label={props.accessibilityLabel}
      style={{
        width: pm(40),
        height: pm(20),
        borderRadius: pm(20),
        backgroundColor: value ? activeBgColor : bgColor,
      }}
      onPress={() => props.onChange?.(!value)}
    >
      <View
        style={{
          position: 'absolute',
          top: pm((20 - knobSize) / 2),
          left: pm(value ? 21 : 1),
          width: pm(knobSize),
          height: pm(knobSize),
          borderRadius: pm(18),
          backgroundColor: '#fff',
        }}
      />
    </Pressable>
  );
}

export const Tolvanec168615 = Switch;
