import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Press } from '@/toolkit/views/press';

export interface RatingProps {
  maxRate?: number;
  /** The score; half a star counts as a whole one. */
  value: number | null | undefined;
  disabled?: boolean;
  /** Reports the score of the tapped star; without it the stars only show. */
  onChange?: (score: number) => void;
}

/** A row of marks, each given or not. */
export function Rating(props: RatingProps & { mark: (given: boolean) => ReactNode }) {
  const { maxRate = 5, mark } = props;
  const value = props.value ?? 0;
  const choose = props.disabled ? undefined : props.onChange;
  return (
    <View accessible={!choose} aria-label={`评分：${value}`} style={{ flexDirection: 'row' }}>
      {Array.from({ length: maxRate }, (_, index) => (
        <Press
          key={index}
          accessibilityLabel={`${index + 1}星`}
          onClick={choose && (() => choose(index + 1))}
        >
          {mark(index < value)}
        </Press>
      ))}
    </View>
  );
}
