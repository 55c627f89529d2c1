/*
 * Gathers the phone's keyboard, screen and socket packages in one place.
 */
import { NavigationBar } from 'expo-navigation-bar';

export { Keyboard } from 'react-native';
export * as ScreenOrientation from 'expo-screen-orientation';

export const SystemNavigationBar = {
  setHidden: (hidden: boolean) => NavigationBar.setHidden(hidden),
};

/**
 * Loads the package when called, not at start.
 */
export const loadTcpSocket = () =>
  require('react-native-tcp-socket') as typeof import('react-native-tcp-socket');
