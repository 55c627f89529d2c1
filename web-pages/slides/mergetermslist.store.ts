/*
 * Reads the active documents again on show and opens the tapped one in the detail page by its
 * uuid.
 */
import type { Tap } from '@/frame/types';
import type { ServerRecord } from '@/records/reply';
import type { Terms } from '@/records/terms';
import { accepted, storeOf } from '@/web-pages/page-code';

interface State {
  /** Null until the first load has ended. */
  items: ServerRecord<Terms>[] | null;
}

/**
 * Before the first load the comparison is with undefined, so the list does not yet count as empty.
 */
export const computed = { isEmpty: (_: object, { items }: State) => items?.length === 0 };

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => ({
  onCreateState: () => ({ items: null }),

  async onShow({ commit }) {
    const inForce = { limit: 0, offset: 0, filters: { data__active: true } };
    const { objects } = accepted(await vuq.app.run('zelterms_terms_web.list', inForce));
    commit('setState', { 'state.items': objects });
  },

  open: (_, { context }: Tap<ServerRecord<Terms>>) =>
    vuq.app.goToPappUrl('mergetermsdetail', { uuid: context.eventData.uuid }),
}));
