/*
 * Holds the state and actions of the product page. Each time the page shows, init drops the chosen
 * option, closes the sheet and loads product, config, member, cart count and favourite mark side
 * by side; the store follows once the product names it. A choice runs from openSheet through the
 * option and quantity to buyConfirm, which adds to the cart or starts a purchase. Looks at the
 * cart are chained in a variable shared by all product pages, because a purchase may begin only
 * after they have ended.
 */
import { qiniu } from '@/api/filters';
import { submitStar } from '@/blocks/shared/member/favourites';
import { loadMember } from '@/blocks/shared/member/member';
import { putRows } from '@/blocks/shared/page/handover';
import { templateSlug } from '@/blocks/shared/tenant/page-template';
import { DEFAULT_SHARE_URL } from '@/config/build';
import { defineStore } from '@/frame/define-store';
import { toast, withLoading } from '@/frame/dialogs';
import { busyGuard, latest, loadInto, loginGate } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import type { ActionContext, Tap } from '@/frame/types';
import type { MediaEntry } from '@/records/media';
import type { Customer } from '@/records/member';
import type { ShopConfig } from '@/records/product';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';
import type { PageTurn } from '@/toolkit/views/handler';

import { findStore } from './find-store';
import type { ProductChoice } from './product-choice';
import { loadShopConfig } from './shop-config';

export interface State extends ProductChoice {
  storeObject: ServerRecord<Store> | null;
  config: ShopConfig | null;
  /**
   * Null until loaded, and buyConfirm then asks for a login before it sends anything.
   */
  member: ServerRecord<Customer> | null;
  /** What lies in the member's cart. */
  cartCount: number;
  isStar: boolean;
  refresherTriggered: boolean;
  activeTab: 'default' | 'attribute' | 'comment';

  /** The sheet to choose options and quantity in, and what its button then does. */
  showSelect: boolean;
  /**
   * Set together with showSelect when the sheet opens, and read when it is confirmed.
   */
  buyType: 'cart' | 'buy';
  /** Text, while what was typed is no number. */
  quantity: number | string;
  /** The pictures of the options, over all else. */
  showSkuItems: boolean;
  /**
   * Position in the product's list of options. It becomes the choice when the pictures are closed.
   */
  currentSkuIndex: number;
}

type Context = ActionContext<State>;

const initialState: State = {
  item: null,
  sku: null,
  storeObject: null,
  config: null,
  member: null,
  cartCount: 0,
  isStar: false,
  refresherTriggered: false,
  activeTab: 'default',
  showSelect: false,
  buyType: 'cart',
  quantity: 1,
  showSkuItems: false,
  currentSkuIndex: 0,
};

/** The looks at the cart that are on their way, from any product: for the server, each ends a purchase. */
let counts: Promise<unknown> = Promise.resolve();

/** Waits for those that begin meanwhile, too. */
async function allCounted() {
  // If count A is under way and B starts during the wait, counts has been replaced by the time A
  // ends; the comparison sees that and waits again. It returns once a wait has passed without a
  // new count. The chain is built with allSettled, so a failed count does not reject here.
  const soFar = counts;
  await soFar;
  if (counts !== soFar) await allCounted();
}

