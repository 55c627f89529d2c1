/*
 * Plays both sides of an upload: the tenant's server, which announces a file and signs its form,
 * and the storage service, which takes that form. Announcing adds an upload together with the
 * fields to expect; store finds it again by the posted fields, fills its record and attaches the
 * file; afterwards the app asks for the record by id. Forms for MinIO skip the announcement.
 * Through the controls, tests can delay, hold, replace or break off what the storage service
 * answers.
 */
import { randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono } from 'hono';
import { getMimeType } from 'hono/utils/mime';
import type { Controls } from '@/dev-server/controls';
import { pictureSize } from '@/dev-server/picture-size';
import { Refusal } from '@/dev-server/protocol';
import type { Endpoints } from '@/dev-server/session';
import type { Uploads } from '@/dev-server/uploads';
import type { CosUpload, OssUpload, PagestaticRecord, QiniuUpload, UploadData } from '@/records/stored-file';

/**
 * The signatures are random, not computed from the form: they only have to be unlike any other, so
 * that a posted form leads back to its upload.
 */
const sign = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, randomUUID()])) as Record<Name, string>;

function checkProvider(provider: unknown, ...known: string[]) {
  if (!known.includes(String(provider))) throw new Refusal(`不支持的存储服务: ${String(provider)}`);
}

/** What the tenant's server does before and after an upload to a storage service. */
export const uploadEndpoints: Endpoints = {
  'oss/create_upload_config': ({ provider, filename }, { uploads, origin }) => {
    checkProvider(provider, 'cos', 'cos_public');
    const post_form = sign('policy', 'q-signature');
    const fields = { service: 'cos', success_action_status: '200', ...post_form };
    const { id, key } = uploads.add(filename, fields).record;
    const config = { url: `${origin}/upload/cos`, key, post_form };
    return { object: { config, pagestatic: { id } } satisfies CosUpload };
  },

  'aliyun_oss/create_upload_config': ({ provider, filename }, { uploads, origin }) => {
    checkProvider(provider, 'aliyun_oss');
    const signed = sign('OSSAccessKeyId', 'policy', 'signature', 'callback');
    const { key } = uploads.add(filename, { service: 'aliyun_oss', ...signed }).record;
    const config = { url: `${origin}/upload/aliyun_oss`, key, ...signed };
    return { object: { config } satisfies OssUpload };
  },

  'pagestatic_admin/create_with_token': ({ filename }, { uploads }) => {
    const { token } = sign('token');
    const { id, key } = uploads.add(filename, { service: 'qiniu', token }).record;
    return { object: { id, key, _token: token } satisfies QiniuUpload };
  },

  'oss/after_upload': ({ pagestatic_id }, { uploads }) => ({ object: uploads.stored(pagestatic_id) }),

  'pagestatic_admin/update_after_upload': ({ id, key, data }, { uploads }) => {
    const record = uploads.stored(id);
    // The key must fit the id, so that the data of one file cannot end up in the record of
    // another.
    if (key !== record.key) throw new Refusal('文件不存在');
    // Replaces the whole of data, including what store has put there.
    record.data = data as UploadData;
    return { object: record };
  },
};

/** What each service answers when it has the file. */
const replies = new Map<string, (record: PagestaticRecord) => object>([
  ['qiniu', ({ data }) => data],
  ['cos', () => ({})],
  ['aliyun_oss', (object) => ({ status: 'success', object })],
  ['minio', (object) => ({ status: 'success', object })],
]);

/** Reads the fields of a form over the time that a test asks for, so that the sender of a large file sees it advance. */
async function readForm({ headers, body }: Request, duration = 0) {
  const slowly = new TransformStream<Uint8Array, Uint8Array>({
    async transform(chunk, rest) {
      // Each chunk waits for its share of the time: with 2000 ms and a length of 1000000 bytes, a
      // chunk of 50000 waits 100 ms.
      await wait((duration * chunk.length) / Number(headers.get('Content-Length')));
      rest.enqueue(chunk);
    },
  });
  // The headers go along because formData needs the boundary in Content-Type to part the fields.
  const form: unknown = await new Response(body?.pipeThrough(slowly), { headers }).formData();
  return Object.fromEntries(form as Iterable<[string, FormDataEntryValue]>);
}

type Form = Awaited<ReturnType<typeof readForm>>;

/** Keeps the file of a form, or gives nothing when it is not the form that was signed. */
async function store(service: string, form: Form, uploads: Uploads, origin: string) {
  const { file, ...fields } = form;
  // The services ignore what follows the file.
  if (!(file instanceof File) || Object.keys(form).at(-1) !== 'file') return undefined;
  // MinIO stands behind the tenant's server, which announces nothing to itself.
  const isMinio = service === 'minio' && ['minio', 'minio_public'].includes(fields.provider as string);
  // A MinIO form has nothing to be matched with, so its upload is added on the spot. For the
  // others, fields that match no announced upload end in the 403 below.
  const upload = isMinio ? uploads.add(file.name) : uploads.announcedWith({ service, ...fields });
  if (!upload) return undefined;
  const { record } = upload;
  const { id, key } = record;
  // What data already holds is kept unless named here. The type is the first half of the MIME
  // type, so a key ending in ".png" gives "image", and an unknown ending gives undefined.
  record.data = {
    ...record.data,
    id,
    url: `${origin}/files/${key}`,
    size: file.size,
    fsize: file.size,
    type: getMimeType(key)?.split('/')[0],
    imageInfo: pictureSize(Buffer.from(await file.arrayBuffer())),
  };
  upload.file = file;
  return record;
}

/** The storage services themselves. */
export const storageRoutes = (controls: Controls, uploads: () => Uploads) =>
  new Hono<{ Bindings: HttpBindings }>().on(
    'POST',
    ['/upload/:service', '/sarn/:service{minio}/upload'],
    async (c) => {
      // "/upload/cos" is noted as "upload/cos" and "/sarn/minio/upload" as "minio/upload", which
      // is what a test names in `of`. The kwargs start empty because the delay must be known
      // before the form is read; they are filled in the same object afterwards.
      const call = { path: c.req.path.replace(/^\/(sarn\/)?/, ''), kwargs: {}, has_token: false };
      const forced = controls.receive(call);
      const form = await readForm(c.req.raw, forced.delay);
      // Held after reading but before storing, so the file is not yet kept while a test holds the
      // reply.
      await controls.release(forced);
      Object.assign(call.kwargs, form);
      if (forced.drop) {
        c.env.outgoing.destroy();
        // The connection is already gone, so the Node adapter must be told not to write a
        // response.
        return RESPONSE_ALREADY_SENT;
      }
      // An empty text counts as a reply too, hence the comparison with undefined. Nothing is
      // stored in this case.
      if (forced.text !== undefined || forced.http_status) {
        return c.text(forced.text ?? '', forced.http_status);
      }
      const service = c.req.param('service');
      const record = await store(service, form, uploads(), new URL(c.req.url).origin);
      if (!record) return c.json({ error: 'This is not the form that was signed.' }, 403);
      // The forced fields come last, so they win over the service's own. A service added to the
      // handlers above needs an entry in replies as well, or this call fails.
      return c.json({ ...replies.get(service)!(record), ...forced.reply });
    },
  );
