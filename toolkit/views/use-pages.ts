import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { PagerProps } from '@/toolkit/views/pager';

/** What a pager does alike on the phone and in the browser; `turnTo` brings a page into sight. */
export function usePages({ index, eager, onChange }: PagerProps, turnTo: (page: number) => void) {
  const [seen, setSeen] = useState<readonly number[]>([]);
  const see = (...pages: number[]) => {
    const fresh = pages.filter((page) => !seen.includes(page));
    if (fresh.length) setSeen([...seen, ...fresh]);
  };
  see(index);

  const current = useRef(index);
  const arriveAt = (page: number) => {
    if (page === current.current) return;
    current.current = page;
    onChange?.({ detail: { current: page } });
  };
  const followIndex = useEffectEvent((page: number) => {
    if (page === current.current) return;
    turnTo(page);
    arriveAt(page);
  });
  useEffect(() => followIndex(index), [index]);

  return {
    /** Pages are drawn from the moment they first come into sight; between two pages both are. */
    isSeen: (page: number) => eager === true || seen.includes(page),
    scrolledTo: (position: number) => see(Math.floor(position), Math.ceil(position)),
    arriveAt,
  };
}
