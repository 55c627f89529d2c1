import { fireEvent, render, screen } from '@testing-library/react-native';

import { qiniu } from '@/api/filters';
import { AlertHost } from '@/api/overlays/alert-host';
import { appConfigBase } from '@/config/base';
import type { ForcedReply } from '@/dev-server/controls';
import { setGlobalUploadFile, uploadFile } from '@/network/upload';
import { freshStart, nextReply, requestsFor } from '@/testing/stand-in';

jest.mock('@/network/analytics');

/** The head of a PNG file of 40 × 30 pixels, and enough behind it to be sent in several pieces. */
const picture = Buffer.concat([
  Buffer.from('89504e470d0a1a0a0000000d49484452000000280000001e', 'hex'),
  Buffer.alloc(240_000),
]);
const file = {
  uri: `data:image/png;base64,${picture.toString('base64')}`,
  type: 'application/octet-stream',
  name: '头像.png',
};

const log = jest.spyOn(console, 'log').mockImplementation();
jest.spyOn(console, 'error').mockImplementation();

beforeEach(async () => {
  log.mockClear();
  await freshStart();
  render(<AlertHost />);
});
// The hook is a module variable: one left installed would answer the uploads of the next test.
afterEach(() => setGlobalUploadFile());

async function closeAlert(text: string) {
  await screen.findByText(text);
  fireEvent.press(screen.getByText('确定'));
}

describe.each([
  ['aliyun_oss', 'upload/aliyun_oss'],
  ['cos', 'upload/cos'],
  ['minio', 'minio/upload'],
  ['qiniu', 'upload/qiniu'],
])('%s', (provider, service) => {
  test('stores a picture that can then be shown', async () => {
    const percents: number[] = [];
    const record = await uploadFile(file, provider, null, (percent) => percents.push(percent));
    // The size is the one in the PNG head, 0x28 by 0x1e, although the file calls itself
    // `application/octet-stream`.
    expect(record?.data).toMatchObject({
      key: record?.key,
      name: file.name,
      imageInfo: { width: 40, height: 30 },
    });
    const shown = await fetch(qiniu(record!.key));
    expect(picture.equals(Buffer.from(await shown.arrayBuffer()))).toBe(true);
    // Pieces of 65,536 bytes out of some 240,000 give 27.3, 54.6 and 81.9 percent, which
    // `postForm` rounds down; the last piece makes it 100.
    expect(percents).toEqual([27, 54, 81, 100]);

    const [form] = await requestsFor(service);
    // Picks the form's values that are shaped like a UUID; none of them may turn up in the log.
    const signed = Object.values(form!).filter((value) => /^[\da-f-]{36}$/.test(String(value)));
    for (const secret of signed) expect(JSON.stringify(log.mock.calls)).not.toContain(secret);
  });

  test('tells the user of a refusal', async () => {
    await nextReply({ of: service, http_status: 500 });
    expect(await uploadFile(file, provider)).toBeUndefined();
    await closeAlert('文件上传失败！(500)');
  });

  test('rejects when the connection is lost', async () => {
    await nextReply({ of: service, drop: true });
    // This error is no `UploadFailure`, so `uploadFile` passes it on to the caller and shows no
    // alert.
    await expect(uploadFile(file, provider)).rejects.toThrow(/^网络错误: http.+upload/);
    expect(screen.queryByText('确定')).toBeNull();
  });
});

// Unlike a connection lost to the storage service, one lost to the API ends in a message. An
// `object` without a `config` counts as a failure too, and a message in the reply goes before the
// built-in text.
test.each<[string, ForcedReply, string]>([
  ['cos', { of: 'oss/create_upload_config', reply: { status: 'error' } }, '文件上传配置获取失败！'],
  ['cos', { of: 'oss/create_upload_config', reply: { object: {} } }, '文件上传配置获取失败！'],
  ['cos', { of: 'oss/create_upload_config', drop: true }, '网络异常，请稍后重试'],
  ['cos', { of: 'oss/after_upload', reply: { status: 'error' } }, '文件元数据更新失败！'],
  ['minio', { of: 'minio/upload', reply: { status: 'error', message: '空间已满' } }, '空间已满'],
  ['qiniu', { of: 'pagestatic_admin/create_with_token', text: '<html>' }, '网络异常，请稍后重试'],
])('%s: %j ends in a message', async (provider, reply, message) => {
  await nextReply(reply);
  expect(await uploadFile(file, provider)).toBeUndefined();
  await closeAlert(message);
});

test('the tenant chooses the default service, and Qiniu stands in for none', async () => {
  await uploadFile(file, 'default');
  expect(await requestsFor('pagestatic_admin/create_with_token')).toEqual([
    { filename: file.name, bucket: 'bazaar4' },
  ]);
  const { settings } = appConfigBase.nimbraState.company;
  const choice = jest.replaceProperty(settings, 'oss_default_provider', 'cos_public');
  await uploadFile(file, 'default');
  expect(await requestsFor('upload/cos')).toHaveLength(1);
  choice.restore();
});

test('a hook takes uploads over, or leaves them to the app', async () => {
  // Null is a result like any other and ends the upload there; only false leaves the file to the
  // app.
  const hook = jest.fn().mockResolvedValueOnce(null).mockResolvedValueOnce(false);
  setGlobalUploadFile(hook);
  expect(await uploadFile(file, 'minio', 'b')).toBeNull();
  expect(await requestsFor('minio/upload')).toEqual([]);
  expect(await uploadFile(file, 'minio')).toHaveProperty('key');
  expect(hook).toHaveBeenCalledWith({ file, provider: 'minio', bucket: 'b' });

  // A web page cannot take the hook's place with what it sends.
  hook.mockResolvedValue(null);
  setGlobalUploadFile({ provider: 'minio' } as never);
  expect(await uploadFile(file, 'minio')).toBeNull();
});
