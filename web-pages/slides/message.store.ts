/*
 * Loads the member's messages into `items` and answers a tap on one: the message is marked read,
 * its link is followed or its text shown in an alert, and `onShow` then brings the list anew.
 */
import type { Tap } from '@/frame/types';
import type { UserMessage } from '@/records/message';
import type { ServerRecord } from '@/records/reply';
import { accepted, showToMembers, type MembersOnly, storeOf } from '@/web-pages/page-code';

interface State extends MembersOnly {
  /** Null until the first load has ended. */
  items: ServerRecord<UserMessage>[] | null;
}

/**
 * Null gives false here, so the notice stays away until a load has brought an empty list.
 */
export const computed = { isEmpty: (_: object, { items }: State) => items?.length === 0 };

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => ({
  onCreateState: () => ({ items: null, isVisitor: false }),

  ...showToMembers<State>(vuq, async ({ commit }) => {
    const all = { limit: 0, offset: 0, filters: {} };
    const { objects } = accepted(await vuq.app.run('zeluser_message_user.list', all));
    commit('setState', { 'state.items': objects });
  }),

  async open({ dispatch }, { context }: Tap<ServerRecord<UserMessage>>) {
    const { uuid, data } = context.eventData;
    // Nobody waits for this to read on, and a failure costs no more than the dot.
    const marked = vuq.app.run('zeluser_message_user.mark_read', { uuid, is_read: true }).catch(() => {});
    if (data.vuqhref) vuq.goToHref(data.vuqhref);
    else await vuq.alert(data.name, data.description);
    // The mark must have ended before the list is asked for again, or the reply could still show
    // the message as unread.
    await marked;
    await dispatch('onShow');
  },
}));
