import { useRef, useState } from 'react';

import { useGlobalEvent } from '@/api/overlays/use-global-event';

/** What a dialog was last asked to show, and how to answer it. */
export function useDialog<Options extends object>(event: 'useCustomShowModal.show' | 'useSystemShare.show') {
  const [shown, setShown] = useState<Options>();
  const latest = useRef<Options>(undefined);
  const show = (options?: Options) => {
    latest.current = options;
    setShown(options);
  };
  // Each request gets a record of its own: one that is shown twice is still two requests.
  useGlobalEvent(event, (...[visible, options]) => show(visible ? ({ ...options } as Options) : undefined));

  /** Takes the dialog down and answers, unless a newer request has come: nobody has read that one yet. */
  const answer = (send: () => void) => {
    if (latest.current !== shown) return;
    show();
    send();
  };
  return { options: shown, answer };
}
