import type { ScreenProps } from '@/frame/define-screen';

export type ScreenComponent = (props: ScreenProps) => React.ReactNode;

/**
 * The screen of each page slug. A screen's module runs when its page is first opened, so start-up does not slow down
 * as screens are added; the cast makes a wrong name a compile error.
 */
export const PageScreens: Record<string, () => ScreenComponent> = {
  'app_kelvora-zeladdress_list': () =>
    (require('@/blocks/addresses/zeladdress_list') as typeof import('@/blocks/addresses/zeladdress_list'))
      .ScreenAppkelvorazeladdresslist,
  'app_kelvora-zeladdress_edit': () =>
    (require('@/blocks/addresses/zeladdress_edit') as typeof import('@/blocks/addresses/zeladdress_edit'))
      .ScreenAppkelvorazeladdressedit,
  ...(__DEV__ && {
    gallery: () => (require('@/blocks/gallery/gallery') as typeof import('@/blocks/gallery/gallery')).Gallery,
  }),
};

const unwritten = () =>
  (require('@/runtime/unwritten-screen') as typeof import('@/runtime/unwritten-screen')).UnwrittenScreen;

/** Gives the loader of a page's screen. */
export const screenOf = (slug: string): (() => ScreenComponent) =>
  Object.hasOwn(PageScreens, slug) ? PageScreens[slug]! : unwritten;
