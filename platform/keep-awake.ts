import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

export async function keepAwake(): Promise<void> {
  await activateKeepAwakeAsync();
}

/** Browsers report an error when the screen was not kept on: then there is nothing to do. */
export async function allowSleep(): Promise<void> {
  await deactivateKeepAwake().catch(() => {});
}
