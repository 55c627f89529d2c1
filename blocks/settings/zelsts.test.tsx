/*
 * Drives the settings pages as a member would: opens them by name, taps visible texts and waits
 * for what appears. Replies that differ from the usual are prepared with `nextReply`, which has to
 * come before the step that sends the request. Covered are the menu, clearing the cache, signing
 * out, the call to support, the language, and the saving of privacy and notice choices.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { setStorage } from '@/api/page-store';
import { SUPPORT_MOBILE } from '@/config/build';
import { wait } from '@/frame/guards';
import { setLang } from '@/network/translation';
import { beside, gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

const MODULES = 'zeluser_base.get_all_brellixs';
const UPDATE = 'zeluser_config_web.update';

describe('menu', () => {
  test('shows what the tenant has and who is signed in', async () => {
    await nextReply({ of: MODULES, result: { zelterms: false } });
    await openPage('zelsts_settings', null);
    await see('帮助与反馈');
    // The page takes the visitor for a member until the server has answered, so these entries may
    // stand there briefly; hence the awaited `gone` instead of a single look.
    await gone('退出登录');
    await gone('隐私设置');
    await gone('通知设置');
    await gone('申请注销');
    await see('通用设置');
  });

  test('without the modules nothing stands in the place of their entries', async () => {
    await openPage('center');
    // Prepared only once `center` is open, right before the tap that makes the settings page ask
    // for its modules.
    await nextReply({ of: MODULES, result: { status: 'error' } });
    await tap('设置');
    await see('加载失败，点击重试');
    expect(screen.queryByText('退出登录')).toBeNull();
    // The prepared error was for one request, so the second try gets the usual modules.
    await tap('加载失败，点击重试');
    await see('账号与安全');
  });

  test('signing out leads back; when it fails the member is told and stays', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    await openPage('center');
    await tap('设置');
    await nextReply({ of: 'zovur/logout', reply: { status: 'error' } });
    await tap('退出登录');
    await see('退出登录失败');
    await tap('确定');
    await tap('退出登录');
    // A successful sign-out navigates back, so the menu is gone and `center` offers to sign in.
    await gone('通用设置');
    await see('注册/登录');
  });

  test('the cache is reported as cleared only once it is', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    // Something to lose: the last line looks for it under its full storage key.
    await setStorage('draft', 'text');
    await openPage('zelsts_settings');
    // Rejects once only, so clearing fails from the settings page and then succeeds from the
    // general one.
    jest.mocked(AsyncStorage.multiRemove).mockRejectedValueOnce(new Error('locked'));
    await tap('清除缓存');
    await tap('确定');
    await see('操作错误！');
    await tap('确定');
    await tap('通用设置');
    await see('选择语言');
    // The settings page has an entry with the same label, so the index picks the one on the page
    // opened last.
    await tap('清除缓存', -1);
    await tap('确定');
    await see('清除成功');
    expect(await AsyncStorage.getItem('vuq:storage:draft')).toBeNull();
  });
});

test('customer service is a call away', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openPage('zelsts_support', null);
  await tap('联系客服', -1);
  // Comparing the whole list of calls also proves that there was just one.
  expect(openURL.mock.calls).toEqual([[`tel:${SUPPORT_MOBILE}`]]);
});

describe('language', () => {
  const TRANSLATIONS = 'ctransitem/get_ctransitem_data';
  // The language outlives a test, so it is set back for the next one.
  afterEach(() => setLang('zh-cn'));

  // Finds the marked row by the label of its check mark. `getByRole` throws on several matches, so
  // this also proves that no second row is marked.
  const rowWith = async (mark: string) => {
    await see(mark);
    return screen.getByRole('button', { name: mark });
  };

  test('another language is marked, and translates the pages at once', async () => {
    await openPage('zelsts_settings');
    await tap('通用设置');
    await tap('选择语言');
    expect(await rowWith('当前语言')).toHaveTextContent('中文');
    await tap('英文(English)');
    // The message itself is already in the new language, and so are the pages underneath on the
    // way back.
    await see('Saved');
    expect(await rowWith('Current language')).toHaveTextContent('英文(English)');
    await see('Language');
    await tap('返回', -1);
    await see('General');
    await tap('返回', -1);
    await see('All terms');
  });

  test('a language that does not come is not marked, and the member learns why', async () => {
    await openPage('zelsts_lang');
    await nextReply({ of: TRANSLATIONS, drop: true });
    await tap('英文(English)');
    await see('网络异常，请稍后重试');
    await nextReply({ of: TRANSLATIONS, reply: { status: 'error', message: '暂不支持该语言' } });
    await tap('英文(English)');
    await see('暂不支持该语言');
    expect(await rowWith('当前语言')).toHaveTextContent('中文');
    expect(screen.queryByText('设置成功')).toBeNull();
  });

  test('of two quick choices the last one holds', async () => {
    await openPage('zelsts_lang');
    // Holds the answer for English back until Chinese has been tapped too.
    await nextReply({ of: TRANSLATIONS, held: true });
    await tap('英文(English)');
    await tap('中文');
    await repliesAsUsual();
    await see('设置成功');
    // Gives a late effect of the first choice time to show before the mark is checked.
    await act(() => wait(300));
    expect(await rowWith('当前语言')).toHaveTextContent('中文');
  });
});

describe('privacy and notices', () => {
  async function choose(row: string, choice: string) {
    await tap(row);
    await tap(choice);
    await tap('确定');
  }

  test('a choice is kept; one that the server refuses is told and taken back', async () => {
    await openPage('zelsts_privacy');
    // Proves that the member's own settings have come: before that, both rows stand at 所有人.
    await see('我关注的人');
    await choose('谁可以私信我', '没有人');
    await see('更新成功');
    await tap('返回', -1);
    // Opening the page again loads the record anew, so the value seen is the one the server kept.
    goTo('zelsts_privacy');
    await beside('谁可以私信我', '没有人');

    await nextReply({ of: UPDATE, result: { status: 'error', message: '暂时不能修改' } });
    await choose('谁可以私信我', '互相关注的人');
    await see('暂时不能修改');
    await tap('确定');
    await beside('谁可以私信我', '没有人');
    await gone('互相关注的人');
  });

  test('quick changes are saved one after another, and the last one holds', async () => {
    await openPage('zelsts_privacy');
    await see('我关注的人');
    // The first save hangs while two more changes are made and the page is left.
    await nextReply({ of: UPDATE, held: true });
    await tap('隐藏我的关注列表');
    await tap('隐藏我的粉丝列表');
    await tap('隐藏我的关注列表');
    await tap('返回', -1);
    goTo('zelsts_notify');
    await repliesAsUsual();
    // Until the record has loaded all switches stand at on, so this row going away shows that it
    // has come, with `receive_push` off.
    await gone('是否接收点赞通知');
    await tap('是否接收消息推送');
    await see('是否接收点赞通知');
    // Each request carries the whole record: `hide_follows` goes from true back to false, and the
    // change on the second page still contains `hide_fans: true` from the first.
    await waitFor(async () =>
      expect(await requestsFor(UPDATE)).toMatchObject([
        { kwargs: { formData: { hide_follows: true } } },
        { kwargs: { formData: { hide_follows: false, hide_fans: true } } },
        { kwargs: { formData: { hide_follows: false, hide_fans: true, receive_push: true } } },
      ]),
    );
  });

  test('without an answer a change is told and taken back', async () => {
    await openPage('zelsts_notify');
    await gone('是否接收点赞通知');
    await tap('是否接收消息推送');
    await see('更新成功');
    await nextReply({ of: UPDATE, drop: true });
    await tap('是否接收点赞通知');
    await see('网络异常，请稍后重试');
    // It was on before the tap; the unanswered change is undone, so it is on again.
    expect(screen.getByRole('switch', { name: '是否接收点赞通知' })).toBeChecked();
  });
});
