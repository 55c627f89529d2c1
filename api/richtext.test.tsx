/*
 * Checks both ways in which a rich text is drawn: HTML as native views, and an editor document by
 * a web page. For the second, the test plays the page through `webPage()`, sending messages with
 * `say` and failures with `fail`, then looks at the height, the callbacks and the global preview
 * event. The links module is mocked, so a pressed link is only recorded.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { RefreshControl, StyleSheet, View, type ViewStyle } from 'react-native';

import { DisplayRichtext } from '@/api/richtext';
import { openInAppBrowser } from '@/platform/links';
import { webPage } from '@/testing/web-page';
import { globalEvents } from '@/toolkit/events';
import { Scroll } from '@/toolkit/views/scroll';

jest.mock('@/platform/links');

test('members write text, pictures and links; nothing else they write does anything', async () => {
  const value = `
    <style>p { font-size: 90px }</style><script>alert(1)</script>
    <p onclick="alert(2)">这是<b>富文本</b></p>
    <a href="https://example.com/a">网页</a> <a href="javascript:alert(3)">脚本</a>
    <p><img src="https://example.com/wide.png" alt="大图"></p>`;
  render(<DisplayRichtext value={value} contentWidth={280} fontSize={12} />);

  // The 12 comes from the `fontSize` property; the 90px of the style element must have no say.
  expect(StyleSheet.flatten(screen.getByText('这是富文本').props.style)).toMatchObject({ fontSize: 12 });
  expect(screen.queryByText(/alert|font-size/)).toBeNull();

  // The script link is pressed first, while the mock has no calls yet; after the web link the
  // check for no calls could not hold.
  fireEvent.press(screen.getByText('脚本'));
  expect(openInAppBrowser).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('网页'));
  expect(openInAppBrowser).toHaveBeenCalledWith('https://example.com/a');

  // The picture itself is 320 wide and 240 high.
  const picture = await screen.findByTestId('image-success');
  // The picture shrinks to the content width and keeps its proportions: 280 / 320 = 0.875, and 240
  // * 0.875 = 210.
  expect(StyleSheet.flatten(picture.props.style)).toMatchObject({ width: 280, height: 210 });
});

test('a text without tags is shown as it is', () => {
  // Being valid JSON does not make a text an editor document: the braces must come out as text.
  render(<DisplayRichtext value="{}" contentWidth={280} />);
  expect(screen.getByText('{}')).toBeTruthy();
});

describe('a document of the editor', () => {
  const value = '{"ilexical":1,"editorState":{"root":{"type":"root"}}}';
  const pictures = { urls: ['a.png', 'b.png'], current: 'b.png' };
  const onPreviewImage = jest.fn();
  const onOpenLink = jest.fn();
  const shown = jest.fn();
  const show = (disablePreviewImage?: boolean) =>
    render(
      <DisplayRichtext
        value={value}
        contentWidth={280}
        disablePreviewImage={disablePreviewImage}
        disableSelect
        onPreviewImage={onPreviewImage}
        onOpenLink={onOpenLink}
      />,
    );
  // The first view whose style names a height. A height of 0 counts too, since only undefined is
  // passed over.
  const height = () => {
    const styles = screen
      .UNSAFE_getAllByType(View)
      .map(({ props }) => StyleSheet.flatten(props.style as ViewStyle));
    return styles.find((style) => style?.height !== undefined)?.height;
  };

  beforeEach(() => {
    // The mocks are shared by the whole block, so calls left from an earlier test would break the
    // checks that nothing was called.
    jest.clearAllMocks();
    globalEvents.on('usePreviewImage.show', shown);
  });
  afterEach(() => globalEvents.removeListener('usePreviewImage.show', shown));

  test('is drawn by its page, which tells its height and what is tapped', async () => {
    show();
    const page = await webPage();
    expect(page.address).toMatch(/\?scene=zovur&mode=preview$/);
    expect(page.script).toContain(JSON.stringify({ value, disableSelect: true }));
    expect(height()).toBe(0);
    page.say('heightChange', { height: 240 });
    expect(height()).toBe(240);
    page.say('openLink', 'https://example.com/');
    expect(onOpenLink).toHaveBeenCalledWith('https://example.com/');
    page.say('previewImage', pictures);
    expect(onPreviewImage).toHaveBeenCalledWith(pictures);
    expect(shown).toHaveBeenCalledWith(pictures.urls, pictures.current);
  });

  test('that did not load does not look empty: a tap loads it, and so does a pull', async () => {
    // One fetch is rejected, which gives the first failure; the failures in the loop are told by
    // the page itself.
    jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new Error('offline'));
    render(
      <Scroll onRefresh={() => {}}>
        <DisplayRichtext value={value} contentWidth={280} />
      </Scroll>,
    );
    const retries = [
      () => fireEvent.press(screen.getByText('加载失败，点击重试')),
      () => act(() => void screen.UNSAFE_getByType(RefreshControl).props.onRefresh!()),
    ];
    fireEvent.press(await screen.findByText('加载失败，点击重试'));
    for (const retry of retries) {
      (await webPage()).fail();
      // `getByText` throws when the text is absent, so this line is a check although its result is
      // dropped.
      screen.getByText('加载失败，点击重试');
      retry();
      (await webPage()).say('heightChange', { height: 240 });
      expect(height()).toBe(240);
    }
  });

  test('can leave a tapped picture to its screen', async () => {
    // The callback still hears of the picture; only the global preview event is held back.
    show(true);
    (await webPage()).say('previewImage', pictures);
    expect(onPreviewImage).toHaveBeenCalledWith(pictures);
    expect(shown).not.toHaveBeenCalled();
  });

  // Each row has either a payload of the wrong shape, such as a height that is a string, or an
  // unknown type. The height must stay 0 and no listener may be called.
  test.each([
    ['heightChange', undefined],
    ['heightChange', { height: '240' }],
    ['previewImage', { urls: 'a.png' }],
    ['openLink', {}],
    ['other', { height: 240 }],
  ])('does nothing on the message %s %j', async (type, payload) => {
    show();
    (await webPage()).say(type, payload);
    expect(height()).toBe(0);
    for (const heard of [onPreviewImage, onOpenLink, shown]) expect(heard).not.toHaveBeenCalled();
  });
});
