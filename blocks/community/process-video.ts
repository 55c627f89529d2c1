import { toMediaEntry } from '@/blocks/components/field-values';
import { toast, withLoading } from '@/frame/dialogs';
import type { MediaEntry } from '@/records/media';
import type { Reply } from '@/records/reply';
import type { UploadData } from '@/records/stored-file';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

const MOST_BYTES = 20 * 1024 * 1024;

/** What the storage service tells of a video. */
interface VideoFacts {
  format?: { size?: string | number } | null;
}

interface Processed {
  video: MediaEntry;
  /** Its first picture, as a stored file. */
  cover: UploadData;
}

/** Takes the cover from a video that a member has just stored. Nothing when the video cannot be published. */
export async function processVideo(p: ZovurVuqProxy, file: UploadData, title: string) {
  // Until the end nothing else may be chosen: the video would replace it.
  const result = await withLoading(p, () => process(p, file), { title, mask: true });
  toast(p, typeof result === 'string' ? result : '视频上传成功');
  return typeof result === 'string' ? undefined : result;
}

/** Gives the reason when it fails. */
async function process(p: ZovurVuqProxy, file: UploadData): Promise<Processed | string> {
  const { data: probe } = await p.fetch<Reply & { object?: { json?: VideoFacts | null } | null }>(
    'post/ptools/async_request',
    { url: `${file.url}?avinfo`, data: {}, json: {}, files: {}, method: 'GET', params: {}, headers: {} },
  );
  const facts = probe.object?.json;
  if (!facts?.format) return reasonOf(probe, '视频处理失败');
  if (Number.parseInt(String(facts.format.size), 10) > MOST_BYTES)
    return '短视频必须小于 20M 请上传更短的视频或者先使用工具压缩';

  const { data: frame } = await p.fetch<Reply & { info?: UploadData | null }>(
    'post/ptools/upload_url_to_qiniu',
    { url: `${file.url}?vframe/jpg/offset/0` },
  );
  if (!frame.info) return reasonOf(frame, '视频封面识别失败');
  const video = { ...toMediaEntry(file), type: 'video', data: { ...file, ...facts } } as const;
  return { video, cover: frame.info };
}

const reasonOf = ({ unanswered, message = '' }: Reply, failure: string) => (unanswered ? message : failure);
