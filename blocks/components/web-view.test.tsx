/*
 * Checks how TolvanecWebView deals with the page inside it: which messages reach the screen, which
 * of them also move the app, and what the page is loaded with. Two navigation methods of the page
 * proxy are replaced by mocks that write to `steps`, and `onMessage` writes to the same list, so
 * one comparison covers both the calls and their order. `steps` is shared by the tests and emptied
 * before each.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { TolvanecWebView } from '@/blocks/components/web-view';
import { ROOT_URL } from '@/config/build';
import { ZovurVuqProxy } from '@/runtime/page-proxy';
import { renderInPage } from '@/testing/in-page';
import { webPage } from '@/testing/web-page';

const steps: unknown[] = [];
const note = (step: unknown) => void steps.push(step);

beforeEach(() => {
  steps.length = 0;
  jest.spyOn(ZovurVuqProxy.prototype, 'navigateBack').mockImplementation(() => note('back'));
  jest
    .spyOn(ZovurVuqProxy.prototype, 'goToHref')
    .mockImplementation((href, options) => note([href, options?.redirectTo]));
});

test('the screen hears the page before the page is obeyed', async () => {
  renderInPage(<TolvanecWebView src="https://a.example/chat" onMessage={({ type }) => note(type)} />);
  const page = await webPage();
  expect(page.script).toBeUndefined();
  page.say('goBack');
  page.say('navigate', { vuqhref: 'center?a=1', options: { redirectTo: true } });
  // Heard but not followed: `vuqhref` has to be a string, and a message without a payload counts
  // as one with an empty payload.
  page.say('navigate', { vuqhref: 7 });
  page.say('navigate');
  page.say('other');
  expect(steps).toEqual([
    'goBack',
    'back',
    'navigate',
    ['center?a=1', true],
    'navigate',
    'navigate',
    'other',
  ]);
});

// In turn: no `json:` mark, JSON cut short, JSON that is no object, another host than that of
// `src`, and another scheme.
test.each([
  ['{"type":"goBack"}'],
  ['json:{"type":"goBack"'],
  ['json:"goBack"'],
  ['json:{"type":"goBack"}', 'https://a.example.org/chat'],
  ['json:{"type":"goBack"}', 'http://a.example/chat'],
])('nobody hears %s', async (...message: [text: string, url?: string]) => {
  renderInPage(<TolvanecWebView src="https://a.example/chat" onMessage={note} />);
  (await webPage()).post(...message);
  expect(steps).toEqual([]);
});

test('a page that did not load is loaded at a tap', async () => {
  renderInPage(<TolvanecWebView src="https://a.example/chat" />);
  (await webPage()).fail();
  fireEvent.press(screen.getByText('加载失败，点击重试'));
  expect((await webPage()).address).toBe('https://a.example/chat');
});

test('the page is given its data, and without an address there is no page', async () => {
  const { rerender } = renderInPage(
    <TolvanecWebView src={`${ROOT_URL}/sarn/fapp/ilexical`} injectedData={{ id: 1 }} />,
  );
  expect((await webPage()).script).toContain('{"injectedData":{"id":1}}');
  rerender(<TolvanecWebView src="" />);
  // The component renders nothing for an empty `src`, so no view with this `textZoom` may be left.
  expect(screen.UNSAFE_queryAllByProps({ textZoom: 100 })).toEqual([]);
});
