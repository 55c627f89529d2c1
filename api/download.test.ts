/*
 * Checks that a download is shared while it runs and remembered afterwards, and that a refused one
 * is not remembered. A spy on fetch counts the transfers, and the count is cleared before each
 * test.
 */
import { Blob } from 'node:buffer';
import { URL } from 'node:url';

import { downloadFile } from '@/api/download';
import { FILE_BASE_URL } from '@/config/build';

jest.mock('@/platform/documents', () => jest.requireActual('@/platform/documents.web'));

// Those of the phone need its native side.
Object.assign(globalThis, { Blob, URL });
const transfers = jest.spyOn(globalThis, 'fetch');
beforeEach(() => transfers.mockClear());

test('a file is fetched once, whoever asks and by whichever address', async () => {
  const progressCallback = jest.fn();
  const [first, second] = await Promise.all([
    downloadFile({ url: 'report.pdf' }),
    downloadFile({ url: `${FILE_BASE_URL}report.pdf`, progressCallback }),
  ]);
  expect(first).toEqual({ errMsg: 'downloadFile:ok', statusCode: 200, tempFilePath: expect.any(String) });
  expect(second).toEqual(first);
  // The first two calls overlap and share one transfer. This one comes after it has ended, so it
  // must be answered from the stored file for the count to stay at one.
  expect(await downloadFile({ url: 'report.pdf' })).toEqual(first);
  expect(transfers).toHaveBeenCalledTimes(1);
  expect(progressCallback).toHaveBeenCalledWith(expect.objectContaining({ progress: expect.any(Number) }));
});

test('what the server refuses is no file', async () => {
  const refused = { errMsg: 'downloadFile:fail', statusCode: 500, message: expect.stringContaining('404') };
  expect(await downloadFile({ url: 'missing.doc?token=1' })).toEqual(refused);
  // A failure writes no marker, so asking again fetches again, which makes two transfers.
  expect(await downloadFile({ url: 'missing.doc?token=1' })).toEqual(refused);
  expect(transfers).toHaveBeenCalledTimes(2);
});
