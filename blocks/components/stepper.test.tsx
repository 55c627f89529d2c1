/*
 * Checks what Stepper reports when its buttons are tapped and its field is typed in. The value
 * prop is not updated after a report, so each result is worked out from the value given at the
 * start.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';

import { Stepper } from '@/blocks/components/stepper';
import { renderInPage } from '@/testing/in-page';

// Each button minds only its own bound: from 1200 with a max of 1000, less gives 1199, while more
// gives 1000.
test.each([
  [{ value: 1000, max: 1000 }, '增加', 1000],
  [{ value: 1200, max: 1000 }, '增加', 1000],
  [{ value: 1200, max: 1000 }, '减少', 1199],
  [{ value: -5, min: 1 }, '减少', 1],
  [{ value: -5, min: 1 }, '增加', -4],
  [{ value: '7', disabled: true }, '增加', 8],
  [{ value: '', min: 2 }, '增加', 2],
  [{ value: 'x' }, '减少', 0],
])('a stepper with %j, after a tap on %s, reports %s', async (props, button, reported) => {
  const onChange = jest.fn();
  renderInPage(<Stepper {...props} onChange={onChange} />);
  await userEvent.press(screen.getByLabelText(button));
  expect(onChange.mock.calls).toEqual([[reported]]);
});

test('a typed quantity is a number once it is written like one, and may lie outside the bounds', () => {
  const onChange = jest.fn();
  renderInPage(<Stepper value={3} min={1} onChange={onChange} />);
  for (const text of ['', '0', '007']) fireEvent.changeText(screen.getByDisplayValue(/^\d*$/), text);
  expect(onChange.mock.calls).toEqual([[''], [0], ['007']]);
});
