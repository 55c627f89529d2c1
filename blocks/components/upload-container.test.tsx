/*
 * Drives the upload container by taps, with a mocked image picker and prepared server replies, and
 * checks what reaches its callbacks. Permissions and picker answers have to be set before `open`,
 * which renders the container and already makes the first tap. The modal and toast hosts are
 * rendered beside it, since the tests press and read the texts that appear there.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';

import { CustomShowModalSibling } from '@/api/overlays/custom-modal';
import { ToastHost } from '@/api/overlays/toast';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { renderInPage } from '@/testing/in-page';
import { freshStart, nextReply } from '@/testing/stand-in';
import { Txt } from '@/toolkit/views/text';

jest.mock('expo-image-picker');
const picker = jest.mocked(ImagePicker);
/**
 * Without names this is a choice that was not cancelled but holds no pictures.
 */
const libraryHolds = (...names: string[]) =>
  picker.launchImageLibraryAsync.mockResolvedValue({
    canceled: false,
    assets: names.map((fileName) => ({ uri: 'data:image/png;base64,AAAA', fileName, width: 1, height: 1 })),
  });
const answer = (status: 'granted' | 'denied' | 'undetermined') =>
  ({ status, granted: status === 'granted' }) as ImagePicker.MediaLibraryPermissionResponse;

/**
 * The search waits for the text, so a press can follow a dialog that has yet to appear.
 */
const press = async (text: string) => fireEvent.press(await screen.findByText(text));

const onError = jest.fn();
function open(props: Parameters<typeof TolvaneUploadContainer>[0]) {
  renderInPage(
    <>
      <TolvaneUploadContainer onError={onError} {...props}>
        <Txt>上传</Txt>
      </TolvaneUploadContainer>
      <CustomShowModalSibling />
      <ToastHost />
    </>,
  );
  return press('上传');
}

beforeEach(async () => {
  // Clearing forgets the calls but keeps the implementations, so the permission answers are set
  // anew below.
  jest.clearAllMocks();
  await freshStart();
  picker.getMediaLibraryPermissionsAsync.mockResolvedValue(answer('granted'));
  picker.getCameraPermissionsAsync.mockResolvedValue(answer('denied'));
});

test('a file that is lost on its way is told of and left out, and the next ones are stored', async () => {
  const reported: unknown[] = [];
  const onResponseAll = jest.fn<void, [{ name?: string }[]]>();
  libraryHolds('1.png', '2.png', '3.png', '4.png');
  // Of the four pictures the count of 3 leaves out the last, and the reply to the second is
  // dropped, so 1.png and 3.png remain.
  await nextReply({ of: 'upload/qiniu', every: 2, times: 1, drop: true });
  await open({
    multiple: true,
    vuqappCount: 3,
    onChange: (key) => reported.push(key),
    onResponse: ({ key, name }) => reported.push(key, name),
    onResponseAll,
  });
  await screen.findByText('文件上传失败！');
  await waitFor(() => expect(onResponseAll).toHaveBeenCalled());
  const [[stored]] = onResponseAll.mock.calls as [[{ key: string; name: string }[]]];
  expect(stored.map(({ name }) => name)).toEqual(['1.png', '3.png']);
  // Each stored file adds its key from `onChange`, then its key and name from `onResponse`, file
  // after file.
  expect(reported).toEqual(stored.flatMap(({ key, name }) => [key, key, name]));
});

test('a second tap opens no second choice; the next one comes after the first', async () => {
  // Holds the resolver of each opened choice, so the test decides when a choice ends and can count
  // them.
  const choices: ((nothing: ImagePicker.ImagePickerResult) => void)[] = [];
  picker.launchImageLibraryAsync.mockImplementation(
    () => new Promise((resolve) => void choices.push(resolve)),
  );
  await open({});
  await press('上传');
  await waitFor(() => expect(choices).toHaveLength(1));
  choices[0]!({ canceled: true, assets: null });
  // A tap may come before the first choice has been wound up, so it is repeated until one opens
  // the second.
  await waitFor(async () => {
    await press('上传');
    expect(choices).toHaveLength(2);
  });
});

test('the photo library opens after a yes, which is asked for only once', async () => {
  picker.getMediaLibraryPermissionsAsync.mockResolvedValue(answer('undetermined'));
  libraryHolds();
  await open({});
  await press('取消');
  await waitFor(() => expect(onError).toHaveBeenCalled());
  expect(onError.mock.calls).toEqual([
    [{ status: 'error', message_type: 'modalCancel', message: '请授权使用相册上传图片(modalCancel)' }],
  ]);
  expect(picker.launchImageLibraryAsync).not.toHaveBeenCalled();

  await press('上传');
  await press('允许');
  await waitFor(() => expect(picker.launchImageLibraryAsync).toHaveBeenCalledTimes(1));
  // The permission check still answers 'undetermined', so opening without another question shows
  // that the yes was remembered.
  await press('上传');
  await waitFor(() => expect(picker.launchImageLibraryAsync).toHaveBeenCalledTimes(2));
});

test('a camera that the system refuses stays closed', async () => {
  picker.requestCameraPermissionsAsync.mockResolvedValue(answer('denied'));
  await open({ zovurAccept: 'ActionSheet:Videos' });
  await press('拍视频');
  await screen.findByText('请在系统设置允许访问相机');
  expect(onError).toHaveBeenCalledWith(
    expect.objectContaining({ message_type: 'requestCameraPermissionsAsyncFail' }),
  );
  expect(picker.launchCameraAsync).not.toHaveBeenCalled();
});

test('a camera that stays closed since the storage is refused says so', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  picker.requestCameraPermissionsAsync.mockResolvedValue(answer('granted'));
  picker.launchCameraAsync.mockRejectedValue(new Error('User rejected permissions'));
  // Unlike 'ActionSheet:Videos', this goes to the camera on the first tap, with no menu entry to
  // press.
  await open({ zovurAccept: 'Camera:Images' });
  await screen.findByText('请在系统设置允许访问相机和存储');
});
