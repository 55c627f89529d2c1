import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { reportedValue } from '@/blocks/components/field-values';
import { Picker } from '@/toolkit/views/picker';

interface Props<V> {
  range: readonly { value: V; label: string }[];
  value: V;
  onChange: (value: V) => void;
  pressedStyle?: StyleProp<ViewStyle>;
  /** What is tapped to choose. */
  children: ReactNode;
}

/** Lets its children be tapped to choose one of a few values. */
export function PickerWrap<V>({ range, value, onChange, pressedStyle, children }: Props<V>) {
  return (
    <Picker
      mode="selector"
      range={range}
      value={range.findIndex((entry) => entry.value === value)}
      pressedStyle={pressedStyle}
      onChange={(event) => onChange(range[reportedValue<number>(event)]!.value)}
    >
      {children}
    </Picker>
  );
}

export const Tolvanec184169 = PickerWrap;
