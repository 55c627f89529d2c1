/*
 * Pins both size formatters at their rounding and unit borders: `fileSize` rounds to whole units,
 * so 511 bytes give 0KB and 512 give 1KB, while `sizeText` keeps up to two decimals, as in 1.5 KB.
 */
import { fileSize, sizeText } from './file-size';

test.each([
  [0, '0KB'],
  [511, '0KB'],
  [512, '1KB'],
  [1_048_575, '1024KB'],
  [1_048_576, '暂无法识别大小'],
  [1_048_577, '1MB'],
  [1_572_864, '2MB'],
  ['2048', '2KB'],
  [null, '0KB'],
  [undefined, '暂无法识别大小'],
  ['1.5 KB', '1.5 KB'],
])('a file stored with the size %j shows "%s"', (size, text) => {
  expect(fileSize(size)).toBe(text);
});

test.each([
  [0, '0 Bytes'],
  [1023, '1023 Bytes'],
  [1536, '1.5 KB'],
  [1_048_575, '1024 KB'],
  [104_857_600, '100 MB'],
  [123_456_789, '117.74 MB'],
  [1024 ** 5 * 2, '2048 TB'],
])('a new attachment of %d bytes is stored with "%s"', (bytes, text) => {
  expect(sizeText(bytes)).toBe(text);
});
