let listeners: (() => boolean)[] = [];

/** In a browser the Escape key stands for the phone's back key. */
export function onBackKey(listener: () => boolean) {
  listeners = [...listeners, listener];
  return () => {
    listeners = listeners.filter((other) => other !== listener);
  };
}

// Text fields keep their keys to themselves, so this listens before they do; their own Escape leaves a composition.
const onKey = ({ key, isComposing }: KeyboardEvent) => {
  if (key === 'Escape' && !isComposing) listeners.findLast((listener) => listener());
};
document.addEventListener('keydown', onKey, { capture: true });
