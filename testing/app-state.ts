import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** To be called before a page opens: gives what sends the app to the background, and brings it back. */
export function followAppState() {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  return (state: AppStateStatus) => act(() => listeners.forEach((listener) => listener(state)));
}
