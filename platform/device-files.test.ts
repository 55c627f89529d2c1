/*
 * Runs the download, album and upload helpers on a file system that is no more than a map from a
 * file's address to the address its content came from. The tests can thus see which files exist
 * and where each was taken from, and an empty map at the end shows that nothing was left behind.
 * All tests share the map, so it is cleared before each.
 */
import { Album } from 'expo-media-library';

import { downloadDocument } from '@/platform/documents';
import { saveToAlbum } from '@/platform/photo-album';

// By this path, tests get the form of phones.
import { withFormFile } from './form-file';

jest.mock('expo-media-library', () => ({ Album: { create: jest.fn() } }));

/** Where the content of each file came from, by its address. */
const mockDisk = new Map<string, string>();
// Jest lifts this call above the imports and lets it refer to the map only because the name begins
// with "mock".
jest.mock('expo-file-system', () => ({
  Paths: { document: 'file:///documents', cache: 'file:///cache' },
  File: class MockFile {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get exists() {
      return mockDisk.has(this.uri);
    }
    get size() {
      return mockDisk.get(this.uri)!.length;
    }
    delete() {
      mockDisk.delete(this.uri);
    }
    async copy({ uri }: MockFile) {
      mockDisk.set(uri, this.uri === 'content://cloud/stream' ? '' : this.uri);
    }
    static async downloadFileAsync(url: string, file: MockFile) {
      mockDisk.set(file.uri, url);
      return file;
    }
  },
}));

beforeEach(() => mockDisk.clear());

// The lone percent sign becomes %25 and stays so, as no two hex digits follow it. In the second
// address %20 first turns into %2520 and is then turned back, so a signature is not encoded twice.
test.each([
  ['100% [青瓷] |1.pdf', '100%25%20%5B%E9%9D%92%E7%93%B7%5D%20%7C1.pdf'],
  ['a%20b.pdf?sign=%2B=', 'a%20b.pdf?sign=%2B='],
])('the file %s can be downloaded', async (key, encoded) => {
  const uri = await downloadDocument('1.pdf', `https://files.example.com/${key}`);
  expect(mockDisk.get(uri)).toBe(`https://files.example.com/${encoded}`);
});

test('a picture that was saved is in the album alone, and one that could not be saved nowhere', async () => {
  const create = jest.spyOn(Album, 'create');
  await saveToAlbum('https://files.example.com/1.png', '1.png');
  expect(create).toHaveBeenCalledWith('Download', ['file:///documents/1.png']);
  expect(mockDisk.size).toBe(0);

  create.mockRejectedValueOnce(new Error('no room'));
  await expect(saveToAlbum('https://files.example.com/1.png', '1.png')).rejects.toThrow('no room');
  expect(mockDisk.size).toBe(0);
});

test("an upload sends a copy of another app's file, which goes also when it fails, and the app's own as they are", async () => {
  const send = jest.fn(async (file: object) => {
    const { uri } = file as { uri: string };
    return mockDisk.get(uri) ?? uri;
  });
  const upload = (uri: string) => withFormFile({ uri, type: '', name: '1.pdf' }, send);
  expect(await upload('content://documents/7')).toBe('content://documents/7');
  // The answer above is the source that the map holds for the copy; `send` itself got the copy's
  // address in the cache.
  expect(send).not.toHaveBeenCalledWith(expect.objectContaining({ uri: 'content://documents/7' }));
  expect(await upload('file:///cache/1.png')).toBe('file:///cache/1.png');

  send.mockRejectedValueOnce(new Error('offline'));
  await expect(upload('content://documents/7')).rejects.toThrow('offline');
  // The single rejection is used up by now, so this error comes from the empty copy, before `send`
  // is called.
  await expect(upload('content://cloud/stream')).rejects.toThrow('no content');
  expect(mockDisk.size).toBe(0);
});
