import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { wait } from '@/frame/guards';

/** To be called before a page opens: gives what sends the app to the background, and brings it back. */
export function followAppState() {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  return (state: AppStateStatus) => act(() => listeners.forEach((listener) => listener(state)));
}

/** The same for a member who looks something up in another app; ends when what the page then loads has come. */
export function followAppSwitches() {
  const appGoes = followAppState();
  return async () => {
    // Until then the app may have been away for its own picker.
    await act(() => wait(600));
    appGoes('background');
    appGoes('active');
    await act(() => wait(200));
  };
}
