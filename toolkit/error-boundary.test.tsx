/*
 * Renders a child that throws inside the boundary and checks what is drawn instead.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ErrorBoundary } from '@/toolkit/error-boundary';

function Broken(): never {
  throw new Error('no data');
}

test('a view that fails to render gives way to the fallback', () => {
  // React also reports a caught render error to the console, which would fill the test output.
  jest.spyOn(console, 'error').mockImplementation();
  render(
    <ErrorBoundary fallback={({ error }) => <Text>页面出错: {error.message}</Text>}>
      <Text>标题</Text>
      <Broken />
    </ErrorBoundary>,
  );
  expect(screen.getByText('页面出错: no data')).toBeOnTheScreen();
  // The healthy sibling goes too: the fallback replaces all children.
  expect(screen.queryByText('标题')).toBeNull();
});
