import { File, Paths } from 'expo-file-system';
import { Album, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { duringOwnDialog } from '@/platform/own-dialog';

const WRITE_ONLY = true;

export async function albumPermission(): Promise<'undetermined' | 'granted' | 'denied'> {
  return (await getPermissionsAsync(WRITE_ONLY)).status;
}

export async function askAlbumPermission(): Promise<boolean> {
  return (await duringOwnDialog(() => requestPermissionsAsync(WRITE_ONLY))).granted;
}

export async function saveToAlbum(url: string, fileName: string): Promise<void> {
  // Names follow the picture's address, which must not choose the folder.
  const file = new File(Paths.document, fileName.replace(/[^\w.-]/g, '_'));
  const picture = await File.downloadFileAsync(url, file, { idempotent: true });
  // Puts the picture straight into the album, also when the album exists already.
  await Album.create('Download', [picture.uri]);
}
