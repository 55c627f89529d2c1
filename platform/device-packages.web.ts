import { Keyboard as PageKeyboard, type KeyboardMetrics } from 'react-native';
import * as PageOrientation from 'expo-screen-orientation';

/** Browsers do not tell how high their keyboard is. */
export const Keyboard = { ...PageKeyboard, metrics: (): KeyboardMetrics | undefined => undefined };

/** Computers refuse to turn their screen; the page goes on all the same. */
export const ScreenOrientation = {
  ...PageOrientation,
  lockAsync: (lock: PageOrientation.OrientationLock) => PageOrientation.lockAsync(lock).catch(() => {}),
  unlockAsync: () => PageOrientation.unlockAsync().catch(() => {}),
};

export const SystemNavigationBar = { setHidden() {} };

export const loadTcpSocket = () => undefined;
