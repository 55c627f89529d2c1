import type { DeviceFile } from '@/platform/form-file';

export async function formFile({ uri, type, name }: DeviceFile): Promise<File> {
  const response = await fetch(uri);
  return new File([await response.blob()], name, { type });
}
