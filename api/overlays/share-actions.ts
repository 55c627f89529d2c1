/*
 * Carries out the share that a tapped item stands for and tells the outcome in a toast. `shareBy`
 * fills in the default text and address, finds the action by type and waits for its answer. An
 * answer of undefined shows nothing; an error is logged and shown as a failure.
 */
import { qiniu } from '@/api/filters';
import type { ShareSheetOptions } from '@/api/overlay-requests';
import { saveImageToPhotosAlbum, setClipboardData, shareToWechat, showToast } from '@/api/ui-operations';
import { DEFAULT_SHARE_TEXT, DEFAULT_SHARE_URL } from '@/config/build';
import { openUrl, shareText } from '@/platform/links';
import type { WxResult } from '@/records/reply';
import { messageOf } from '@/toolkit/text-of';

const succeeded = ({ errMsg }: WxResult) => errMsg.endsWith(':ok');

/**
 * Binds one scene to an action. Without a message, address or image it ends silently: no request
 * goes out and no toast appears.
 */
const toWechat = (scene: number) => async (content: ShareSheetOptions) => {
  const { message, url, image, description = '' } = content;
  if (!message || !url || !image) return undefined;
  const thumbImageUrl = qiniu(image);
  const request = { title: message, description, thumbImageUrl, webpageUrl: url, scene };
  const { errCode, errStr } = await shareToWechat('shareWebpage', request);
  return errCode === 0 ? '分享成功' : `分享失败(${errCode}:${errStr})`;
};

/** What each kind of share item does; the answer is a text for the member. */
const actions: Partial<Record<string, (content: ShareSheetOptions) => Promise<string | undefined>>> = {
  wechat: toWechat(0),
  moments: toWechat(1),
  favorites: toWechat(2),

  async copylink({ url, message }) {
    const data = url || message;
    if (!data) return undefined;
    return succeeded(await setClipboardData({ data })) ? '复制成功' : '复制失败';
  },

  async browser({ url }) {
    if (url) openUrl(url);
    return undefined;
  },

  async album({ image }) {
    if (!image) return undefined;
    return succeeded(await saveImageToPhotosAlbum({ filePath: image })) ? '保存成功' : '保存失败';
  },

  async more({ message = '', url = '' }) {
    await shareText({ message, url });
    return undefined;
  },
};

export async function shareBy(type: string, options: ShareSheetOptions) {
  // Defaults replace undefined only. An empty `url` stays empty, so `copylink` then copies the
  // message instead.
  const { message = DEFAULT_SHARE_TEXT, url = DEFAULT_SHARE_URL } = options;
  // The type is free text: the own-key check keeps a name such as 'toString' from finding an
  // inherited function.
  const act = Object.hasOwn(actions, type) ? actions[type] : undefined;
  try {
    const title = await act?.({ ...options, message, url });
    if (title) showToast({ title });
  } catch (error) {
    console.error('share', type, error);
    showToast({ title: `分享失败(${messageOf(error)})` });
  }
}
