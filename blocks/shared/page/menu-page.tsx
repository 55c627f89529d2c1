/*
 * Puts whatever cards it is given into a scrolling column that fills the page.
 */
import type { ReactNode } from 'react';

import { partStyles } from '@/frame/part-styles';
import { Scroll } from '@/toolkit/views/scroll';

/** Cards of rows, one below the other. */
export function MenuPage({ children }: { children: ReactNode }) {
  const s = useStyles();
  return (
    <Scroll showScrollbar style={s.page} contentStyle={s.cards}>
      {children}
    </Scroll>
  );
}

/**
 * The deeper padding at the bottom, 30 against 10, keeps the last card clear of the edge.
 */
const useStyles = partStyles((pm) => ({
  page: { flex: 1 },
  cards: { gap: pm(10), padding: pm(10), paddingBottom: pm(30) },
}));