export const productStore = defineStore<State>()((p) => {
  const load = loadInto<State>();
  // Each call marks the start of a load and returns a test that tells whether a later one has
  // begun since.
  const newestProduct = latest();
  // A function and not a constant, so that the uuid is read from the query at the moment of use.
  const star = () => ({ item_type: 'zelprod_product', item_uuid: p.query.uuid! }) as const;

  const openSheet = (buyType: State['buyType']) =>
    busyGuard(
      loginGate(p, ({ commit }: Context) =>
        commit('setState', { 'state.showSelect': true, 'state.buyType': buyType }),
      ),
    );

  return {
    actions: {
      onCreateState: () => initialState,

      onShow: ({ dispatch }) => dispatch('init'),

      async init({ commit, dispatch }) {
        // Without a uuid there is nothing to load; the page stays empty and no request is sent.
        if (!p.query.uuid) return;
        // Runs on each show and refresh, so coming back to the page also clears the option and,
        // through closeSheet, sets the quantity to 1.
        commit('setState', { 'state.sku': null });
        await dispatch('closeSheet');
        const loads = ['loadProduct', 'loadConfig', 'loadMember', 'loadCartCount', 'loadIsStar'];
        await Promise.all(loads.map((name) => dispatch(name)));
      },

      refresh: pullRefresh('init', 100),

      async loadProduct({ state, commit, dispatch }) {
        const isNewest = newestProduct();
        const uuid = p.query.uuid!;
        // The old product goes at once when the page now stands for another one. On a reload of
        // the same product it stays in sight until the answer comes.
        if (state.item && state.item.uuid !== uuid)
          commit('setState', { 'state.item': null, 'state.storeObject': null });
        const { object: item } = await p.app.run('zelprod_product_web.detail', { uuid });
        // A slower answer to an earlier load must not overwrite the newer product, nor raise an
        // alert for it.
        if (!isNewest()) return;
        if (!item) {
          await p.alert('提示', '加载失败');
          return;
        }
        commit('setState', { 'state.item': item });
        // After the commit, because loadStore compares its uuid with the product in the state and
        // would otherwise drop the store.
        if (item.data.store_uuid) await dispatch('loadStore', item.data.store_uuid);
      },

      /** Leaves the record for the store's page, which then draws at once. */
      async loadStore({ state, commit }, uuid: string) {
        const store = await findStore(p, uuid);
        // The page may show another product by now.
        if (!store || state.item?.data.store_uuid !== uuid) return;
        // Handed over as a list of one row, under the name of the store list.
        putRows('zelstore_web_list', [store]);
        commit('setState', { 'state.storeObject': store });
      },

      loadConfig: load('config', () => loadShopConfig(p)),

      loadMember: load('member', () => loadMember(p, 'zeluser_member_web')),

      loadCartCount: load('cartCount', async () => {
        const request = p.app.run('zelprod_cart.get_cart_data', { scene: '字符串' });
        // Recorded before the first await, so that a purchase confirmed right afterwards already
        // finds this count in the chain. allSettled also keeps the earlier ones in it, whether
        // they succeed or fail.
        counts = Promise.allSettled([counts, request]);
        return (await request).meta?.total_count;
      }),

      // A refusal comes as a record, which must not count as true.
      loadIsStar: load(
        'isStar',
        async () => (await p.app.run('zelstar_star_web.get_status', star())) === true,
      ),

      gotoHome: () => p.goToHome(),
      gotoCart: () => p.app.goToPappUrl('zelprod_cart'),
      gotoStore: ({ state }) => p.app.goToPappUrl('zelprod_storedetail', { uuid: state.storeObject!.uuid }),
      gotoCoupons: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelcoupon_list', { uuid: context.eventData }),
      showOffer: (_, { context }: Tap<string>) => p.alert('提示', context.eventData),

      showPicture({ state }, { context: { eventData: tapped } }: Tap<MediaEntry>) {
        // Videos are left out of the preview. The current address must be built by the same qiniu
        // call as the list, or it would match no entry.
        const pictures = state.item!.data.images.filter(({ type }) => type === 'image');
        p.previewImage({
          urls: pictures.map(({ value }) => qiniu(value)),
          current: qiniu(tapped.value),
        });
      },

      addToCart: openSheet('cart'),
      buyNow: openSheet('buy'),

      // The chosen option stays, so reopening the sheet shows it again; the quantity starts over
      // at 1.
      closeSheet: ({ commit }) => commit('setState', { 'state.quantity': 1, 'state.showSelect': false }),

      /** The server checks the stock. */
      buyConfirm: busyGuard(async ({ state, dispatch }) => {
        const { sku, buyType } = state;
        const { uuid, data } = state.item!;
        // Turns an empty field into 0 and "-" into NaN. The check below is written as !(quantity >
        // 0) because NaN <= 0 is false and would let NaN through.
        const quantity = Number(state.quantity);
        // Refuses both a missing choice and an option that is not active. Products without options
        // skip this.
        if (data.is_property && !sku?.config.active) return p.alert('提示', '请先选择可用的规格!');
        if (!(quantity > 0)) return p.alert('提示', '数量不能为空');
        if (!state.member && !(await p.app.wxLogin())) return;

        const operation = buyType === 'buy' ? 'zelprod_cart.buy_now' : 'zelprod_cart.add';
        if (buyType === 'buy') {
          // Must come before buy_now is sent: a count that reached the server after it would end
          // the new purchase.
          await withLoading(p, allCounted, { mask: true });
          // Whoever has gone on may be buying something else.
          if (!p.isFocused()) return;
        }
        const send = () => p.app.run(operation, { sku, uuid, quantity });
        const request = withLoading(p, send, { mask: true });
        // It may lie in the cart although the reply got lost.
        request.catch(() => dispatch('loadCartCount'));
        // A lost reply throws here as well, apart from the catch above, so the sheet is not closed
        // and option and quantity remain for another try. An error status ends the action on the
        // next line with the same effect.
        const { status, message = '' } = await request;
        if (status === 'error') return p.alert('提示', `错误${message}`);
        if (buyType === 'cart') toast(p, '已加入购物车');
        // Not reached after a failure, since closing would reset the quantity.
        await dispatch('closeSheet');
        // The cart has not changed, and for the server a look at it ends the purchase.
        if (buyType === 'buy' && p.isFocused()) p.app.goToPappUrl('zelprod_checkout');
        else void dispatch('loadCartCount');
      }),

      openSkuPictures({ state, commit }) {
        const skus = state.item!.data.property.sku ?? [];
        if (!skus.length) return;
        // Gives -1 when nothing is chosen yet, which Math.max below turns into 0, the first
        // picture. The index fits the pictures because skuPictures maps this same list in order.
        const chosen = skus.findIndex(({ key }) => key === state.sku?.key);
        commit('setState', {
          'state.showSkuItems': true,
          'state.showSelect': false,
          'state.currentSkuIndex': Math.max(chosen, 0),
        });
      },

      turnSkuPictures: ({ commit }, { data }: Tap<undefined, PageTurn>) =>
        commit('setState', { 'state.currentSkuIndex': data.detail.current }),

      /** Chooses the option whose picture was in sight. */
      closeSkuPictures: ({ state, commit }) =>
        commit('setState', {
          'state.showSkuItems': false,
          'state.showSelect': true,
          'state.sku': state.item?.data.property.sku?.[state.currentSkuIndex] ?? null,
        }),

      toggleStar: busyGuard(
        loginGate(p, async ({ state: { item, isStar }, dispatch }) => {
          if (!item) return;
          const name = `${isStar ? '取消' : ''}收藏产品[${item.data.name}]`;
          // The new state is the opposite of the one shown. Afterwards the mark is read from the
          // server and not flipped here, so it is right even after a refusal.
          const { message } = await submitStar(p, { ...star(), name }, !isStar);
          toast(p, message || '操作失败');
          await dispatch('loadIsStar');
        }),
      ),

      /** As a card that opens the product in the tenant's mini-program. */
      share: busyGuard(async ({ state }) => {
        const { uuid, data } = state.item!;
        const slug = await templateSlug(p);
        // Has to be set in the shop's config, for without it the share call has no mini-program to
        // name. The check comes before the bridge is called.
        const userName = state.config?.zovur_related_vuqapp;
        if (!userName) return p.alert('提示', '请商家配置好 App 分享到小程序的原始 ID');
        const image = qiniu(data.image) ?? '';
        try {
          await p.app.ZovurBridge.share('shareMiniProgram', {
            title: data.name,
            description: data.name,
            thumbImageUrl: image,
            hdImageUrl: image,
            userName,
            path: `pages/plugin-redirect/index?path=app_${slug}-zelprod_detail&uuid=${uuid}`,
            webpageUrl: DEFAULT_SHARE_URL,
            scene: 0,
          });
        } catch (error) {
          return p.alert('提示', (error as Error).message);
        }
        await p.alert('提示', '正常尝试分享到微信，请确定安装了微信并允许微信分享，点击确定可以关闭此提示');
      }),
    },
  };
});
