/*
 * Asks for leave to add to the photo library and saves pictures there by way of the app's own
 * folder.
 */
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { downloadDocument, saveDocumentToAlbum } from '@/platform/documents';
import { duringOwnDialog } from '@/platform/own-dialog';

const WRITE_ONLY = true;

export async function albumPermission(): Promise<'undetermined' | 'granted' | 'denied'> {
  return (await getPermissionsAsync(WRITE_ONLY)).status;
}

export async function askAlbumPermission(): Promise<boolean> {
  return (await duringOwnDialog(() => requestPermissionsAsync(WRITE_ONLY))).granted;
}

/**
 * A name such as `a/b 1.png` becomes `a_b_1.png`.
 */
export async function saveToAlbum(url: string, fileName: string): Promise<void> {
  // Names follow the picture's address, which must not choose the folder.
  const name = fileName.replace(/[^\w.-]/g, '_');
  // Has to finish first: the next step reads this file and then deletes it.
  await downloadDocument(name, url);
  await saveDocumentToAlbum(name);
}
