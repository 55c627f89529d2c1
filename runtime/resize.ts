import { useEffect, useState } from 'react';
import { Dimensions } from 'react-native';

export type Orientation = 'portrait' | 'landscape';
/** Turns a design size into device pixels. */
export type Pm = (size: number | string | null | undefined) => number;

/** Space that the root view leaves on each side of a tablet. */
export const TABLET_PADDING_LEFT_RIGHT = 150;

function windowSides() {
  const { width, height } = Dimensions.get('window');
  return { short: Math.min(width, height), long: Math.max(width, height) };
}

/** The shape alone would also take a phone's split screen for one. */
function checkIsTablet() {
  const { short, long } = windowSides();
  return short >= 600 && short / long > 0.6;
}

/** Design canvases are 320 wide in portrait and 750 wide in landscape, however the device is held. */
function createPmFunc(orientation: Orientation = 'portrait'): Pm {
  const { short, long } = windowSides();
  const landscape = orientation === 'landscape';
  const width = (landscape ? long : short) - (checkIsTablet() ? 2 * TABLET_PADDING_LEFT_RIGHT : 0);
  const canvas = landscape ? 750 : 320;
  return (size) => (size ? (Number.parseFloat(String(size)) / canvas) * width : 0);
}

const measure = (orientation: Orientation) => ({
  pm: createPmFunc(orientation),
  isTablet: checkIsTablet(),
});

export function useResizeContext(orientation: Orientation = 'portrait') {
  const [context, setContext] = useState(() => measure(orientation));
  useEffect(() => {
    let late: ReturnType<typeof setTimeout> | undefined;
    const refresh = () => setContext(measure(orientation));
    const listener = Dimensions.addEventListener('change', () => {
      refresh();
      clearTimeout(late);
      // Some devices report a size on their way to the final one.
      late = setTimeout(refresh, 1000);
    });
    return () => {
      clearTimeout(late);
      listener.remove();
    };
  }, [orientation]);
  return context;
}
