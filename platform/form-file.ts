import { randomUUID } from 'expo-crypto';
import { File as StoredFile, Paths } from 'expo-file-system';

/** A file on the device: where it lies, its media type and its name. */
export interface DeviceFile {
  uri: string;
  type: string;
  name: string;
}

/** Gives `send` what a form takes for a file. The phone reads the content itself while it sends the form. */
export async function withFormFile<T>({ uri, type, name }: DeviceFile, send: (file: File) => Promise<T>) {
  const sendFrom = (address: string) => send({ uri: address, type, name } as unknown as File);
  if (!uri.startsWith('content:')) return sendFrom(uri);
  // The form needs to know how long a file is, which other apps do not always tell of theirs.
  const copy = new StoredFile(Paths.cache, randomUUID());
  try {
    await new StoredFile(uri).copy(copy);
    // Of a file that the other app only streams, such as one that it has yet to download, the copy gets nothing.
    if (!copy.size) throw new Error(`no content: ${uri}`);
    return await sendFrom(copy.uri);
  } finally {
    if (copy.exists) copy.delete();
  }
}
