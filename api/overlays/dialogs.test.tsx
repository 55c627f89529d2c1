/*
 * Checks the dialogs from the caller's side: a request goes out through the public functions, the
 * mounted hosts draw it, a press or the back key ends it, and the promise must settle with the
 * right answer. Opening and answering are separate steps, so each test keeps the promise from
 * open, acts on the screen and awaits it afterwards. The share sheet tests also watch what is
 * handed to WeChat and to the system.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { openSystemShare, showCustomShowModal, type ShowModalOptions } from '@/api/overlay-requests';
import { AlertHost } from '@/api/overlays/alert-host';
import { CustomShowModalSibling } from '@/api/overlays/custom-modal';
import { SystemShareSibling } from '@/api/overlays/share-sheet';
import { ToastHost } from '@/api/overlays/toast';
import { hideAllToast, showModal, showToast } from '@/api/ui-operations';
import { DEFAULT_SHARE_TEXT } from '@/config/build';
import { setLang } from '@/network/translation';
import { shareText } from '@/platform/links';
import { WeChat } from '@/platform/wechat';

// Replaces the module so that shareText can be checked by its calls and nothing reaches a real
// share dialog.
jest.mock('@/platform/links');

const CONFIRMED = { errMsg: 'showModal:ok', confirm: true, cancel: false };
const CANCELLED = { errMsg: 'showModal:ok', confirm: false, cancel: true };
/**
 * Neither flag is set when a dialog goes away without a button, which callers can tell apart from
 * a pressed cancel.
 */
const LEFT = { errMsg: 'showModal:ok', confirm: false, cancel: false };

afterAll(hideAllToast);

/**
 * The hosts are mounted together because a request does not name the component that draws it, and
 * sharing reports its outcome in a toast.
 */
const mount = () =>
  render(
    <>
      <CustomShowModalSibling />
      <SystemShareSibling />
      <ToastHost />
      <AlertHost />
    </>,
  );
/**
 * getByText throws when the text is missing or found twice, so a press also proves that exactly
 * one such label is on the screen.
 */
const press = (text: string) => fireEvent.press(screen.getByText(text));
const backKey = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

/** Calls what opens a dialog and waits until it is drawn; the answer comes later. */
function open<T>(ask: () => Promise<T>) {
  let answer!: Promise<T>;
  // The void keeps the promise from act. If act received it, it would wait for an answer that
  // needs a button press, which can come only after act has returned.
  act(() => void (answer = ask()));
  return answer;
}

describe.each(['default', 'wechat'])('a "%s" dialog', (styleType) => {
  const ask = (options: ShowModalOptions = {}) => open(() => showModal({ styleType, ...options }));
  beforeEach(mount);

  test.each([
    ['确认', CONFIRMED],
    ['取消', CANCELLED],
  ])('answers its button %s', async (button, expected) => {
    const answer = ask({ content: '退出登录？' });
    press(button);
    expect(await answer).toEqual(expected);
    expect(screen.queryByText('退出登录？')).toBeNull();
  });

  test('has one button without cancel', () => {
    void ask({ showCancel: false, confirmText: '知道了' });
    expect(screen.getAllByRole('button')).toHaveLength(1);
    // Ends the dialog, so that it is not still waiting when the test is over.
    press('知道了');
  });
});

test('a member who reads English is asked and told in English', async () => {
  mount();
  // The language changes under mounted hosts, so act covers the redraw as well as the waiting.
  await act(() => setLang('en-us'));
  for (const styleType of ['default', 'wechat']) {
    void open(() => showModal({ styleType, title: '提示', content: '删除', confirmText: '确定' }));
    for (const text of ['Notice', 'Delete', 'OK']) expect(screen.getByText(text)).toBeOnTheScreen();
    // No cancelText was given, so this label proves that the default one is translated too.
    press('Cancel');
  }
  act(() => void showToast({ title: '已关注' }));
  void open(() => openSystemShare(true, {}));
  for (const text of ['Following', 'Share', 'More']) expect(screen.getByText(text)).toBeOnTheScreen();
  // Back to the default language, since the tests below look for Chinese texts.
  await act(() => setLang());
});

test('an alert closed without a button answers neither', async () => {
  mount();
  const answer = open(() => showModal({ title: '提示' }));
  // The alert lets this event through only if it is cancelable, so showModal must have raised it
  // that way.
  fireEvent(screen.getByRole('alert'), 'requestClose');
  expect(await answer).toEqual(LEFT);
});

test('a custom modal that is hidden or replaced answers neither, and the next one only its own reader', async () => {
  mount();
  const hidden = open(() => showCustomShowModal(true, { content: '第一问' }));
  // Hiding settles the promise of the dialog that was open; its caller is not left waiting.
  void open(() => showCustomShowModal(false));
  expect(await hidden).toEqual(LEFT);

  const replaced = open(() => showCustomShowModal(true, { content: '第二问' }));
  // Held on to while the second dialog is in sight, to be pressed after the third has been asked
  // for.
  const lateButton = screen.getByText('确认');
  const last = open(() => {
    const answer = showCustomShowModal(true, { content: '第三问' });
    // Still inside act, before the third dialog is drawn, so the press hits the old button. It
    // must confirm neither question: the second ends as LEFT and the third stays open for its own
    // button.
    fireEvent.press(lateButton);
    return answer;
  });
  expect(await replaced).toEqual(LEFT);
  press('取消');
  expect(await last).toEqual(CANCELLED);
});

