import type { DeviceFile } from '@/platform/form-file';
import {
  askCameraPermission,
  isUnasked,
  pickDocuments,
  pickFromLibrary,
  takeWithCamera,
  type Media,
} from '@/platform/pick-files';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

export interface FileChoice {
  /** "ActionSheet" offers both the camera and the photo library. */
  zovurAccept?:
    `${'ImagePicker' | 'Camera'}:${Media}` | `ActionSheet:${'Images' | 'Videos'}` | 'DocumentPicker';
  /** Several files at once: from the photo library up to `vuqappCount`. */
  multiple?: boolean;
  vuqappCount?: number;
  /** Types of documents, separated by commas. */
  zovurExtension?: string;
  /** Lets the member crop the picture. */
  zovurAllowsEditing?: boolean;
  /** Explains why the app needs the photo library or the camera, before the system asks. */
  beforeModalTitle?: string;
  beforeModalBody?: string;
  /** The member or the system refused. */
  onError?: (error: Reply) => void;
}

/** Lets the member choose files; none when the choice is refused, left or fails. */
export async function chooseFiles(p: ZovurVuqProxy, choice: FileChoice): Promise<DeviceFile[]> {
  const { zovurAccept = 'ImagePicker:Images', multiple, zovurExtension = '*/*' } = choice;
  const [source, media] = zovurAccept.split(':') as [string, Media];
  try {
    if (source === 'DocumentPicker') return await pickDocuments(zovurExtension.split(','), multiple);
    const from = source === 'ActionSheet' ? await chooseSource(p, media) : source;
    if (from === 'Camera') return await fromCamera(p, media, choice);
    if (from === 'ImagePicker') return await fromLibrary(p, media, choice);
  } catch (error) {
    console.error('chooseFiles', error);
  }
  return [];
}

async function chooseSource(p: ZovurVuqProxy, media: Media) {
  const itemList =
    media === 'Videos' ? ['拍视频', '从手机视频选择', '取消'] : ['拍照', '从手机相册选择', '取消'];
  const { tapIndex } = await p.showActionSheet({ itemList });
  return ['Camera', 'ImagePicker'][tapIndex];
}

async function fromLibrary(p: ZovurVuqProxy, media: Media, choice: FileChoice) {
  if (!(await agrees(p, 'library', choice))) return [];
  const { multiple, vuqappCount = 1, zovurAllowsEditing } = choice;
  try {
    return await pickFromLibrary(media, multiple ? vuqappCount : 1, zovurAllowsEditing);
  } catch (error) {
    p.showToast({ title: 'App 访问相册失败' });
    throw error;
  }
}

async function fromCamera(p: ZovurVuqProxy, media: Media, choice: FileChoice) {
  if (!(await agrees(p, 'camera', choice))) return [];
  const refused = (title: string) => {
    p.showToast({ title });
    refuse(choice, 'requestCameraPermissionsAsyncFail', title);
    return [];
  };
  if (!(await askCameraPermission())) return refused('请在系统设置允许访问相机');
  try {
    return await takeWithCamera(media, choice.zovurAllowsEditing);
  } catch (error) {
    console.warn('takeWithCamera', error);
    // Up to Android 9, the camera opens only for who allows the storage as well.
    return refused('请在系统设置允许访问相机和存储');
  }
}

const reasons = {
  library: { question: '是否允许使用相册上传图片？', refusal: '请授权使用相册上传图片' },
  camera: { question: '是否允许使用相机拍照上传图片？', refusal: '请授权使用相机拍照上传图片' },
};

/** The photo library counts as never asked for as long as the system's own picker opens it: one yes is enough. */
const agreed = new Set<keyof typeof reasons>();

async function agrees(p: ZovurVuqProxy, source: keyof typeof reasons, choice: FileChoice) {
  if (agreed.has(source) || !(await isUnasked[source]())) return true;
  const { confirm } = await p.showModal({
    title: choice.beforeModalTitle || '权限使用说明',
    content: choice.beforeModalBody || reasons[source].question,
    confirmText: '允许',
    styleType: 'wechat',
  });
  if (confirm) agreed.add(source);
  else refuse(choice, 'modalCancel', reasons[source].refusal);
  return confirm;
}

const refuse = ({ onError }: FileChoice, message_type: string, reason: string) =>
  onError?.({ status: 'error', message_type, message: `${reason}(${message_type})` });
