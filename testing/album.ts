import * as ImagePicker from 'expo-image-picker';

/** What the member picks next from the phone's album, for tests that mock "expo-image-picker". */
export function albumHolds(...names: string[]) {
  const picker = jest.mocked(ImagePicker);
  picker.getMediaLibraryPermissionsAsync.mockResolvedValue({
    status: 'granted',
    granted: true,
  } as ImagePicker.MediaLibraryPermissionResponse);
  picker.launchImageLibraryAsync.mockResolvedValue({
    canceled: names.length === 0,
    assets: names.map((fileName) => ({ uri: 'data:image/png;base64,AAAA', fileName, width: 1, height: 1 })),
  } as ImagePicker.ImagePickerResult);
}
