/** A file on the device: where it lies, its media type and its name. */
export interface DeviceFile {
  uri: string;
  type: string;
  name: string;
}

/** What a form takes for a file. The phone reads the content itself while it sends the form. */
export const formFile = async ({ uri, type, name }: DeviceFile) => ({ uri, type, name }) as unknown as File;
