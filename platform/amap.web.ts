/*
 * Offers the exports of the native version in a browser: positions come from `expo-location`, and
 * navigation opens AMap's site.
 */
import { getCurrentPositionAsync } from 'expo-location';

import { showAlert } from '@/platform/alert';
import type { AmapKeys, AmapPosition, AmapRouteSdk } from '@/platform/amap';
import { openUrl } from '@/platform/links';

export async function amapSignInPosition(_keys: AmapKeys): Promise<AmapPosition> {
  return { ...(await getCurrentPositionAsync()).coords };
}

export const amapRoute: AmapRouteSdk = {
  amapShowRouteActivity: async () => openUrl('https://m.amap.com'),
  // The promise settles with the button pressed: true for 同意, false for 拒绝.
  amapPrivacyCompliance: (title, text) =>
    new Promise((resolve) =>
      showAlert(title, text, [
        { text: '同意', onPress: () => resolve(true) },
        { text: '拒绝', style: 'cancel', onPress: () => resolve(false) },
      ]),
    ),
};
