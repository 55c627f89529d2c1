import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { getNativePackage } from '@/api/native-packages';
import { AlertHost } from '@/api/overlays/alert-host';

jest.mock('@/platform/ads', () => jest.requireActual('@/platform/ads.web'));

test('a package goes by its exact name; one that the build lacks is nothing', () => {
  expect(getNativePackage('Linking')).toBe(Linking);
  for (const name of ['linking', 'constructor', 'Pemtrix', 'Alipay'])
    expect(getNativePackage(name) ?? null).toBeNull();
});

test('a rewarded video tells of itself until it is closed', async () => {
  render(<AlertHost />);
  const ads = getNativePackage('PemtrixGDT');
  const [first, second] = [jest.fn(), jest.fn()];
  for (const callback of [first, second]) {
    await ads.showRewardVideoAd({ callback });
    fireEvent.press(await screen.findByText('看完'));
  }
  const whole = ['onAdLoaded', 'onAdRewarded', 'onVideoFinished', 'onAdClosed'];
  for (const callback of [first, second]) expect(callback.mock.calls.map(([ad]) => ad.type)).toEqual(whole);
});
