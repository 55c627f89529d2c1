/*
 * Finds the screen for a page slug and hands back a loader, a function that requires the module
 * and returns its component. screenOf tries three sources in turn: the table of written screens,
 * the page data for web pages, and a shared fallback. Looking up a slug runs no screen code; that
 * happens only when the caller calls the loader. The casts to import types exist at compile time
 * only and load nothing themselves.
 */
import { slideVuqapps } from '@/config/pages';
import type { ScreenProps } from '@/frame/define-screen';

/**
 * A loader gives this component itself, not a rendered element, so the caller still has to render
 * it with the screen's props.
 */
export type ScreenComponent = (props: ScreenProps) => React.ReactNode;

/** These two serve two slugs each. */
const homeScreen = () =>
  (require('@/blocks/home/home') as typeof import('@/blocks/home/home')).ScreenAppkelvorahome;
/**
 * Both login slugs point at this one function and so get the same component: require runs a module
 * once and then answers from its cache.
 */
const loginScreen = () =>
  (require('@/blocks/account/zeluser_login') as typeof import('@/blocks/account/zeluser_login'))
    .ScreenAppkelvorazeluserlogin;

/**
 * The screen of each page slug. A screen's module runs when its page is first opened, so start-up does not slow down
 * as screens are added; the cast makes a wrong name a compile error.
 */
export const PageScreens: Record<string, () => ScreenComponent> = {
  'default-home': homeScreen,
  'app_kelvora-home': homeScreen,
  'feature-login': loginScreen,
  'app_kelvora-zeluser_login': loginScreen,
  'app_kelvora-zeladdress_list': () =>
    (require('@/blocks/addresses/zeladdress_list') as typeof import('@/blocks/addresses/zeladdress_list'))
      .ScreenAppkelvorazeladdresslist,
  'app_kelvora-zeladdress_edit': () =>
    (require('@/blocks/addresses/zeladdress_edit') as typeof import('@/blocks/addresses/zeladdress_edit'))
      .ScreenAppkelvorazeladdressedit,
  'app_kelvora-zelcoupon_select': () =>
    (require('@/blocks/coupons/zelcoupon_select') as typeof import('@/blocks/coupons/zelcoupon_select'))
      .ScreenAppkelvorazelcouponselect,
  'app_kelvora-zelpiao_receiptlist': () =>
    (require('@/blocks/wallet/zelpiao_receiptlist') as typeof import('@/blocks/wallet/zelpiao_receiptlist'))
      .ScreenAppkelvorazelpiaoreceiptlist,
  'app_kelvora-zelpiao_receiptedit': () =>
    (require('@/blocks/wallet/zelpiao_receiptedit') as typeof import('@/blocks/wallet/zelpiao_receiptedit'))
      .ScreenAppkelvorazelpiaoreceiptedit,
  'app_kelvora-center': () =>
    (require('@/blocks/home/center') as typeof import('@/blocks/home/center')).ScreenAppkelvoracenter,
  'app_kelvora-original': () =>
    (require('@/blocks/knowledge/original') as typeof import('@/blocks/knowledge/original'))
      .ScreenAppkelvoraoriginal,
  'app_kelvora-enterpricelist': () =>
    (require('@/blocks/enterprises/enterpricelist') as typeof import('@/blocks/enterprises/enterpricelist'))
      .ScreenAppkelvoraenterpricelist,
  'app_kelvora-zelprod_list': () =>
    (require('@/blocks/shop/zelprod_list') as typeof import('@/blocks/shop/zelprod_list'))
      .ScreenAppkelvorazelprodlist,
  'app_kelvora-zelprod_detail': () =>
    (require('@/blocks/shop/zelprod_detail') as typeof import('@/blocks/shop/zelprod_detail'))
      .ScreenAppkelvorazelproddetail,
  'app_kelvora-zelprod_cart': () =>
    (require('@/blocks/checkout/zelprod_cart') as typeof import('@/blocks/checkout/zelprod_cart'))
      .ScreenAppkelvorazelprodcart,
  'app_kelvora-zelprod_checkout': () =>
    (require('@/blocks/checkout/zelprod_checkout') as typeof import('@/blocks/checkout/zelprod_checkout'))
      .ScreenAppkelvorazelprodcheckout,
  'app_kelvora-zelprod_searchresult': () =>
    (require('@/blocks/shop/zelprod_searchresult') as typeof import('@/blocks/shop/zelprod_searchresult'))
      .ScreenAppkelvorazelprodsearchresult,
  'app_kelvora-zelorder_orderlist': () =>
    (require('@/blocks/orders/zelorder_orderlist') as typeof import('@/blocks/orders/zelorder_orderlist'))
      .ScreenAppkelvorazelorderorderlist,
  'app_kelvora-zelorder_orderdetail': () =>
    (require('@/blocks/orders/zelorder_orderdetail') as typeof import('@/blocks/orders/zelorder_orderdetail'))
      .ScreenAppkelvorazelorderorderdetail,
  'app_kelvora-zelorder_payment': () =>
    (require('@/blocks/orders/zelorder_payment') as typeof import('@/blocks/orders/zelorder_payment'))
      .ScreenAppkelvorazelorderpayment,
  'app_kelvora-zelorder_afterpay': () =>
    (require('@/blocks/orders/zelorder_afterpay') as typeof import('@/blocks/orders/zelorder_afterpay'))
      .ScreenAppkelvorazelorderafterpay,
  ...(__DEV__ && {
    // When __DEV__ is false, the spread of false adds no key, so the slug gallery is then looked
    // up like one without a written screen.
    gallery: () => (require('@/blocks/gallery/gallery') as typeof import('@/blocks/gallery/gallery')).Gallery,
  }),
};

/** These pages have no screen of their own, but a design in the page data. */
const isWebPage = (slug: string) => slideVuqapps[slug]?.json.renderer === 'webview';

/**
 * The outer call only remembers the slug, and the inner one is the loader. Each call of that
 * loader calls webPageScreen again with the slug, whereas the loaders in the table read a fixed
 * export.
 */
const webPage = (slug: string) => () =>
  (require('@/runtime/web-page-screen') as typeof import('@/runtime/web-page-screen')).webPageScreen(slug);

/**
 * Needs no slug, because all pages that end here share one component.
 */
const unwritten = () =>
  (require('@/runtime/unwritten-screen') as typeof import('@/runtime/unwritten-screen')).UnwrittenScreen;

/** Gives the loader of a page's screen. */
export function screenOf(slug: string): () => ScreenComponent {
  // The own-property test keeps inherited names such as toString from being taken for loaders.
  // Since the table is asked first, a slug that also has a web design in the page data still gets
  // its written screen.
  if (Object.hasOwn(PageScreens, slug)) return PageScreens[slug]!;
  // A slug that the page data does not list gives undefined rather than 'webview', and so ends at
  // the fallback, as does a listed page with another renderer.
  return isWebPage(slug) ? webPage(slug) : unwritten;
}
