/*
 * Checks tablet detection and portrait scaling by rendering the hook against faked window sizes.
 */
import { renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { useResizeContext } from '@/runtime/resize';

// On the tablet 800 less 2 × 150 leaves 500; 600 / 1000 is exactly 0.6, which is not above the
// limit, so that window stays a phone.
test.each([
  ['a phone', 360, 800, false, 360],
  ['a phone held sideways', 800, 360, false, 360],
  ['half of a phone on a split screen', 360, 592, false, 360],
  ['a large window as slim as a phone', 600, 1000, false, 600],
  ['a tablet', 800, 1280, true, 500],
])('%s', (_name, width, height, isTablet, canvas) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 1, fontScale: 1 });
  const { result } = renderHook(() => useResizeContext());
  expect(result.current.isTablet).toBe(isTablet);
  expect(result.current.pm(320)).toBe(canvas);
});
