/*
 * Opens the pages for pictures, videos, phone numbers and documents by their links and checks what
 * each hands on to the device. The native video and orientation packages are replaced by fakes, so
 * the tests look at the calls and views that come out.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import * as Orientation from 'expo-screen-orientation';
import { Linking, StatusBar } from 'react-native';

import { PageScreens } from '@/app/screen-registry';
import { sampleUuid } from '@/dev-server/record-store';
import { gone, openPage, see, tap } from '@/testing/phone';

jest.mock('expo-video', () => require('@/testing/fake-video'));
// `lockAsync` gives undefined unless a test says otherwise, which counts as a granted lock when
// awaited.
jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { PORTRAIT_UP: 3, LANDSCAPE: 5 },
  lockAsync: jest.fn(),
}));

const files = `${process.env.EXPO_PUBLIC_ROOT_URL}/files`;

test('a tap on a picture of a work shows it in full among the others', async () => {
  await openPage(`preview?uuid=${sampleUuid('essay', '青绿山水')}`);
  await waitFor(() => expect(screen.getAllByRole('button')).toHaveLength(3));
  await userEvent.press(screen.getAllByRole('button')[1]!);
  await see('2 / 3');
});

test('a video plays across the whole screen, also on a phone that does not turn; then all is as before', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const hidden = jest.spyOn(StatusBar, 'setHidden');
  // Only the first lock, the one for landscape, is refused. The lock on leaving goes through
  // again.
  jest.mocked(Orientation.lockAsync).mockRejectedValueOnce(new Error('refused'));
  await openPage('video?url=sample/works/寒梅映雪.mp4');
  await waitFor(() => expect(screen.getByTestId(`${files}/sample/works/寒梅映雪.mp4`)).toBeOnTheScreen());
  expect(hidden.mock.lastCall).toEqual([true]);
  await tap('返回');
  await gone('返回');
  expect(hidden.mock.lastCall).toEqual([false]);
  expect(Orientation.lockAsync).toHaveBeenLastCalledWith(Orientation.OrientationLock.PORTRAIT_UP);
});

test('the author of a work is called by a tap', async () => {
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openPage('mobile?mobile=13900002005');
  await tap('联系作者', -1);
  expect(opened.mock.calls).toEqual([['tel:13900002005']]);
});

/**
 * The space, the percent sign and the Chinese letters each break if the name is decoded or encoded
 * once too often: decoding the bare `100% ` throws a URIError.
 */
const document = 'sample/100% 原创.pdf';
const once = encodeURIComponent(document);

// Encoded once, the percent sign is `%25`; encoded twice, it is `%2525`. Both links have to end at
// the same file.
test.each([once, encodeURIComponent(once)])('the document at %s opens in the viewer', async (url) => {
  // No page of the app leads to it, so it takes the place of another one.
  PageScreens['app_kelvora-mobile'] = PageScreens['app_kelvora-previewfile']!;
  await openPage(`mobile?url=${url}`);
  await tap('点击预览文件');
  const [viewer] = await waitFor(() => screen.UNSAFE_getAllByProps({ textZoom: 100 }));
  const { uri } = viewer!.props.source as { uri: string };
  // `searchParams.get` undoes one encoding, so the viewer's own link must carry the address
  // encoded exactly once.
  expect(new URL(uri).searchParams.get('url')).toBe(`${files}/${document}`);
});
