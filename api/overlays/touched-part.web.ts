import type { GestureResponderEvent } from 'react-native';

/** Browsers measure a view as it stands on the screen: its start is at the top. */
export function touchedPart({ currentTarget, nativeEvent }: GestureResponderEvent) {
  const { top, height } = (currentTarget as unknown as HTMLElement).getBoundingClientRect();
  return (nativeEvent.pageY - top) / height;
}
