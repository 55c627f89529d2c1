import { refused } from '@/frame/dialogs';
import { isNoAnswer } from '@/network/request';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** `p.fetch` gives text when something on the way answered in the server's place: that is an error without a reason. */
const recordOf = (reply: unknown): Reply =>
  Object(reply) === reply ? (reply as Reply) : { status: 'error' };

/** True when the server itself has not replied: then nobody knows whether it has done what it was asked for. */
export const isUnanswered = (reply: unknown) => typeof reply === 'string' || isNoAnswer(recordOf(reply));

/** True when what `p.fetch` brought is no success; the member is then told. */
export const alertReply = (p: ZovurVuqProxy, reply: unknown, fallback?: string) =>
  refused(p, recordOf(reply), fallback);
