/*
 * Checks the download page with the transfer, the album and the share sheet replaced by mocks, so
 * no file is really fetched. The mocked transfer takes the place of the network: it reports
 * progress through the callback it is given, then ends or fails when the test says so. What is
 * asserted is how often the transfer ran, where the file went and what the user was told.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { downloadDocument, saveDocumentToAlbum, shareDocument } from '@/platform/documents';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';

jest.mock('@/platform/documents');
jest.mock('@/platform/permissions', () => jest.requireActual('@/platform/permissions.web'));
const transfer = jest.mocked(downloadDocument);

const page = (name: string) => `mergeterdownload?uuid=${sampleUuid('mergeterms', name)}`;

test('a picture is fetched once however often tapped, tells how far it has come, and is then in the album', async () => {
  // Does nothing until the mocked transfer runs and puts its own resolve here; that keeps the
  // download open while progress is checked.
  let finish = () => {};
  transfer.mockImplementationOnce(async (name, _url, onProgress) => {
    // A total of -1 means the size is unknown and must give no percentage; the next report, 5 of
    // 8, is 62.5 and is shown as 63%.
    onProgress!({ totalBytesWritten: 5, totalBytesExpectedToWrite: -1 });
    onProgress!({ totalBytesWritten: 5, totalBytesExpectedToWrite: 8 });
    await new Promise<void>((resolve) => {
      finish = resolve;
    });
    return name;
  });
  await openPage(page('知识地图'));
  await see('知识地图');
  // Pressed directly and without waiting, so the second press falls into the running download.
  for (let taps = 0; taps < 2; taps += 1) fireEvent.press(screen.getByText('下载'));
  await see('下载进度:63%');
  expect(saveDocumentToAlbum).not.toHaveBeenCalled();
  finish();
  await see('下载完成');
  const [[name, url]] = transfer.mock.calls as [[string, string]];
  expect(transfer).toHaveBeenCalledTimes(1);
  expect(url).toBe(`${process.env.EXPO_PUBLIC_ROOT_URL}/files/sample/terms/map.png`);
  expect(name).toMatch(/^[\da-z]+_map\.png$/);
  expect(jest.mocked(saveDocumentToAlbum).mock.calls).toEqual([[name]]);
});

test('an archive is handed to the app of choice; what does not come is told, and nothing is saved', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await openPage('mergeterdownload?type=archive');
  await tap('下载');
  await see('下载完成');
  expect(jest.mocked(shareDocument).mock.calls).toEqual([[expect.stringMatching(/^[\da-z]+_表格\.zip$/)]]);
  // The old message has to be gone first, or the later check that none appears would find this
  // one.
  await gone('下载完成');

  transfer.mockRejectedValueOnce(new Error('HTTP 404'));
  goTo(page('旧版手册'));
  await tap('下载');
  await see('操作错误！');
  expect(screen.queryByText('下载完成')).toBeNull();
  // Still the one call from the archive, so the failed file was not handed on.
  expect(shareDocument).toHaveBeenCalledTimes(1);
});

test('who goes on to another page hears of a download only when it has ended', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  let breakOff = () => {};
  transfer.mockImplementationOnce((_name, _url, onProgress) => {
    onProgress!({ totalBytesWritten: 1, totalBytesExpectedToWrite: 4 });
    return new Promise((_resolve, reject) => {
      breakOff = () => {
        // This report comes after the page was left, so its 50% must not appear, while the failure
        // that follows must.
        onProgress!({ totalBytesWritten: 2, totalBytesExpectedToWrite: 4 });
        reject(new Error('offline'));
      };
    });
  });
  await openPage(page('知识地图'));
  await tap('下载');
  await see('下载进度:25%');
  goTo('about');
  await gone('下载进度:25%');
  breakOff();
  await see('操作错误！');
  expect(screen.queryByText('下载进度:50%')).toBeNull();
});
