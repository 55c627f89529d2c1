/*
 * Holds the splash screen in place until `hideSplash` takes it away.
 */
import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

export async function holdSplash(): Promise<void> {
  await preventAutoHideAsync();
}

export async function hideSplash(): Promise<void> {
  await hideAsync();
}
