import type { RefObject } from 'react';

/** Lets a mouse turn the pages of a snapping scroll view as a finger does. On the phone fingers are all there is. */
export function useMouseDrag(_scroller: RefObject<unknown>, _axis: 'x' | 'y', _page?: number) {}
