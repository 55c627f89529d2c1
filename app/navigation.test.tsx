/*
 * Drives the navigator through a simulated phone: the tab bar's state, malformed calls from web
 * pages, double and long taps, successor pages and unknown addresses. Most tests open a page above
 * the tabs, act on it, and then look for texts that only the expected page shows.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { wx } from '@/api/bridge';
import { RuntimeApi } from '@/api/runtime-api';
import { wait } from '@/frame/guards';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';

/**
 * Flattening merges the label's style array, with later entries winning, so this is the colour
 * that is really drawn.
 */
const tab = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style) as { color?: string };

test('the tab bar follows what pages ask of it', async () => {
  await openPage('zeladdress_list');
  await tap('返回');
  for (const title of ['文明', '知识', '服务', '资料库', '我的']) await see(title);

  // The second badge names no index. Both numbers must be visible together, so it may not replace
  // the one at index 2.
  act(() => {
    RuntimeApi.setTabBarBadge({ index: 2, text: '3' });
    RuntimeApi.setTabBarBadge({ text: '9' });
    RuntimeApi.setTabBarItem({ index: 1, text: '书房' });
  });
  await see('3');
  await see('9');
  await see('书房');
  // An item set without a text falls back to its configured name: 书房 becomes 知识 again.
  act(() => {
    RuntimeApi.removeTabBarBadge({ index: 2 });
    RuntimeApi.setTabBarItem({ index: 1 });
  });
  await gone('3');
  await see('知识');

  act(() => void RuntimeApi.setTabBarStyle({ color: '#123456', backgroundColor: '#000000' }));
  expect(tab('知识').color).toBe('#123456');
  // This call names no background, and the earlier `#000000` must vanish with it: a new style
  // replaces the old one instead of being merged into it.
  act(() => void RuntimeApi.setTabBarStyle({ color: '#654321' }));
  expect(tab('知识').color).toBe('#654321');
  expect(JSON.stringify(screen.toJSON())).not.toContain('#000000');

  // Keeps the element itself, since a page that was mounted anew would show the same text through
  // another element.
  const [page] = await see('平台约稿');
  act(RuntimeApi.hideTabBar);
  await gone('知识');
  // It was not begun anew.
  expect(page).toBeOnTheScreen();
  act(RuntimeApi.showTabBar);
  await see('知识');
});

test('what web pages send by mistake leaves the app standing', async () => {
  await openPage('zeladdress_list');
  const text = 'x' as unknown;
  const options = {
    headerShown: true,
    header: text,
    headerLeft: text,
    headerRight: text,
    headerBackground: text,
  };
  // Three kinds of mistake: no option, a bare text, and a well-formed map whose header entries are
  // texts where functions belong.
  for (const mistake of [null, text, { 'app_kelvora-zeladdress_list': options }])
    for (const change of [
      'setTabBarStyle',
      'setTabBarItem',
      'setTabBarBadge',
      'setScreenOptionsMap',
    ] as const)
      await act(() => wx.call('callVuqRuntime', { apiName: change, option: mistake }));
  await act(() => wait(150));
  await see('收货地址');
});

/**
 * Both presses go to the element found before the first one, with no wait between them, so the
 * second arrives while the first is still taking effect.
 */
async function tapTwice(text: string | RegExp) {
  const [found] = await see(text);
  fireEvent.press(found!);
  fireEvent.press(found!);
}

test('a second tap neither opens a second page nor goes back a second time', async () => {
  await openPage('zeladdress_edit');
  goTo('zeladdress_list?type=select');
  await tapTwice('编辑');
  await see('编辑收货地址');
  await tap('返回', -1);
  await gone('编辑收货地址');

  // The pattern is an eleven-digit number beginning with 1, as in an address row. Choosing a row
  // goes back one page; a second step back would also leave the edit page underneath, which the
  // last line looks for.
  await tapTwice(/^1\d{10}$/);
  await gone('选择地址');
  await act(() => wait(50));
  await see('新建收货地址');
});

test('a tab is opened from a pushed page', async () => {
  await openPage('zeladdress_list');
  goTo('center');
  await gone('收货地址');
  expect(screen.getByRole('tab', { name: /我的/, selected: true })).toBeOnTheScreen();
});

test('a finger that rests on a tab opens it, too', async () => {
  await openPage('center');
  await userEvent.longPress(screen.getByText('文明'));
  await see('平台约稿');
});

test('a page that has a successor opens it, and is not there on the way back', async () => {
  await openPage('zeladdress_list');
  goTo('checkout_receipt?type=manage');
  await see('选择发票');
  await tap('返回', -1);
  await gone('选择发票');
  await see('收货地址');
  goTo('category');
  await gone('收货地址');
  expect(screen.getByRole('tab', { name: /服务/, selected: true })).toBeOnTheScreen();
});

test('an address that no page has changes nothing', async () => {
  // Mutes `console.error` while the unknown address is handled.
  const log = jest.spyOn(console, 'error').mockImplementation();
  await openPage('zeladdress_list');
  goTo('nowhere');
  await see('收货地址');
  log.mockRestore();
});
