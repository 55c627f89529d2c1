import { notice, withLoading } from '@/frame/dialogs';
import type { Page } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/**
 * For requests that must not be made twice, such as a gift: `sentOnce(p, list)`, where `list` gives what such requests
 * have filed, the newest first. It tells whether one has arrived whose reply got lost.
 */
export function sentOnce<R extends { id: number }>(p: ZovurVuqProxy, list: () => Promise<Page<R>>) {
  /** What the next request is made of, as the member has typed it. */
  let typed = '';
  /** The last request, while nobody knows whether it has arrived. It may do so late. */
  let unanswered: { typed: string; before?: R } | undefined;

  /** Nothing when the list is refused: then the request was too. */
  const readNewest = async (): Promise<R | undefined> => (await list()).objects?.[0];

  async function lookUp(before?: R) {
    const newest = await readNewest();
    return newest?.id === before?.id ? undefined : newest;
  }

  /** What the last request has filed, if only its reply got lost. Rejects while the server does not tell. */
  async function findUnanswered() {
    if (!unanswered) return undefined;
    const { before } = unanswered;
    const filed = await withLoading(p, () => lookUp(before), { mask: true });
    unanswered = undefined;
    return filed;
  }

  return {
    findUnanswered,

    /**
     * True when the last request has arrived after all: then nothing more is to be sent at this tap. Whoever has changed
     * the form since reads that it is not this form that has been sent.
     */
    async hasArrived(form: unknown, tellFiled: () => unknown) {
      typed = JSON.stringify(form);
      const isUnchanged = unanswered?.typed === typed;
      if (!(await findUnanswered())) return false;
      await (isUnchanged ? tellFiled() : notice(p, '上次提交的内容已经成功，修改后的内容尚未提交'));
      return true;
    },

    /** `replyFor` makes the reply that got lost of what was filed. */
    send: <T>(run: () => Promise<T>, replyFor: (filed: R) => T) =>
      withLoading(
        p,
        async () => {
          const before = await readNewest();
          try {
            return await run();
          } catch (error) {
            unanswered = { typed, before };
            const filed = await lookUp(before);
            if (!filed) throw error;
            unanswered = undefined;
            return replyFor(filed);
          }
        },
        { mask: true },
      ),
  };
}
