/*
 * Draws a white cross on a half-transparent dark disc in the top right corner of its parent. It
 * removes nothing itself: the caller's `onClick` has to.
 */
import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';

/** Takes away the tile in whose corner it stands. */
export function RemoveBadge({ label, onClick }: { label: string; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press accessibilityLabel={t(label)} style={s.corner} onClick={onClick}>
      <View style={s.badge}>
        <Icon name="close" size={pm(12)} color="#ffffff" />
      </View>
    </Press>
  );
}

/**
 * The badge is 12 + 2 × 2 = 16 units wide, so a radius of 8 makes it round. With 3 and 8 units of
 * padding, 27 take the tap.
 */
const useStyles = partStyles((pm) => ({
  /** Larger than the badge, for the finger. */
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: pm(3),
    paddingLeft: pm(8),
    paddingBottom: pm(8),
  },
  badge: { padding: pm(2), borderRadius: pm(8), backgroundColor: 'rgba(0, 0, 0, 0.5)' },
}));
