import { qiniu } from '@/api/filters';
import { closeToast, openToast } from '@/api/open-toast';
import { showCustomShowModal, type DialogAnswer, type ShowModalOptions } from '@/api/overlay-requests';
import { showAlert } from '@/platform/alert';
import { albumPermission, askAlbumPermission, saveToAlbum } from '@/platform/photo-album';
import { WeChat, type MiniProgramShare, type WeChatAnswer, type WebpageShare } from '@/platform/wechat';
import type { WxResult } from '@/records/reply';
import { textOf } from '@/toolkit/text-of';

/** Left without a button, the dialog answers neither confirm nor cancel. */
export function showModal(options: ShowModalOptions): Promise<DialogAnswer> {
  if (options.styleType === 'wechat') return showCustomShowModal(true, options);
  const { title = '', content = '', showCancel = true, cancelText = '取消', confirmText = '确认' } = options;
  return new Promise((resolve) => {
    const answer = (confirm: boolean, cancel: boolean) => () =>
      resolve({ errMsg: 'showModal:ok', confirm, cancel });
    const cancel = { text: textOf(cancelText), style: 'cancel', onPress: answer(false, true) } as const;
    const confirm = { text: textOf(confirmText), onPress: answer(true, false) };
    showAlert(textOf(title), textOf(content), showCancel ? [cancel, confirm] : [confirm], {
      cancelable: true,
      onDismiss: answer(false, false),
    });
  });
}

interface ToastRequest {
  title?: string;
  position?: string;
  /** Milliseconds */
  duration?: number;
}

export function showToast({ title = '', position = 'center', duration = 1500 }: ToastRequest): WxResult {
  openToast({ title, position }, duration);
  return { errMsg: 'showToast:ok' };
}

export const hideAllToast = closeToast;

/** The app has no access to the clipboard. */
export async function setClipboardData(_request: { data: string }): Promise<WxResult> {
  return { errMsg: 'setClipboardData:fail' };
}

/** Takes the file type from the path alone: an address may carry dots in its host and its query. */
function extensionOf(reference: string) {
  const path = reference.replace(/^\w+:\/\/[^/?#]*|[?#].*$/g, '');
  return /\.(\w+)$/.exec(path)?.[1] ?? 'jpg';
}

export async function saveImageToPhotosAlbum({ filePath }: { filePath: string }): Promise<WxResult> {
  try {
    const url = qiniu(filePath);
    if (!url) throw new Error('no picture');
    const fileName = `${Date.now()}.${extensionOf(filePath)}`;
    console.log('saveImageToPhotosAlbum', url, fileName);
    if ((await albumPermission()) === 'undetermined' && !(await agreesToBeAsked()))
      return { errMsg: '请授权权限保存到相册' };
    if (!(await askAlbumPermission())) return { errMsg: '授权失败' };
    await saveToAlbum(url, fileName);
    return { errMsg: 'saveImageToPhotosAlbum:ok' };
  } catch (error) {
    console.error('saveImageToPhotosAlbum:error', error);
    return { errMsg: 'saveImageToPhotosAlbum:fail' };
  }
}

async function agreesToBeAsked() {
  const { confirm } = await showModal({
    title: '权限提示',
    content: '是否允许 App 保存照片到相册？',
    confirmText: '允许',
    styleType: 'wechat',
  });
  return confirm;
}

export async function shareToWechat(operation: 'shareWebpage', request: WebpageShare): Promise<WeChatAnswer>;
export async function shareToWechat(
  operation: 'shareMiniProgram',
  request: MiniProgramShare,
): Promise<WeChatAnswer>;
export async function shareToWechat(operation: string, request: WebpageShare | MiniProgramShare) {
  switch (operation) {
    case 'shareWebpage':
      return WeChat.shareWebpage(request);
    case 'shareMiniProgram':
      return WeChat.shareMiniProgram(request as MiniProgramShare);
    default:
      throw new Error(`不支持的微信分享: ${operation}`);
  }
}
