import type { GestureResponderEvent } from 'react-native';

/** How far along a view that lies across the screen was touched: 0 at its start, 1 at its end. */
export const touchedPart = ({ nativeEvent }: GestureResponderEvent, width: number) =>
  nativeEvent.locationX / width;
