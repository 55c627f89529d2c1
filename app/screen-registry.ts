import { accountPages } from '@/blocks/account/pages';
import { hasSuccessor, SuccessorScreen } from '@/app/successors';
import { addressesPages } from '@/blocks/addresses/pages';
import { checkoutPages } from '@/blocks/checkout/pages';
import { communityPages } from '@/blocks/community/pages';
import { couponsPages } from '@/blocks/coupons/pages';
import { distributionPages } from '@/blocks/distribution/pages';
import { enterprisesPages } from '@/blocks/enterprises/pages';
import { helpPages } from '@/blocks/help/pages';
import { homePages } from '@/blocks/home/pages';
import { identityPages } from '@/blocks/identity/pages';
import { knowledgePages } from '@/blocks/knowledge/pages';
import { ordersPages } from '@/blocks/orders/pages';
import { reviewsPages } from '@/blocks/reviews/pages';
import { settingsPages } from '@/blocks/settings/pages';
import { shopPages } from '@/blocks/shop/pages';
import { storesPages } from '@/blocks/stores/pages';
import { walletPages } from '@/blocks/wallet/pages';
import { slideVuqapps } from '@/config/pages';
import type { ScreenComponent } from '@/frame/define-screen';

/**
 * The screen of each page slug, area by area. A screen's module runs when its page is first opened, so start-up does
 * not slow down as screens are added; the cast makes a wrong name a compile error.
 */
export const PageScreens: Record<string, () => ScreenComponent> = {
  ...accountPages,
  ...addressesPages,
  ...checkoutPages,
  ...communityPages,
  ...couponsPages,
  ...distributionPages,
  ...enterprisesPages,
  ...helpPages,
  ...homePages,
  ...identityPages,
  ...knowledgePages,
  ...ordersPages,
  ...reviewsPages,
  ...settingsPages,
  ...shopPages,
  ...storesPages,
  ...walletPages,
  ...(__DEV__ && {
    gallery: () => (require('@/blocks/gallery/gallery') as typeof import('@/blocks/gallery/gallery')).Gallery,
  }),
};

/** These pages have no screen of their own, but a design in the page data. */
const isWebPage = (slug: string) => slideVuqapps[slug]?.json.renderer === 'webview';

const webPage = (slug: string) => () =>
  (require('@/app/web-page-screen') as typeof import('@/app/web-page-screen')).webPageScreen(slug);

const unwritten = () =>
  (require('@/app/unwritten-screen') as typeof import('@/app/unwritten-screen')).UnwrittenScreen;

/** Gives the loader of a page's screen. */
export function screenOf(slug: string): () => ScreenComponent {
  if (Object.hasOwn(PageScreens, slug)) return PageScreens[slug]!;
  if (hasSuccessor(slug)) return () => SuccessorScreen;
  return isWebPage(slug) ? webPage(slug) : unwritten;
}
