import { File, Paths } from 'expo-file-system';
import { Album } from 'expo-media-library';
import { shareAsync } from 'expo-sharing';

import { duringOwnDialog } from '@/platform/own-dialog';

export interface TransferProgress {
  totalBytesWritten: number;
  /** -1 when the server does not tell */
  totalBytesExpectedToWrite: number;
}

const fileNamed = (name: string) => new File(Paths.document, name);

/** The address of a file in the app's own folder, if it is there. */
export function findDocument(name: string): string | undefined {
  const file = fileNamed(name);
  return file.exists ? file.uri : undefined;
}

export function writeDocument(name: string, text: string): void {
  fileNamed(name).write(text);
}

/** Encodes what an address may not hold, such as the blanks of a file's name, and leaves what is encoded already. */
const strictAddress = (url: string) => encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');

/** Gives the address of the file. A transfer that fails, also by the server's status, leaves none behind. */
export async function downloadDocument(
  name: string,
  url: string,
  onProgress?: (progress: TransferProgress) => void,
): Promise<string> {
  const file = fileNamed(name);
  try {
    const { uri } = await File.downloadFileAsync(strictAddress(url), file, {
      idempotent: true,
      onProgress: ({ bytesWritten, totalBytes }) =>
        onProgress?.({ totalBytesWritten: bytesWritten, totalBytesExpectedToWrite: totalBytes }),
    });
    return uri;
  } catch (error) {
    if (file.exists) file.delete();
    throw error;
  }
}

/** Moves the file out of the app's own folder. */
export async function saveDocumentToAlbum(name: string): Promise<void> {
  const file = fileNamed(name);
  try {
    // Puts a copy straight into the album, also when the album exists already.
    await Album.create('Download', [file.uri]);
  } finally {
    file.delete();
  }
}

/** The member chooses an app that keeps the file, or shows it. */
export async function shareDocument(name: string): Promise<void> {
  await duringOwnDialog(() => shareAsync(fileNamed(name).uri));
}
