const MEGABYTE = 1024 * 1024;

/** "3KB" or "2MB" for a number of bytes. Some files were stored with a text such as "1.5 KB", which stays as it is. */
export function fileSize(size: number | string | null | undefined) {
  const bytes = size === undefined ? NaN : Number(size);
  if (typeof size === 'string' && Number.isNaN(bytes)) return size;
  if (bytes > MEGABYTE) return `${Math.round(bytes / MEGABYTE)}MB`;
  if (bytes < MEGABYTE) return `${Math.round(bytes / 1024)}KB`;
  return '暂无法识别大小';
}

const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB'];

/** The text with which new attachments are stored: "1.5 KB". */
export function sizeText(bytes: number) {
  let unit = 0;
  let amount = bytes;
  while (amount >= 1024 && unit < UNITS.length - 1) {
    amount /= 1024;
    unit++;
  }
  return `${Number(amount.toFixed(2))} ${UNITS[unit]}`;
}
