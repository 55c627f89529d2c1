import { BackHandler } from 'react-native';

/** Hears the phone's back key. The last listener is asked first; true tells that it has done what was needed. */
export function onBackKey(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
