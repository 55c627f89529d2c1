/*
 * Checks the controls that choose one value out of several: stars, a radio list and a picker. Each
 * is rendered with a fixed value and one shared mock, and the test compares the whole list of
 * reported calls, so a second or missing report fails too.
 */
import '@/toolkit/views/jest-setup';
import { fireEvent, screen } from '@testing-library/react-native';

import { PickerWrap } from '@/blocks/components/picker-wrap';
import { PictureRating } from '@/blocks/components/picture-rating';
import { RadioList } from '@/blocks/components/radio-list';
import { StarRating } from '@/blocks/components/star-rating';
import { confirmPicker, renderInPage } from '@/testing/in-page';
import { Txt } from '@/toolkit/views/text';

const onChange = jest.fn();
// The mock is shared by all tests, and they compare its full call list, so calls left over from an
// earlier test would break them.
beforeEach(() => onChange.mockClear());
const press = (text: string) => fireEvent.press(screen.getByText(text));

const PictureStars = (props: Parameters<typeof StarRating>[0]) => (
  <PictureRating trueImage="on.png" falseImage="off.png" {...props} />
);

test.each([StarRating, PictureStars])('a tapped star of %p is the score, unless disabled', (Stars) => {
  const { rerender } = renderInPage(<Stars value={2} maxRate={10} onChange={onChange} />);
  fireEvent.press(screen.getByLabelText('10星'));
  expect(onChange.mock.calls).toEqual([[10]]);
  rerender(<Stars value={2} disabled onChange={onChange} />);
  expect(screen.getByLabelText('评分：2')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});

test('a radio list marks the choice of the screen', () => {
  const choices = [
    { key: 'a', name: '甲' },
    { key: 'b', name: '乙' },
  ];
  renderInPage(<RadioList choices={choices} value="a" onChange={onChange} />);
  press('乙');
  expect(onChange.mock.calls).toEqual([['b']]);
  // The mock never hands 'b' back as the value, so 甲 stays checked although 乙 was pressed.
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('甲');
});

// The 0 case shows that a falsy value is still found as an entry; 7 matches none, so confirming
// reports the first entry, 1.
test.each([
  [1, 1],
  [0, 0],
  [7, 1],
])('a picker around %p opens at its entry, or else at the first', async (value, confirmed) => {
  const range = [
    { value: 1, label: '开' },
    { value: 0, label: '关' },
  ];
  renderInPage(
    <PickerWrap range={range} value={value} onChange={onChange}>
      <Txt>谁可以评论我</Txt>
    </PickerWrap>,
  );
  press('谁可以评论我');
  await confirmPicker();
  expect(onChange.mock.calls).toEqual([[confirmed]]);
});
