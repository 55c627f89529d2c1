import type { Tap } from '@/frame/types';
import type { Promotion } from '@/records/cart';
import type { Product } from '@/records/product';
import type { ServerRecord } from '@/records/reply';
import { storeOf } from '@/web-pages/page-code';

interface State {
  promotion: Promotion | null;
  products: ServerRecord<Product>[];
  /** Why there is no promotion to show. */
  failure: string;
}

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => ({
  onCreateState: () => ({ promotion: null, products: [], failure: '' }),

  async onLoad({ commit }) {
    const { object, products, message } = await vuq.app.run('promotion_web.detail', {
      uuid: vuq.query.uuid ?? '',
    });
    commit('setState', {
      'state.promotion': object ?? null,
      'state.products': products ?? [],
      'state.failure': object ? '' : message || '活动已结束',
    });
  },

  open: (_, { context }: Tap<ServerRecord<Product>>) =>
    vuq.app.goToPappUrl('zelprod_detail', { uuid: context.eventData.uuid }),
}));
