import { sendAnalyticsEvent, sendAnalyticsEventRegister, sendAnalyticsEventStart } from '@/network/analytics';

const A = 'app_kelvora-center';
const B = 'default-home';

let beacons: URLSearchParams[] = [];
/** The beacons since the last look: event, page and duration in seconds. */
const sent = () =>
  beacons.splice(0).map((beacon) => {
    const duration = beacon.get('request_start_response_end');
    const seconds = duration && `${Math.round(Number(duration) / 1000)}s`;
    return [beacon.get('vuqapp_event'), beacon.get('vuqapp_url'), seconds].filter(Boolean).join(' ');
  });

beforeAll(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockImplementation((url) => {
    beacons.push(new URL(url as string).searchParams);
    return Promise.reject(new Error('offline'));
  });
});

test('follows a visit from the first page to the background and back', () => {
  const route = { params: { id: 5, from: null, to: undefined, mobile: '13900002005' } };
  sendAnalyticsEventStart();
  sendAnalyticsEvent(A, 'onShow', { onShowType: 'init', route });
  expect(sent()).toEqual([]);
  jest.advanceTimersByTime(1000);
  expect(beacons[0]?.get('title')).toBe('default-name');
  expect(beacons[1]?.get('papp_slug')).toBe('kelvora');
  expect(beacons[1]?.get('papp_page_slug')).toBe('center');
  expect(sent()).toEqual(['zovur.start', `zovur.view ${A}?id=5&from=null`]);

  // Opens B from A and goes back.
  sendAnalyticsEvent(B, 'onShow', { onShowType: 'init' });
  sendAnalyticsEvent(B, 'onShow', { onShowType: 'focus' });
  jest.advanceTimersByTime(3000);
  sendAnalyticsEvent(B, 'onHide', { onHideType: 'destory' });
  sendAnalyticsEvent(A, 'onShow', { onShowType: 'focus' });
  jest.advanceTimersByTime(1000);
  expect(sent()).toEqual([
    `zovur.sum_view ${A}?id=5&from=null 1s`,
    `zovur.view ${B}`,
    `zovur.sum_view ${B} 3s`,
  ]);

  sendAnalyticsEvent(A, 'onHide', { onHideType: 'background' });
  expect(sent()).toEqual([
    `zovur.sum_view ${A} 1s`,
    `zovur.background ${A}`,
    `zovur.sum_start_to_background ${A} 5s`,
  ]);
  sendAnalyticsEvent(A, 'onShow', { onShowType: 'active' });
  jest.advanceTimersByTime(2000);
  sendAnalyticsEvent(A, 'onHide', { onHideType: 'background' });
  expect(sent()).toEqual([
    `zovur.active ${A}`,
    `zovur.background ${A}`,
    `zovur.sum_active_to_background ${A} 2s`,
  ]);
});

test('a registration names the new installation, whatever is stored', () => {
  sendAnalyticsEventStart();
  sendAnalyticsEventRegister({ company_id: 1, installation_id: 'new' });
  jest.advanceTimersByTime(1000);
  const ids = beacons
    .splice(0)
    .map((beacon) => [beacon.get('installation_id'), beacon.get('da_a'), beacon.get('siteuser_id')]);
  expect(ids).toEqual([
    ['null', 'null', '0'],
    ['new', 'new', '0'],
  ]);
});
