/*
 * Loads a promotion with its products by the `uuid` of the query, and opens the page of a tapped
 * product.
 */
import type { Tap } from '@/frame/types';
import type { Promotion } from '@/records/cart';
import type { Product } from '@/records/product';
import type { ServerRecord } from '@/records/reply';
import { recordOf, storeOf } from '@/web-pages/page-code';

interface State {
  promotion: Promotion | null;
  products: ServerRecord<Product>[];
}

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => ({
  onCreateState: () => ({ promotion: null, products: [] }),

  async onLoad({ commit }) {
    const reply = await vuq.app.run('promotion_web.detail', { uuid: vuq.query.uuid ?? '' });
    // Both values go in together, and a reply without `products` gives an empty list, so there is
    // always an array to draw from.
    commit('setState', {
      'state.promotion': recordOf(reply, '活动已结束'),
      'state.products': reply.products ?? [],
    });
  },

  open: (_, { context }: Tap<ServerRecord<Product>>) =>
    vuq.app.goToPappUrl('zelprod_detail', { uuid: context.eventData.uuid }),
}));
