import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/**
 * Whether the member is in another app. The system itself stops a video then, but not one that still loads, and plays
 * none again.
 */
export function useIsAway() {
  const [isAway, setAway] = useState(false);
  useEffect(() => {
    const changes = AppState.addEventListener('change', (state) => setAway(state === 'background'));
    return () => changes.remove();
  }, []);
  return isAway;
}
