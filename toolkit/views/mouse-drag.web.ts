import { useEffect, type RefObject } from 'react';

import { followDrags } from '@/toolkit/views/browser-drag';

/** Part of a page that must be dragged to turn it. */
const ENOUGH = 0.25;

/** `page` is the length of one; without it a page fills the scroller. */
export function useMouseDrag(scroller: RefObject<unknown>, axis: 'x' | 'y', page?: number) {
  useEffect(() => {
    const node = scroller.current as HTMLElement;
    const offset = axis === 'x' ? 'scrollLeft' : 'scrollTop';
    let from = 0;
    let frame = 0;
    // Snapping would hold the pages back while they are moved from here.
    const snap = (on: boolean) => (node.style.scrollSnapType = on ? '' : 'none');
    const glideTo = (target: number) => {
      const left = target - node[offset];
      if (Math.abs(left) < 1) return snap(true);
      node[offset] += Math.sign(left) * Math.max(1, Math.abs(left) / 4);
      frame = requestAnimationFrame(() => glideTo(target));
    };

    return followDrags(node, axis, {
      accepts(_distance, byMouse) {
        if (!byMouse) return false;
        cancelAnimationFrame(frame);
        from = node[offset];
        snap(false);
        return true;
      },
      move(distance) {
        node[offset] = from - distance;
      },
      end() {
        const length = page ?? (axis === 'x' ? node.clientWidth : node.clientHeight);
        const position = node[offset] / length;
        const forward = node[offset] > from;
        glideTo(length * (forward ? Math.ceil(position - ENOUGH) : Math.floor(position + ENOUGH)));
      },
    });
  }, [scroller, axis, page]);
}
