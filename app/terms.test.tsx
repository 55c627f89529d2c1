/*
 * Renders a sentence that names one document once and the other twice, checks that no text is
 * lost, and expects each link to open its own address, in reading order.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { transTerms } from '@/app/terms';
import { PRIVACY_TERM_URL, SERVICE_TERM_URL } from '@/config/build';
import { openInAppBrowser } from '@/platform/links';

// The automatic mock records calls without opening a browser.
jest.mock('@/platform/links');

test('the documents that a plain text names open on a tap', () => {
  const terms = '请阅读《服务协议》和《隐私政策》。《隐私政策》说明隐私';
  render(<Text testID="terms">{transTerms(terms)}</Text>);
  expect(screen.getByTestId('terms')).toHaveTextContent(terms);
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  expect(jest.mocked(openInAppBrowser).mock.calls).toEqual([
    [SERVICE_TERM_URL],
    [PRIVACY_TERM_URL],
    [PRIVACY_TERM_URL],
  ]);
});
