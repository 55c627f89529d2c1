import type { ScreenProps } from '@/frame/define-screen';

export type ScreenComponent = (props: ScreenProps) => React.ReactNode;

/** Serves two slugs. */
const loginScreen = () =>
  (require('@/blocks/account/zeluser_login') as typeof import('@/blocks/account/zeluser_login'))
    .ScreenAppkelvorazeluserlogin;

/**
 * The screen of each page slug. A screen's module runs when its page is first opened, so start-up does not slow down
 * as screens are added; the cast makes a wrong name a compile error.
 */
export const PageScreens: Record<string, () => ScreenComponent> = {
  'feature-login': loginScreen,
  'app_kelvora-zeluser_login': loginScreen,
  'app_kelvora-zeladdress_list': () =>
    (require('@/blocks/addresses/zeladdress_list') as typeof import('@/blocks/addresses/zeladdress_list'))
      .ScreenAppkelvorazeladdresslist,
  'app_kelvora-zeladdress_edit': () =>
    (require('@/blocks/addresses/zeladdress_edit') as typeof import('@/blocks/addresses/zeladdress_edit'))
      .ScreenAppkelvorazeladdressedit,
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
  ...(__DEV__ && {
    gallery: () => (require('@/blocks/gallery/gallery') as typeof import('@/blocks/gallery/gallery')).Gallery,
  }),
};

const unwritten = () =>
  (require('@/runtime/unwritten-screen') as typeof import('@/runtime/unwritten-screen')).UnwrittenScreen;

/** Gives the loader of a page's screen. */
export const screenOf = (slug: string): (() => ScreenComponent) =>
  Object.hasOwn(PageScreens, slug) ? PageScreens[slug]! : unwritten;
