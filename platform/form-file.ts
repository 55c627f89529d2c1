import { randomUUID } from 'expo-crypto';
import { File as StoredFile, Paths } from 'expo-file-system';

/** A file on the device: where it lies, its media type and its name. */
export interface DeviceFile {
  uri: string;
  type: string;
  name: string;
}

/** What a form takes for a file. The phone reads the content itself while it sends the form. */
export async function formFile({ uri, type, name }: DeviceFile) {
  const isForeign = uri.startsWith('content:');
  return { uri: isForeign ? await ownCopy(uri) : uri, type, name } as unknown as File;
}

/** The form needs to know how long a file is, which other apps do not always tell of theirs. */
async function ownCopy(uri: string) {
  const copy = new StoredFile(Paths.cache, randomUUID());
  await new StoredFile(uri).copy(copy);
  return copy.uri;
}
