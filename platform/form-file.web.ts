/*
 * Reads the whole content before calling `send`, since a browser's form takes a real `File`.
 */
import type { DeviceFile } from '@/platform/form-file';

export async function withFormFile<T>({ uri, type, name }: DeviceFile, send: (file: File) => Promise<T>) {
  const response = await fetch(uri);
  return send(new File([await response.blob()], name, { type }));
}
