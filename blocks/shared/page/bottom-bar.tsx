import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';

interface Props {
  /** In design units; it grows with what it holds. */
  height?: number;
  /** That of the page, in which the bar then lies flat. Otherwise it is white and stands out. */
  ground?: string;
  children: ReactNode;
}

/** Stands under the page's content; its ground reaches down behind the phone's own bar. */
export function BottomBar({ height = 50, ground, children }: Props) {
  const { pm } = usePage();
  const { bottom } = useSafeAreaInsets();
  const s = useStyles();
  const look = ground === undefined ? s.raised : { backgroundColor: ground };
  return (
    <View style={[look, { marginBottom: -bottom, paddingBottom: bottom }]}>
      <View style={[s.row, { minHeight: pm(height) }]}>{children}</View>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  raised: { zIndex: 10, backgroundColor: theme.colors.card, boxShadow: '0 0 5px rgba(0, 0, 0, 0.075)' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(10),
    paddingHorizontal: pm(10),
    paddingVertical: pm(5),
  },
}));
