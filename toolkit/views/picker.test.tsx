/*
 * Drives the picker the way a finger would and checks what it reports through onChange. A tap on
 * the child brings the wheels, a tap on a label turns a wheel to it, and confirming ends the
 * choice. The scroll cases put wheel movement before and after the tap on 确定, since the choice
 * counts only once the wheels rest. In them an offset of 40 stands on the second choice and 80 on
 * the third.
 */
import '@/toolkit/views/jest-setup';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';

import { confirmPicker } from '@/testing/in-page';
import { Picker } from '@/toolkit/views/picker';
import { Txt } from '@/toolkit/views/text';

const open = (props: ComponentProps<typeof Picker>) => {
  render(
    <Picker {...props}>
      <Txt>open</Txt>
    </Picker>,
  );
  fireEvent.press(screen.getByText('open'));
};
const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * The picker shows the field "label" when no rangeKey is given, so plain names are enough here.
 */
const named = (...labels: string[]) => labels.map((label) => ({ label }));

describe('what is confirmed', () => {
  const onChange = jest.fn();
  // The rows of the table share this mock and compare its whole call list, so calls left from an
  // earlier row would fail the next.
  beforeEach(() => onChange.mockClear());

  // Each row holds a name, the props, the labels tapped and the value expected. An index of -1 is
  // fitted to 0 even without a turn. January 31 turned to February 2024 becomes the 29th, and June
  // 20 turned to 2025 passes the end, so it falls back to 2025-03-10.
  test.each<[string, ComponentProps<typeof Picker>, string[], unknown]>([
    ['an index', { mode: 'selector', range: named('am', 'pm'), value: -1 }, ['pm'], 1],
    ['an index without a turn', { mode: 'selector', range: named('am', 'pm'), value: -1 }, [], 0],
    [
      'one index per column',
      { mode: 'multiSelector', range: [named('a', 'b'), named('c', 'd')] },
      ['b', 'd'],
      [1, 1],
    ],
    ['a date that exists', { mode: 'date', value: '2024-01-31' }, ['2月'], '2024-02-29'],
    [
      'a date within bounds',
      { mode: 'date', value: '2024-06-20', end: '2025-03-10' },
      ['2025年'],
      '2025-03-10',
    ],
    ['a time', { mode: 'time', value: '' }, ['8时', '5分'], '08:05'],
  ])('%s', async (_name, props, taps, value) => {
    open({ ...props, onChange });
    taps.forEach(press);
    await confirmPicker();
    expect(onChange.mock.calls).toEqual([[{ detail: { value } }]]);
  });

  test('nothing when there is nothing to choose', async () => {
    open({ mode: 'selector', range: [], onChange });
    await confirmPicker();
    // A column without labels keeps finish from reporting; it only closes the popup.
    expect(onChange).not.toHaveBeenCalled();
  });

  test('the choice at which a wheel stops that still turns', async () => {
    open({ mode: 'selector', range: named('first', 'second', 'third'), onChange });
    // 62 lies between the rows at 40 and 80, so the wheel counts as turning when 确定 is tapped.
    fireEvent.scroll(screen.getByText('first'), { nativeEvent: { contentOffset: { x: 0, y: 62 } } });
    press('确定');
    fireEvent.scroll(screen.getByText('first'), { nativeEvent: { contentOffset: { x: 0, y: 80 } } });
    await waitFor(() => expect(onChange).toHaveBeenCalledWith({ detail: { value: 2 } }));
  });

  test('a turn that a busy browser reports only after the tap', async () => {
    open({ mode: 'selector', range: named('first', 'second'), onChange });
    press('确定');
    // The tap waits for an animation frame before it counts, which leaves room for this late
    // scroll.
    fireEvent.scroll(screen.getByText('first'), { nativeEvent: { contentOffset: { x: 0, y: 40 } } });
    await waitFor(() => expect(onChange).toHaveBeenCalledWith({ detail: { value: 1 } }));
  });

  test('every turn, also those that a busy phone has not drawn yet', () => {
    // Frames and timeouts stand still, so both scrolls and the tap happen before any of them runs.
    jest.useFakeTimers();
    open({ mode: 'multiSelector', range: [named('a', 'b'), named('c', 'd')], onChange });
    for (const text of ['a', 'c'])
      fireEvent.scroll(screen.getByText(text), { nativeEvent: { contentOffset: { x: 0, y: 40 } } });
    press('确定');
    act(() => jest.advanceTimersByTime(1000));
    // The timer that reports is set by an effect once the state has settled, possibly as the act
    // before ends, so it needs a run of its own.
    act(() => jest.runOnlyPendingTimers());
    jest.useRealTimers();
    expect(onChange).toHaveBeenCalledWith({ detail: { value: [1, 1] } });
  });
});

test('the screen may answer a turn of one column with new choices in the others', async () => {
  const onChange = jest.fn();
  const cities = { north: ['n1', 'n2', 'n3'], south: ['s1'] };
  function Region() {
    const [area, setArea] = useState(0);
    const [city, setCity] = useState(2);
    return (
      <Picker
        mode="multiSelector"
        range={[named('north', 'south'), named(...Object.values(cities)[area]!)]}
        value={[area, city]}
        onColumnChange={(event) => {
          // The turn to "south" makes the value go from [0, 2] to [1, 0]. The wheels take over the
          // new value, so the old city index 2 is gone before confirming.
          setArea((event as { detail: { value: number } }).detail.value);
          setCity(0);
        }}
        onChange={onChange}
      >
        <Txt>open</Txt>
      </Picker>
    );
  }
  render(<Region />);
  press('open');
  press('south');
  expect(screen.getByText('s1')).toBeOnTheScreen();
  await confirmPicker();
  expect(onChange).toHaveBeenCalledWith({ detail: { value: [1, 0] } });
});
