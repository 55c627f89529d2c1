interface Drag {
  /** Asked once, as soon as the direction is clear: does this drag belong here? */
  accepts: (distance: number, byMouse: boolean) => boolean;
  move: (distance: number) => void;
  end: (distance: number) => void;
}

type Pointer = MouseEvent | TouchEvent;

/** Movement that still counts as a tap. */
const SLOP = 8;

/**
 * Follows drags along one axis in the browser, by finger and by mouse. What is dragged gets no click at the end, and of
 * nested views only the innermost one that accepts the drag moves.
 */
export function followDrags(node: HTMLElement, axis: 'x' | 'y', drag: Drag) {
  const start = (event: Pointer) => {
    if (event instanceof MouseEvent && event.button !== 0) return;
    // In a text field a drag selects text.
    if ((event.target as Element).closest('input, textarea')) return;
    const from = pointOf(event);
    const [moving, ends] = event instanceof MouseEvent ? mouseEvents : touchEvents;
    let taken = false;
    let distance = 0;

    const move = (event: Pointer) => {
      const { x, y } = pointOf(event);
      const along = axis === 'x' ? x - from.x : y - from.y;
      const across = axis === 'x' ? y - from.y : x - from.x;
      if (!taken) {
        if (Math.max(Math.abs(along), Math.abs(across)) < SLOP) return;
        const ours = !event.defaultPrevented && Math.abs(along) > Math.abs(across);
        if (!ours || !drag.accepts(along, event instanceof MouseEvent)) return stop();
        taken = true;
      }
      event.preventDefault();
      getSelection()?.removeAllRanges();
      distance = along;
      drag.move(distance);
    };
    const stop = () => {
      document.removeEventListener(moving, move);
      for (const end of ends) document.removeEventListener(end, stop);
      if (!taken) return;
      swallowClick();
      drag.end(distance);
    };
    document.addEventListener(moving, move, { passive: false });
    for (const end of ends) document.addEventListener(end, stop);
  };

  // The browser would carry a picture or a link away instead.
  const keepInPlace = (event: Event) => event.preventDefault();
  node.addEventListener('mousedown', start);
  node.addEventListener('touchstart', start, { passive: true });
  node.addEventListener('dragstart', keepInPlace);
  return () => {
    node.removeEventListener('mousedown', start);
    node.removeEventListener('touchstart', start);
    node.removeEventListener('dragstart', keepInPlace);
  };
}

const mouseEvents = ['mousemove', ['mouseup']] as const;
const touchEvents = ['touchmove', ['touchend', 'touchcancel']] as const;

function pointOf(event: Pointer) {
  const { clientX: x, clientY: y } = 'touches' in event ? event.touches[0]! : event;
  return { x, y };
}

/** The click that the browser makes of a lifted mouse button comes at once, or not at all. */
function swallowClick() {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}
