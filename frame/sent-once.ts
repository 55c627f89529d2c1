import { withLoading } from '@/frame/dialogs';
import type { Page } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/**
 * For requests that must not be made twice, such as a gift: `sentOnce(p, list)`, where `list` gives what such requests
 * have filed, the newest first. It tells whether one has arrived whose reply got lost.
 */
export function sentOnce<R extends { id: number }>(p: ZovurVuqProxy, list: () => Promise<Page<R>>) {
  /** Set while nobody knows whether the last request has arrived. */
  let unanswered: { before?: R } | undefined;

  /** Nothing when the list is refused: then the request was too. */
  const readNewest = async (): Promise<R | undefined> => (await list()).objects?.[0];

  async function lookUp() {
    const newest = await readNewest();
    const isFiled = newest?.id !== unanswered?.before?.id;
    unanswered = undefined;
    return isFiled ? newest : undefined;
  }

  return {
    /** What the last request has filed, if only its reply got lost. Rejects while the server does not tell. */
    findUnanswered: async () => (unanswered ? withLoading(p, lookUp, { mask: true }) : undefined),

    /** `replyFor` makes the reply that got lost of what was filed. */
    send: <T>(run: () => Promise<T>, replyFor: (filed: R) => T) =>
      withLoading(
        p,
        async () => {
          const before = await readNewest();
          try {
            return await run();
          } catch (error) {
            unanswered = { before };
            const filed = await lookUp();
            if (!filed) throw error;
            return replyFor(filed);
          }
        },
        { mask: true },
      ),
  };
}
