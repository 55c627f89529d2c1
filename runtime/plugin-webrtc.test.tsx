import { render, screen, waitFor } from '@testing-library/react-native';

import { getStorage } from '@/api/page-store';
import { asyncGetRootUrl } from '@/config/base';
import { askAndroid } from '@/platform/permissions';
import type { Navigation } from '@/runtime/href';
import { WebRTCScreen } from '@/runtime/plugin-webrtc';
import { webPage } from '@/testing/web-page';

jest.mock('@/config/build', () => ({
  ...jest.requireActual<object>('@/config/build'),
  ALLOWED_WEB_ORIGINS: ['https://call.example', 'http://plain.example'],
}));
jest.mock('@/platform/permissions');

const goBack = jest.fn();
const navigation = { goBack, canGoBack: () => true, isFocused: () => true } as unknown as Navigation;
const open = (params?: { url?: string; url2?: string }) =>
  render(<WebRTCScreen route={{ params }} navigation={navigation} />);
const addresses = () =>
  screen.UNSAFE_queryAllByProps({ textZoom: 100 }).map(({ props }) => (props.source as { uri: string }).uri);

const own = `${asyncGetRootUrl()}/call?name=a%26b`;
const other = 'https://call.example/list';
const refused = 'https://call.example.org/';

beforeEach(() => jest.mocked(askAndroid).mockResolvedValue('granted'));

test.each([
  [{ url: own }, [own]],
  [{ url: encodeURIComponent(own), url2: encodeURIComponent(other) }, [own, other]],
  [{ url: other, url2: refused }, [other]],
  [{ url: refused, url2: other }, []],
  [{ url: 'http://plain.example/' }, []],
  [{ url: 'javascript:alert(1)' }, []],
  [{ url: '%' }, []],
  [undefined, []],
])('%j shows %j', async (params, shown) => {
  open(params);
  if (!shown.length) await screen.findByText('请提供 URL 参数');
  await waitFor(() => expect([...new Set(addresses())]).toEqual(shown));
});

test('asks for permission first', async () => {
  jest.mocked(askAndroid).mockResolvedValue('denied');
  open({ url: own });
  await screen.findByText('请授权使用');
  expect(addresses()).toEqual([]);
});

test('obeys the pages of allowed sites only', async () => {
  open({ url: own });
  await waitFor(() => expect(addresses()).not.toEqual([]));
  const page = await webPage();
  const store = (value: unknown) => JSON.stringify({ action: 'setStorage', params: { key: 'k', value } });
  page.post(store(1), refused);
  for (const text of ['no JSON', 'null', '{"action":"setStorage"}', '{"action":"other"}']) page.post(text);
  expect(await getStorage('k')).toBeNull();
  page.post(store(2), other);
  await waitFor(async () => expect(await getStorage('k')).toBe(2));

  page.post('{"action":"navigateBack"}', refused);
  expect(goBack).not.toHaveBeenCalled();
  page.post('{"action":"navigateBack"}');
  expect(goBack).toHaveBeenCalledTimes(1);
});
