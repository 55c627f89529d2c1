import { File, Paths } from 'expo-file-system';

/** Writes a text into the documents directory, until it is deleted. */
export function createTextFile(name: string, text: string): { uri: string; delete: () => void } {
  const file = new File(Paths.document, name);
  file.write(text);
  return { uri: file.uri, delete: () => file.delete() };
}
