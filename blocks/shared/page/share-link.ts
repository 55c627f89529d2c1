import { qiniu } from '@/api/filters';
import { APP_ICON_KEY, APP_NAME } from '@/config/build';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

interface SharedFile {
  /** Stored file key or address. */
  url: string;
  /** Follows the app's name. */
  title: string;
  /** Stored file key of the small picture; the app's icon unless given. */
  image?: string | null;
}

/** Passes on where a file lies, to a chat in WeChat, which itself tells the member what comes of it. */
export const shareLink = (p: ZovurVuqProxy, { url, title, image }: SharedFile) =>
  p.app.ZovurBridge.share('shareWebpage', {
    title: `${APP_NAME}${title}`,
    description: '',
    thumbImageUrl: qiniu(image || APP_ICON_KEY),
    webpageUrl: qiniu(url),
    scene: 0,
  });