test('a dialog that no host can show is left at once', async () => {
  // Nothing is mounted here. The promise must settle all the same, or the caller would wait
  // forever.
  expect(await showCustomShowModal(true)).toEqual(LEFT);
});

test('a custom modal takes styles and a drawing of its own', async () => {
  mount();
  const styleThemeStyles = { title: { fontSize: 40 } };
  void open(() => showCustomShowModal(true, { title: '标题', styleTheme: 'dark', styleThemeStyles }));
  expect(screen.getByText('标题')).toHaveStyle({ fontSize: 40 });
  // The caller's title style replaced the theme's entry as a whole, so the bold weight is gone
  // with it.
  expect(screen.getByText('标题')).not.toHaveStyle({ fontWeight: 'bold' });
  // An entry that was not overridden still comes from the dark theme.
  expect(screen.getByText('取消')).toHaveStyle({ color: '#ddd' });

  const answer = open(() =>
    showCustomShowModal(true, {
      title: '标题',
      render: ({ Text, showModalOption, handleConfirm }) => (
        <Text onPress={handleConfirm}>{`我的${showModalOption.title}`}</Text>
      ),
    }),
  );
  // The drawing joins its own prefix to the title from showModalOption, and its press goes through
  // the handleConfirm it was given.
  press('我的标题');
  expect(await answer).toEqual(CONFIRMED);
});

describe('the share sheet', () => {
  const share = { message: '好课', url: 'https://example.com/1', image: 'u/p/a.png' };
  beforeEach(mount);

  test.each([
    ['the close icon', () => fireEvent.press(screen.getByRole('button', { name: '关闭' }))],
    ['the back key', backKey],
  ])('answers cancel to %s', async (_, leave) => {
    const answer = open(() => openSystemShare(true, { list: [] }));
    expect(screen.getByText('更多')).toBeOnTheScreen();
    leave();
    // Unlike the modals above, the share sheet reports the back key as a cancel.
    expect(await answer).toEqual({ errMsg: 'showSystemShare:ok', confirm: false, cancel: true });
    expect(screen.queryByText('更多')).toBeNull();
  });

  test('leaves a custom item to the one who asked', async () => {
    // The handler decides here, not the type: although the type is 'more', the item goes back to
    // the caller and the system's share is not called.
    const item = { type: 'more', name: '生成海报', handler: 'custom' };
    const answer = open(() => openSystemShare(true, { list: [item] }));
    press('生成海报');
    expect(await answer).toEqual({ errMsg: 'showSystemShare:ok', item, confirm: true, cancel: false });
    expect(shareText).not.toHaveBeenCalled();
  });

  test.each([
    ['微信', 0],
    ['朋友圈', 1],
    ['微信收藏', 2],
  ])('shares to %s', async (name, scene) => {
    const sent = jest.spyOn(WeChat, 'shareWebpage').mockResolvedValueOnce({ errCode: 0 });
    void open(() => openSystemShare(true, share));
    press(name);
    expect(await screen.findByText('分享成功')).toBeOnTheScreen();
    // The message becomes the title, and the relative image path must have grown into a full http
    // address.
    expect(sent).toHaveBeenLastCalledWith({
      title: '好课',
      description: '',
      thumbImageUrl: expect.stringMatching(/^http.*\/u\/p\/a\.png$/),
      webpageUrl: 'https://example.com/1',
      scene,
    });
  });

  // WeChat can fail in two ways: a resolved result with an errCode other than 0, or a rejected
  // promise. The first toast shows code and text, the second just the error's message.
  test.each([
    ['a refusal', () => Promise.resolve({ errCode: -2, errStr: '已取消' }), '分享失败(-2:已取消)'],
    ['a missing WeChat', () => Promise.reject(new Error('微信不可用')), '分享失败(微信不可用)'],
  ])('tells of %s', async (_, outcome, toast) => {
    // Keeps one expected error report out of the test output.
    jest.spyOn(console, 'error').mockReturnValueOnce();
    jest.spyOn(WeChat, 'shareWebpage').mockImplementationOnce(outcome);
    void open(() => openSystemShare(true, share));
    press('微信');
    expect(await screen.findByText(toast)).toBeOnTheScreen();
  });

  test('tells the truth about a copy that did not happen', async () => {
    void open(() => openSystemShare(true, share));
    press('复制链接');
    expect(await screen.findByText('复制失败')).toBeOnTheScreen();
  });

  test('hands the system the default text when the request has none', () => {
    void open(() => openSystemShare(true, { url: 'https://example.com/2' }));
    press('更多');
    expect(shareText).toHaveBeenCalledWith({ message: DEFAULT_SHARE_TEXT, url: 'https://example.com/2' });
  });
});
