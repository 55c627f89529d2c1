/*
 * Checks with fake timers how often a field is focused before its keyboard opens or the tries run
 * out.
 */
import { Keyboard, type KeyboardMetrics, type TextInput } from 'react-native';

import { raiseKeyboard } from '@/platform/raise-keyboard';

jest.useFakeTimers();

/** After how many tries the keyboard opens. */
test.each([
  [1, 1],
  [2, 2],
  [Infinity, 3],
])(
  'a keyboard that opens at try %d is asked for %d times, and the field keeps the focus',
  (opensAt, times) => {
    let focused = false;
    const focus = jest.fn(() => {
      focused = true;
    });
    const blur = () => {
      focused = false;
    };
    // With `opensAt` 2, the check after the first focus finds no keyboard; the one after the
    // second does and ends the tries.
    jest
      .spyOn(Keyboard, 'metrics')
      .mockImplementation(() => (focus.mock.calls.length < opensAt ? undefined : ({} as KeyboardMetrics)));
    raiseKeyboard({ focus, blur, isFocused: () => focused } as unknown as TextInput);
    jest.runAllTimers();
    expect([focus.mock.calls.length, focused]).toEqual([times, true]);
  },
);

test('a field that the member has left does not take the focus back', () => {
  const focus = jest.fn();
  // Needs no `blur`: a field without the focus is left alone before that step.
  raiseKeyboard({ focus, isFocused: () => false } as unknown as TextInput);
  jest.runAllTimers();
  expect(focus).toHaveBeenCalledTimes(1);
});
