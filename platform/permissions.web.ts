import type { PermissionAnswer } from '@/platform/permissions';

/** The browser asks by itself when a page uses the camera, the microphone or the position. */
export async function askAndroid(): Promise<PermissionAnswer> {
  return 'granted';
}

export async function hasAndroid(): Promise<boolean> {
  return true;
}
