/*
 * Checks popups and action sheets from the outside: what is visible, and what the mask, the back
 * key and a choice report. The popup is controlled, so a request to close changes nothing until
 * the test draws it again with another value. LayerHost stands around the page where covering it
 * matters.
 */
import '@/toolkit/views/jest-setup';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Keyboard, View } from 'react-native';

import { ActionSheetHost, showActionSheetWithOptions } from '@/toolkit/views/action-sheet';
import { LayerHost } from '@/toolkit/views/layer';
import { Popup } from '@/toolkit/views/popup';
import { Txt } from '@/toolkit/views/text';

const mockPressBack = () =>
  act(() => {
    // This event is what React Native's BackHandler listens to on Android.
    DeviceEventEmitter.emit('hardwareBackPress');
  });

test('a popup covers the page however deep it stands, and asks to be closed by mask and back key', () => {
  const onValueChange = jest.fn();
  const show = (value: boolean, maskClosable?: boolean) => (
    <LayerHost>
      <View testID="deep">
        <Popup value={value} maskClosable={maskClosable} onValueChange={onValueChange}>
          <Txt>content</Txt>
        </Popup>
      </View>
    </LayerHost>
  );
  const { rerender } = render(show(true));
  expect(screen.getByText('content')).toBeOnTheScreen();
  // The page is still mounted, but the popup's aria-modal hides its siblings from the queries.
  expect(screen.queryByTestId('deep')).toBeNull();
  fireEvent.press(screen.getByLabelText('关闭'));
  mockPressBack();
  expect(onValueChange.mock.calls).toEqual([[false], [false]]);

  rerender(show(true, false));
  // Without permission to close, the mask loses its label and the back key is not listened to, so
  // the count below stays at 2.
  expect(screen.queryByLabelText('关闭')).toBeNull();
  mockPressBack();
  expect(onValueChange).toHaveBeenCalledTimes(2);

  rerender(show(false));
  expect(screen.queryByText('content')).toBeNull();
  expect(screen.getByTestId('deep')).toBeOnTheScreen();
});

test('the keyboard goes when a popup comes: it would cover it', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const { rerender } = render(<Popup value={false} />);
  expect(dismiss).not.toHaveBeenCalled();
  rerender(<Popup value />);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

test('a popup that cannot be drawn leaves the page alone', () => {
  // React logs an error even when a boundary catches it.
  jest.spyOn(console, 'error').mockImplementation();
  const Broken = () => {
    throw new Error('broken');
  };
  render(
    <LayerHost>
      <Txt>page</Txt>
      <Popup value>
        <Broken />
      </Popup>
    </LayerHost>,
  );
  expect(screen.getByText('page')).toBeOnTheScreen();
});

test('an action sheet answers with the chosen option; leaving it counts as the cancel option, or -1', () => {
  const answer = jest.fn();
  const ask = (cancelButtonIndex?: number) =>
    act(() =>
      showActionSheetWithOptions({ options: ['camera', 'album', 'cancel'], cancelButtonIndex }, answer),
    );
  ask();
  render(<ActionSheetHost />);
  ask(2);
  fireEvent.press(screen.getByText('album'));
  ask(2);
  fireEvent.press(screen.getByLabelText('关闭'));
  ask();
  mockPressBack();
  // In order: asked before a host was mounted, "album" chosen, mask tapped with cancel index 2,
  // back key without a cancel index.
  expect(answer.mock.calls).toEqual([[-1], [1], [2], [-1]]);
});
