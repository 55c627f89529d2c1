import { useEffect, useEffectEvent, useState } from 'react';

import { LONGEST_WAIT } from '@/platform/longest-wait';

/**
 * Puts a script before those of a page. It travels encoded: what members wrote may stand in it, also the tag that would
 * end it.
 */
export const withScript = (script: string, html: string) =>
  `<!doctype html><script>(0, eval)(decodeURIComponent("${encodeURIComponent(script)}"));</script>${html}`;

/** The text of the page at an address, once it has come. */
export function useFetchedPage(address: string | undefined, onFail?: () => void) {
  const [html, setHtml] = useState<string>();
  const fail = useEffectEvent((error: unknown) => {
    console.log('renderError', error);
    onFail?.();
  });
  useEffect(() => {
    if (!address) return undefined;
    const patience = setTimeout(() => fail('timeout'), LONGEST_WAIT);
    // In a browser, the page then has the rights of this one, so no other site may send it.
    fetch(address, { mode: 'same-origin' })
      .then(async (reply) => (reply.ok ? setHtml(await reply.text()) : fail(reply.status)))
      .catch((error: unknown) => fail(error))
      .finally(() => clearTimeout(patience));
    return () => clearTimeout(patience);
  }, [address]);
  return html;
}
