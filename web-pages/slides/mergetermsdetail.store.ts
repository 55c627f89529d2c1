/*
 * Looks up a single document when the page loads and keeps either the document or the fact that
 * none was found.
 */
import type { ServerRecord } from '@/records/reply';
import type { Terms } from '@/records/terms';
import { storeOf } from '@/web-pages/page-code';

interface State {
  item: ServerRecord<Terms> | null;
  isMissing: boolean;
}

/** Shows the document of a `uuid`, or the one in force of a `type`. */
export const workflowStoreOptionsFactory = storeOf<State>((vuq) => ({
  onCreateState: () => ({ item: null, isMissing: false }),

  async onLoad({ commit }) {
    const { uuid, type } = vuq.query;
    // A uuid wins over a type and is not limited to active documents.
    const { objects } = await vuq.app.run('zelterms_terms_web.list', {
      limit: 1,
      offset: 0,
      filters: uuid ? { uuid } : { data__type: type, data__active: true },
    });
    commit('setState', { 'state.item': objects[0] ?? null, 'state.isMissing': !objects.length });
  },
}));
