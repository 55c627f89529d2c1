import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { DisplayRichtext } from '@/api/richtext';
import { openInAppBrowser } from '@/platform/links';

jest.mock('@/platform/links');

test('members write text, pictures and links; nothing else they write does anything', async () => {
  const value = `
    <style>p { font-size: 90px }</style><script>alert(1)</script>
    <p onclick="alert(2)">这是<b>富文本</b></p>
    <a href="https://example.com/a">网页</a> <a href="javascript:alert(3)">脚本</a>
    <p><img src="https://example.com/wide.png" alt="大图"></p>`;
  render(<DisplayRichtext value={value} contentWidth={280} fontSize={12} />);

  expect(StyleSheet.flatten(screen.getByText('这是富文本').props.style)).toMatchObject({ fontSize: 12 });
  expect(screen.queryByText(/alert|font-size/)).toBeNull();

  fireEvent.press(screen.getByText('脚本'));
  expect(openInAppBrowser).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('网页'));
  expect(openInAppBrowser).toHaveBeenCalledWith('https://example.com/a');

  // The picture itself is 320 wide and 240 high.
  const picture = await screen.findByTestId('image-success');
  expect(StyleSheet.flatten(picture.props.style)).toMatchObject({ width: 280, height: 210 });
});

test('a text without tags is shown as it is', () => {
  render(<DisplayRichtext value="{}" contentWidth={280} />);
  expect(screen.getByText('{}')).toBeTruthy();
});
