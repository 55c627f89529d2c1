import { hasSuccessor, SuccessorScreen } from '@/app/successors';
import { accountPages } from '@/blocks/account/pages';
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
import type { ScreenComponent } from '@/frame/define-screen';

/**
 * The screen of each page slug, area by area. Metro runs a module when something of it is first used, a screen's when
 * its page is first opened: so start-up does not slow down as screens are added.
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
  // By `require`, a release does not even bring it along.
  ...(__DEV__ && {
    gallery: () => (require('@/blocks/gallery/gallery') as typeof import('@/blocks/gallery/gallery')).Gallery,
  }),
};

const webPage = (slug: string) => () =>
  (require('@/app/web-page-screen') as typeof import('@/app/web-page-screen')).webPageScreen(slug);

/** Gives the loader of a page's screen. Pages without one of their own are drawn in a web view. */
export function screenOf(slug: string): () => ScreenComponent {
  if (Object.hasOwn(PageScreens, slug)) return PageScreens[slug]!;
  return hasSuccessor(slug) ? () => SuccessorScreen : webPage(slug);
}
