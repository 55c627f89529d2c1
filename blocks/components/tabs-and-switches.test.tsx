/*
 * Checks that tab bars and toggles are controlled: they show the value they are given, and a press
 * does no more than report. Each test runs over two components, so both of a pair must keep to the
 * same props, roles and labels.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';

import { ImageCheckbox } from '@/blocks/components/image-checkbox';
import { ScrollTabs } from '@/blocks/components/scroll-tabs';
import { Switch } from '@/blocks/components/switch';
import { TabBar } from '@/blocks/components/tab-bar';
import { renderInPage } from '@/testing/in-page';

const tabs = [
  { id: null, name: '全部' },
  { id: 'books', name: '图书' },
];

test.each([TabBar, ScrollTabs])('the tab bar %p marks the tab that was tapped', async (Tabs) => {
  const reported = jest.fn();
  function Categories() {
    const [category, setCategory] = useState<string | null>(null);
    return (
      <Tabs
        tabs={tabs}
        value={category}
        onChange={(id) => {
          reported(id);
          setCategory(id);
        }}
      />
    );
  }
  renderInPage(<Categories />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('全部');
  await userEvent.press(screen.getByText('图书'));
  // This tap lands on the tab that is already active and is still reported, hence 'books' twice
  // below.
  await userEvent.press(screen.getByText('图书'));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('图书');
  expect(reported.mock.calls).toEqual([['books'], ['books']]);
});

test.each([Switch, ImageCheckbox])('%p changes only when the screen takes the new value', async (Toggle) => {
  const onChange = jest.fn();
  const show = (value?: boolean) => <Toggle accessibilityLabel="同意" value={value} onChange={onChange} />;
  const { rerender } = renderInPage(show());
  const toggle = screen.getByLabelText('同意');
  await userEvent.press(toggle);
  // The press has reported true, but the value is still undefined, so the toggle must stay off
  // until the rerender.
  expect(toggle).not.toBeChecked();
  rerender(show(true));
  expect(toggle).toBeChecked();
  await userEvent.press(toggle);
  expect(onChange.mock.calls).toEqual([[true], [false]]);
});
