/*
 * Opens the image preview through previewImage and follows its counter, which shows the position
 * in sight and the number of pictures. Page turns are simulated by sending the pager's native
 * event.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import PagerView from 'react-native-pager-view';

import { previewImage } from '@/api/overlay-requests';
import { PreviewImageSibling } from '@/api/overlays/image-preview';
// The viewer loads it when it opens, and a busy machine would not be done in time.
import '@/api/overlays/zoomable';

const urls = ['https://example.com/a.png', 'https://example.com/b.png', 'https://example.com/c.png'];
const open = (request: Parameters<typeof previewImage>[0]) =>
  act(() => expect(previewImage(request)).toEqual({ errMsg: 'previewImage:ok' }));

test('opens at the current picture, counts along, and closes by the back key', async () => {
  render(<PreviewImageSibling />);
  open({ urls, current: urls[1] });
  expect(screen.getByText('2 / 3')).toBeOnTheScreen();
  // The pager sits inside the lazily loaded part, so it may appear after the counter. Positions
  // count from 0: position 2 reads as 3 / 3.
  fireEvent(await waitFor(() => screen.UNSAFE_getByType(PagerView)), 'pageSelected', {
    nativeEvent: { position: 2 },
  });
  expect(screen.getByText('3 / 3')).toBeOnTheScreen();

  // Asked for while the viewer is open. The address is not in the list, so the first picture is
  // shown.
  open({ urls, current: 'https://example.com/z.png' });
  expect(screen.getByText('1 / 3')).toBeOnTheScreen();
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByText('1 / 3')).toBeNull();
});

test('opens without pictures, and closes by its icon', () => {
  render(<PreviewImageSibling />);
  open({});
  fireEvent.press(screen.getByRole('button', { name: '关闭' }));
  // The close icon is the one button here, so its absence shows that the viewer is gone.
  expect(screen.queryByRole('button')).toBeNull();
});
