/** The size that a PNG or JPEG file tells of itself, in pixels. */
export function pictureSize(file: Buffer): { width: number; height: number } | undefined {
  if (file.toString('latin1', 1, 4) === 'PNG') {
    return { width: file.readUInt32BE(16), height: file.readUInt32BE(20) };
  }
  if (!file.toString('latin1', 0, 2).startsWith('\xff\xd8')) return undefined;
  // Each segment tells its length; the one that begins the picture has a mark from C0 to C3.
  for (let at = 2; at + 9 < file.length; at += 2 + file.readUInt16BE(at + 2)) {
    const isFrame = (file[at + 1]! & 0xfc) === 0xc0;
    if (isFrame) return { width: file.readUInt16BE(at + 7), height: file.readUInt16BE(at + 5) };
  }
  return undefined;
}
