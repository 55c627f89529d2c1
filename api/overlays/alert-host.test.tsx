/*
 * Drives AlertHost through the list behind showAlert, pressing what a user would press. An alert
 * leaves when a button answers it, or by a tap outside or the back key if it is cancelable, and
 * the next in line takes its place. Alerts raised while the host is mounted go through act, so
 * that they are drawn before the next query.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AlertHost } from '@/api/overlays/alert-host';
import { showAlert } from '@/platform/alert';

const outside = () => screen.getByTestId('alert-outside');

test('alerts raised before the host is mounted are shown one after another', () => {
  showAlert('启动失败', '请检查网络连接');
  showAlert('更新提示');
  render(<AlertHost />);
  expect(screen.getByText('请检查网络连接')).toBeOnTheScreen();
  expect(screen.queryByText('更新提示')).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: '确定' }));
  expect(screen.queryByText('启动失败')).toBeNull();
  expect(screen.getByText('更新提示')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: '确定' }));
  expect(screen.queryByRole('alert')).toBeNull();
});

test('only the pressed button runs, and may raise the next alert', () => {
  const refuse = jest.fn();
  render(<AlertHost />);
  act(() =>
    showAlert('是否立即更新？', undefined, [
      { text: '暂不更新', style: 'cancel', onPress: refuse },
      { text: '立即更新', onPress: () => showAlert('开始更新') },
    ]),
  );
  // This alert is not cancelable, so the tap changes nothing and both buttons are still there for
  // the next line.
  fireEvent.press(outside());
  fireEvent.press(screen.getByRole('button', { name: '立即更新' }));
  expect(screen.queryByText('是否立即更新？')).toBeNull();
  expect(refuse).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: '确定' }));
});

test.each([
  ['a tap outside', () => fireEvent.press(outside())],
  ['the back key', () => fireEvent(screen.getByRole('alert'), 'requestClose')],
])('%s dismisses a cancelable alert only', (_, leave) => {
  const onDismiss = jest.fn();
  render(<AlertHost />);
  act(() => showAlert('必须回答', '', undefined, { onDismiss }));
  leave();
  expect(onDismiss).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: '确定' }));

  // The same way out now counts, and the single onDismiss call belongs to this second alert.
  act(() => showAlert('可以忽略', '', undefined, { cancelable: true, onDismiss }));
  leave();
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('alert')).toBeNull();
});
