/*
 * Lets the member choose or take pictures, videos and documents, and gives them all as
 * `DeviceFile` records. Each system dialog opened here runs within `duringOwnDialog`, so that the
 * app's return from it is not taken for a new visit. Cancelling gives an empty list, not an error.
 */
import { getDocumentAsync } from 'expo-document-picker';
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';

import type { DeviceFile } from '@/platform/form-file';
import { duringOwnDialog } from '@/platform/own-dialog';

const mediaTypes = {
  Images: ['images'],
  Videos: ['videos'],
  All: ['images', 'videos'],
} satisfies Record<string, ImagePickerOptions['mediaTypes']>;
export type Media = keyof typeof mediaTypes;

/** Whether the system has not asked yet. The photo library may be open without ever being asked for. */
export const isUnasked = {
  library: async () => (await getMediaLibraryPermissionsAsync()).status === 'undetermined',
  camera: async () => (await getCameraPermissionsAsync()).status === 'undetermined',
};

export const askCameraPermission = async () => (await duringOwnDialog(requestCameraPermissionsAsync)).granted;

/** `limit` is the most files that can be taken at once. */
export async function pickFromLibrary(media: Media, limit: number, allowsEditing?: boolean) {
  const files = await pickMedia(launchImageLibraryAsync, {
    mediaTypes: mediaTypes[media],
    allowsEditing,
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
  });
  // Browsers know no limit.
  return files.slice(0, limit);
}

export const takeWithCamera = (media: Media, allowsEditing?: boolean) =>
  pickMedia(launchCameraAsync, { mediaTypes: mediaTypes[media], allowsEditing });

async function pickMedia(
  launch: (options: ImagePickerOptions) => Promise<ImagePickerResult>,
  options: ImagePickerOptions,
) {
  // Quality 1 asks for the least compression; standing after the spread, it wins over the options
  // passed in.
  const { assets } = await duringOwnDialog(() => launch({ ...options, quality: 1 }));
  return (assets ?? []).map(({ uri, fileName }) => pickedFile(uri, fileName));
}

export async function pickDocuments(types: string[], multiple?: boolean) {
  // The picker would stop the whole app while it copies.
  const options = { type: types, multiple, base64: false, copyToCacheDirectory: false };
  // Without the cache copy, Android may give another app's `content:` address, which
  // `withFormFile` copies when the file is sent.
  const { assets } = await duringOwnDialog(() => getDocumentAsync(options));
  return (assets ?? []).map(({ uri, name }) => pickedFile(uri, name));
}

const pickedFile = (uri: string, name?: string | null): DeviceFile => ({
  uri,
  name: name || uri.slice(uri.lastIndexOf('/') + 1) || 'image.jpg',
  type: 'application/octet-stream',
});
