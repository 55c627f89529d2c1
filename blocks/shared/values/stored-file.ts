import { qiniu } from '@/api/filters';
import type { FileEntry } from '@/records/stored-file';

/** Stands for a picture that is still missing. */
export const NO_IMAGE = 'blank.png';

/** What is known of a file in a list, whether the entry is the server's record or what the storage service told. */
export const fileFacts = ({ data, ...entry }: FileEntry) => ({ ...entry, ...data });

/** Where the file can be opened; empty when the entry names none. */
export function fileAddress(entry: FileEntry) {
  const { url, key } = fileFacts(entry);
  return qiniu(url || key || '');
}
