/*
 * Checks what a badge shows for various counts, and that a tapped document leads to a page of the
 * server that displays it.
 */
import { screen, userEvent } from '@testing-library/react-native';

import { CountBadge } from '@/blocks/components/count-badge';
import { DisplayDocument } from '@/blocks/components/document-link';
import { getUrlParams } from '@/network/urls';
import { ZovurVuqProxy } from '@/runtime/page-proxy';
import { renderInPage } from '@/testing/in-page';
import { Txt } from '@/toolkit/views/text';

test.each([
  [0, undefined],
  ['0', undefined],
  [undefined, undefined],
  [9, ['9']],
  ['12', ['12']],
  [1000, ['99']],
])('a badge for %p shows %p', (value, shown) => {
  renderInPage(<CountBadge value={value} />);
  expect(screen.queryByText(/./)?.children).toEqual(shown);
});

test('a tap on a document opens a page of the server that shows it', async () => {
  // Replaces the navigation, so that the tap only records the address it would open.
  const goToHref = jest.spyOn(ZovurVuqProxy.prototype, 'goToHref').mockImplementation();
  renderInPage(
    <DisplayDocument url="docs/服务 & 协议.png" type="mobile">
      <Txt>预览</Txt>
    </DisplayDocument>,
  );
  await userEvent.press(screen.getByText('预览'));
  // The viewer's address is itself a parameter of the opened page. Fetching it shows that the
  // Chinese letters, the spaces and the "&" survive this nesting.
  const { url } = getUrlParams(goToHref.mock.calls[0]![0]);
  expect(await (await fetch(url!)).text()).toContain('/files/docs/服务 &amp; 协议.png"');
});
