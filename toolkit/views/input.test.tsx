/*
 * Types into a controlled field while the test plays the screen that owns the value. A re-render
 * hands a value back: the field keeps its text if that value was typed before and is still
 * awaited, and otherwise takes the value over.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Input } from '@/toolkit/views/input';

test('typed text stands while the screen follows late, and an outside change shows at once', () => {
  const onChange = jest.fn();
  const show = (value: string) => <Input placeholder="name" value={value} onChange={onChange} />;
  const { rerender } = render(show(''));
  const field = screen.getByPlaceholderText('name');
  const shown = () => field.props.value as string;

  fireEvent.changeText(field, '你');
  fireEvent.changeText(field, '你好');
  expect(onChange.mock.calls).toEqual([[{ detail: { value: '你' } }], [{ detail: { value: '你好' } }]]);
  rerender(show('你'));
  expect(shown()).toBe('你好');
  rerender(show('你好'));
  // The echo of '你好' has used up the awaited texts, so '' matches none and counts as a change from
  // outside.
  rerender(show(''));
  expect(shown()).toBe('');
});

test('a text that the screen refuses gives way to the one it holds', () => {
  const show = () => <Input placeholder="quantity" value={3} />;
  const { rerender } = render(show());
  const field = screen.getByPlaceholderText('quantity');
  fireEvent.changeText(field, '35');
  expect(field.props.value).toBe('35');
  // The value is 3 as before, but new props run the comparison again: '3' was never typed, so it
  // replaces '35'.
  rerender(show());
  expect(field.props.value).toBe('3');
});

test('when editing ends, the field shows what the screen made of the text', () => {
  render(<Input placeholder="amount" value="1.23" />);
  const field = screen.getByPlaceholderText('amount');
  fireEvent.changeText(field, '1.234');
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('1.23');
});
