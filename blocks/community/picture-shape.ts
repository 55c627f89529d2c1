import type { MediaEntry } from '@/records/media';

export const DEFAULT_SHAPE = 4 / 3;

/** A picture's height, as a share of its width. So what stands below has its place before the picture has come. */
export function shapeOf({ data }: MediaEntry): number {
  const size = data?.imageInfo;
  return size?.width ? size.height / size.width : DEFAULT_SHAPE;
}

/** The same for a frame in which several are leafed through: as high as the tallest, within limits. */
export const frameShape = (pictures: MediaEntry[]) =>
  pictures.length ? Math.min(2, Math.max(0.5, ...pictures.map(shapeOf))) : DEFAULT_SHAPE;
