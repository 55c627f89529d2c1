/**
 * Until it is stopped, the browser's "back" leaves what lies over the page, and not the page: it takes back a step that
 * is made here, which the navigation never hears of.
 */
export function onBrowserBack(leave: () => void) {
  let isOver = false;
  const hear = (event: PopStateEvent) => {
    event.stopImmediatePropagation();
    if (isOver) return;
    isOver = true;
    leave();
  };
  window.history.pushState(window.history.state, '');
  window.addEventListener('popstate', hear, { capture: true, once: true });
  return () => {
    if (isOver) return;
    isOver = true;
    window.history.back();
  };
}
