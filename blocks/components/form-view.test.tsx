/*
 * Pins how a filled-in value is shown. Each row of the table renders a form with a single field
 * and looks for one text, so a change to how a type is read shows up as one failing row. The last
 * test follows a press on a thumbnail through to the global event that asks for the full-size
 * preview.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { qiniu } from '@/api/filters';
import { FormView } from '@/blocks/components/form-view';
import { renderInPage } from '@/testing/in-page';
import { globalEvents } from '@/toolkit/events';

const choices = [
  { key: 'choice1', name: '选项一' },
  { key: 'choice2', name: '选项二' },
];

// 无 is the default placeholder, so such a row means the value counted as empty. Checkbox names
// follow the order of the choices, not that of the stored keys.
test.each([
  ['number', 0, '0'],
  ['number', undefined, '无'],
  ['text', 0, '无'],
  ['price', 1999, '¥ 19.99'],
  ['price', 0, '¥ 0.00'],
  ['bool', false, '否'],
  ['bool', undefined, '无'],
  ['checkbox', ['choice2', 'choice1'], '选项一, 选项二'],
  ['checkbox', [], '无'],
  ['select', 'choice2', '选项二'],
  ['select', 'gone', '无'],
  ['datetime', '2023-01-01T00:00:00.000000', '2023-01-01 00:00'],
  ['richtext', '<p>七天&nbsp;无理由</p>', '七天无理由'],
  ['image', '', '无'],
])('%s %p reads %s', (type, value, text) => {
  const form = { fields: [{ key: 'field', label: '栏目', type, choices }] };
  renderInPage(<FormView form={form} formData={{ field: value }} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a tapped picture opens in full, with the others beside it', () => {
  const preview = jest.fn();
  globalEvents.on('usePreviewImage.show', preview);
  const form = { fields: [{ key: 'photos', label: '照片', type: 'images' }] };
  const formData = { photos: ['a.png', 'b.png'].map((value) => ({ type: 'image', value })) };
  renderInPage(<FormView form={form} formData={formData} />);
  // Presses the second thumbnail: the event must carry both pictures in order, then the pressed
  // one.
  fireEvent.press(screen.getAllByLabelText('查看图片')[1]!);
  expect(preview).toHaveBeenCalledWith([qiniu('a.png'), qiniu('b.png')], qiniu('b.png'));
});
