import { PermissionsAndroid, type Permission, type Rationale } from 'react-native';
import { androidApiLevel } from '@/platform/device-info';
import { duringOwnDialog } from '@/platform/own-dialog';

export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

const STORAGE = ['android.permission.READ_EXTERNAL_STORAGE', 'android.permission.WRITE_EXTERNAL_STORAGE'];
const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';

/** Android 13 refuses the storage permissions for good, as nothing needs them there; notifications need one since. */
function isNeeded(permission: string): boolean {
  if (STORAGE.includes(permission)) return androidApiLevel < 33;
  if (permission === NOTIFICATIONS) return androidApiLevel >= 33;
  return true;
}

export async function hasAndroid(permission: string): Promise<boolean> {
  return !isNeeded(permission) || PermissionsAndroid.check(permission as Permission);
}

/** Several permissions count as granted only together. The system explains a single one with the rationale. */
export function askAndroid(permission: string | string[], rationale?: Rationale): Promise<PermissionAnswer> {
  return duringOwnDialog(async () => {
    const needed = [permission].flat().filter(isNeeded) as Permission[];
    const [only, ...others] = needed;
    if (only && !others.length) return PermissionsAndroid.request(only, rationale);
    const answers = Object.values(await PermissionsAndroid.requestMultiple(needed));
    return (['never_ask_again', 'denied'] as const).find((refusal) => answers.includes(refusal)) ?? 'granted';
  });
}
