/*
 * Checks that a picture given up after a loading error is drawn again once the scroll view around
 * it is pulled down.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { RefreshControl } from 'react-native';

import { Picture } from '@/toolkit/views/picture';
import { Scroll } from '@/toolkit/views/scroll';

test('a picture that was lost is loaded again when the page is pulled down', () => {
  render(
    <Scroll onRefresh={() => {}}>
      <Picture source="https://example.com/a.png" />
    </Scroll>,
  );
  fireEvent(screen.UNSAFE_getByType(Image), 'error', {});
  expect(screen.UNSAFE_queryByType(Image)).toBeNull();
  // The refresh control retries lost pictures before it calls the screen's own onRefresh, which
  // can therefore stay empty.
  act(() => void screen.UNSAFE_getByType(RefreshControl).props.onRefresh!());
  expect(screen.UNSAFE_queryByType(Image)).not.toBeNull();
});
