/*
 * Renders `List` with plain rows and checks what reaches the screen and how often callbacks run.
 * The scroll positions are reckoned from the fixed sizes of the setup, a list 900 high with rows
 * of 100, so they hold only while it is loaded. Re-rendering with more items plays the next page
 * of data coming in.
 */
import '@/toolkit/views/jest-setup';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { memo } from 'react';

import { List } from '@/toolkit/views/list';
import { Txt } from '@/toolkit/views/text';

const rows = (count: number) => Array.from({ length: count }, (_, index) => ({ name: `row ${index}` }));
const itemKey = ({ name }: { name: string }) => name;

test('a bad record empties its own row only', () => {
  // React logs an error even when a boundary catches it; the mock keeps that out of the test
  // output.
  jest.spyOn(console, 'error').mockImplementation();
  const row = ({ name }: { name: string }) => {
    if (name === 'row 1') throw new Error('bad record');
    return <Txt>{name}</Txt>;
  };
  render(<List items={rows(3)} itemKey={itemKey} row={row} header={<Txt>header</Txt>} />);
  expect(['header', 'row 0', 'row 1', 'row 2'].filter((text) => screen.queryByText(text))).toEqual([
    'header',
    'row 0',
    'row 2',
  ]);
});

test('the end is reported once for each arrival, also by a first page that does not fill the screen', () => {
  const onEnd = jest.fn();
  const row = ({ name }: { name: string }) => <Txt>{name}</Txt>;
  const show = (items: { name: string }[]) => (
    <List items={items} itemKey={itemKey} row={row} onEnd={onEnd} />
  );
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getAllByText(/row/)[0]!, {
      nativeEvent: { contentOffset: { x: 0, y }, contentSize: {}, layoutMeasurement: {} },
    });
  const [few, many, more] = [rows(3), rows(40), rows(80)];

  const { rerender } = render(show([]));
  // `List` hands over no end handler while it has no items, or an empty list would report its end
  // at once.
  expect(onEnd).toHaveBeenCalledTimes(0);
  rerender(show(few));
  expect(onEnd).toHaveBeenCalledTimes(1);
  rerender(show(many));
  expect(onEnd).toHaveBeenCalledTimes(1);
  // 40 rows make 4000, of which 900 are in sight, so 3100 is the very end and 3000 is already near
  // it. Both scrolls belong to one arrival and add one report.
  scrollTo(3000);
  scrollTo(3100);
  rerender(show(many));
  expect(onEnd).toHaveBeenCalledTimes(2);
  rerender(show(more));
  scrollTo(7100);
  expect(onEnd).toHaveBeenCalledTimes(3);
});

test('a row follows the state that it shows, and unchanged rows do not render again', () => {
  const rendered: string[] = [];
  const Card = memo(({ name, chosen }: { name: string; chosen: boolean }) => {
    rendered.push(name);
    return <Txt>{chosen ? `${name} chosen` : name}</Txt>;
  });
  const items = rows(3);
  const show = (chosen: string) => (
    <List
      items={items}
      itemKey={itemKey}
      row={({ name }) => (
        <Txt>
          <Card name={name} chosen={name === chosen} />
        </Txt>
      )}
    />
  );
  const { rerender } = render(show(''));
  // The first render draws all three cards; only what the second one draws is to be counted.
  rendered.length = 0;
  rerender(show('row 1'));
  expect(screen.getByText('row 1 chosen')).toBeOnTheScreen();
  expect(rendered).toEqual(['row 1']);
});

test('a row may go while it is measured', () => {
  const row = ({ name }: { name: string }) => <Txt>{name}</Txt>;
  const { rerender } = render(<List items={rows(8)} itemKey={itemKey} row={row} />);
  let view = screen.getByText('row 7').parent!;
  while (!view.props.onLayout) view = view.parent!;
  // Taken before the list shrinks, because row 7 cannot be found afterwards. Calling it by hand
  // then plays a measurement that comes in late, for an index past the two rows left.
  const { onLayout } = view.props as { onLayout: (event: object) => void };
  rerender(<List items={rows(2)} itemKey={itemKey} row={row} />);
  expect(() => onLayout({ nativeEvent: { layout: { width: 100, height: 50 } } })).not.toThrow();
});
