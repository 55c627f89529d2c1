import type { Reply } from '@/records/reply';
import { ask } from '@/web-pages/runtime/bridge';
import { pageData, type PageTemplate } from '@/web-pages/runtime/page-data';

/** The page counts as one below the server's root. */
const rootUrl = document.baseURI.replace(/\/zovur\/.*/, '');

/** Asks the server through the app, and rejects without an answer; paths are "post/<service>/<action>". */
export async function fetchPath<T>(path: string, kwargs: object = {}, params: object = {}) {
  const data = (await ask('bridge:fetch', { path, kwargs, params })) as T & Reply;
  if (data.unanswered) throw new Error(data.message);
  return { data };
}

/** Runs an operation for the page that the template belongs to; rejects when the run itself fails. */
export async function runOperation(template: PageTemplate, action: string, kwargs: object = {}) {
  const request = {
    is_admin: false,
    pagetemplate_id: template.master_pagetemplate_id,
    dataset_id: template.master_dataset_id,
    action,
    kwargs,
  };
  const params = { papp_slug: template.meta.papp_slug, action };
  const { data } = await fetchPath<{ result: unknown }>('post/ccode/run_ccode', request, params);
  if (data.status !== 'success') throw new Error(`${action}: ${data.message}`);
  return data.result;
}

/** The address of a stored file; `processing` is for the file host. */
export function fileUrl(key: string, processing = '') {
  if (/^(https?|data|blob):/.test(key)) return key;
  if (key.startsWith('oss:')) return `${rootUrl}/sarn/oss/get_public_url?uri=${encodeURIComponent(key)}`;
  return pageData.NIMBRA_STATE.qiniu_url + key + processing;
}

/** A picture no wider than a phone's screen. */
export const pictureUrl = (key: string) => fileUrl(key, '?imageView2/2/w/1080/format/webp');
