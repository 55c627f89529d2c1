import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { QINIU_UPLOAD_URL } from '@/config/build';
import { MASK, maskSecrets } from '@/network/mask';
import { Api } from '@/network/request';
import { showAlert } from '@/platform/alert';
import { fetchWithProgress } from '@/platform/file-transfer';
import { type DeviceFile, withFormFile } from '@/platform/form-file';
import type { Reply } from '@/records/reply';
import type { CosUpload, OssUpload, PagestaticRecord, QiniuUpload } from '@/records/stored-file';

type OnPercent = (percent: number) => void;
type Result = PagestaticRecord | null | undefined;

interface UploadHookRequest {
  file: DeviceFile;
  provider?: string | null;
  bucket?: string | null;
  callback?: OnPercent;
}

/** Gives the result of an upload that it takes over, and false for one that it leaves to the app. */
type UploadHook = (request: UploadHookRequest) => Promise<Result | false>;

let uploadHook: UploadHook | null | undefined;

/**
 * Installs the one hook in place of any earlier one; without an argument there is none. Web pages can call this too, but
 * send no function: what they send changes nothing.
 */
export function setGlobalUploadFile(hook?: UploadHook | null) {
  if (!hook || typeof hook === 'function') uploadHook = hook;
}

/** Ends an upload; its message is for the user. */
class UploadFailure extends Error {}

/**
 * Stores a file of the device. The provider "default" is the tenant's choice; Qiniu, which alone has buckets, takes
 * what names no other service. When a server refuses, the user has seen its reason and there is no result; a lost
 * connection to the storage service rejects.
 */
export async function uploadFile(
  file: DeviceFile,
  provider?: string | null,
  bucket?: string | null,
  callback?: OnPercent,
): Promise<Result> {
  const { oss_default_provider } = appConfigBase.nimbraState.company.settings;
  console.log('uploadFile', provider, oss_default_provider);
  const taken = uploadHook ? await uploadHook({ file, provider, bucket, callback }) : false;
  if (taken !== false) return taken;

  const chosen = provider === 'default' ? oss_default_provider : provider;
  try {
    switch (chosen) {
      case 'aliyun_oss':
        return await uploadFileToAliyunOSS(chosen, file, callback);
      case 'cos':
      case 'cos_public':
        return await uploadFileToTencentCOS(chosen, file, callback);
      case 'minio':
      case 'minio_public':
        return await uploadFileToMinio(chosen, file, callback);
      default:
        return await uploadFileToQiniu(file, bucket, callback);
    }
  } catch (error) {
    if (!(error instanceof UploadFailure)) throw error;
    showAlert(error.message);
    return undefined;
  }
}

async function uploadFileToTencentCOS(provider: string, file: DeviceFile, callback?: OnPercent) {
  const { config, pagestatic } = await createUploadConfig<CosUpload>('oss', provider, file);
  const { url, key, post_form } = config;
  await postForm(url, { ...post_form, key, success_action_status: '200' }, file, callback);
  return afterUpload('oss/after_upload', { pagestatic_id: pagestatic.id });
}

async function uploadFileToAliyunOSS(provider: string, file: DeviceFile, callback?: OnPercent) {
  const { config } = await createUploadConfig<OssUpload>('aliyun_oss', provider, file);
  const { url, key, OSSAccessKeyId, policy, signature } = config;
  const shown = { key, OSSAccessKeyId: MASK, policy: MASK, signature: MASK, callback: MASK };
  console.log('uploadFileToAliyunOSS', { url, ...shown }, file);
  console.log('FormData', shown);
  const form = { key, OSSAccessKeyId, policy, signature, callback: config.callback };
  // The service passes on what the tenant's server has told it.
  return objectOf<PagestaticRecord>(JSON.parse(await postForm(url, form, file, callback)), '文件上传失败！');
}

async function uploadFileToMinio(provider: string, file: DeviceFile, callback?: OnPercent) {
  const url = `${asyncGetRootUrl()}/sarn/minio/upload`;
  console.log('uploadFileToMinio url', url);
  const reply: unknown = JSON.parse(await postForm(url, { provider }, file, callback));
  console.log('uploadFileToMinio response', maskSecrets(reply));
  return objectOf<PagestaticRecord>(reply, '文件上传失败！');
}

const qiniuUploadUrl = (appConfigBase.gosketType === 'gosket' && appConfigBase.gosketUrl) || QINIU_UPLOAD_URL;

async function uploadFileToQiniu(file: DeviceFile, bucket?: string | null, callback?: OnPercent) {
  const { id, _token: token, key } = await createUploadToken(file, bucket);
  console.log('uploadFileToQiniu', maskSecrets({ id, token, key }), file);
  const data: unknown = JSON.parse(await postForm(qiniuUploadUrl, { token, key }, file, callback));
  return afterUpload('pagestatic_admin/update_after_upload', { id, key, data });
}

const createUploadToken = ({ name: filename }: DeviceFile, bucket?: string | null) =>
  ask<QiniuUpload>(
    'post/pagestatic_admin/create_with_token',
    { filename, bucket: bucket || 'bazaar4' },
    '文件上传失败！',
  );

async function createUploadConfig<U extends { config: object }>(
  service: string,
  provider: string,
  { name: filename }: DeviceFile,
): Promise<U> {
  const failure = '文件上传配置获取失败！';
  const upload = await ask<U>(`get/${service}/create_upload_config`, { provider, filename }, failure);
  if (!upload.config) throw new UploadFailure(failure);
  return upload;
}

const afterUpload = (path: string, kwargs: object) =>
  ask<PagestaticRecord>(`post/${path}`, kwargs, '文件元数据更新失败！');

async function ask<T>(path: string, kwargs: object, failure: string): Promise<T> {
  const { data } = await Api.fetch(path, kwargs);
  return objectOf(data, failure);
}

function objectOf<T>(data: unknown, failure: string): T {
  const reply = data as (Reply & { object?: T }) | null;
  if (reply?.object && reply.status !== 'error') return reply.object;
  console.error('uploadFile', maskSecrets(reply));
  throw new UploadFailure(reply?.message || failure);
}

/** Sends the fields in their order and the file last, as the services want it. Gives the reply's text. */
async function postForm(
  url: string,
  fields: Record<string, string>,
  file: DeviceFile,
  callback?: OnPercent,
): Promise<string> {
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, value);
  const { status, response } = await withFormFile(file, (content) => {
    body.append('file', content);
    return fetchWithProgress(url, {
      method: 'POST',
      body,
      onProgress: callback && (({ loaded, total }) => total && callback(Math.floor((loaded / total) * 100))),
    });
  });
  if (status === 200) return response;
  console.log('response', url, status);
  throw new UploadFailure(`文件上传失败！(${status})`);
}
