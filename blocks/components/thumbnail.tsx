/*
 * Shows stored images as small pressable pictures and opens a full preview from a list of them.
 * The thumbnail asks qiniu for 'e,100,100', while the preview leaves that argument out.
 */
import { qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';

interface Props {
  /** Stored file key or address. */
  image: string;
  accessibilityLabel?: string;
  onClick?: Handler;
  onLongPress?: Handler;
}

export function Thumbnail({ image, ...press }: Props) {
  const s = useStyles();
  return (
    <Press {...press}>
      <Picture source={qiniu(image, 'e,100,100')} style={s.picture} />
    </Press>
  );
}

/** A tap on one of the pictures shows them all in full. */
export function PreviewThumbnails({ images }: { images: readonly string[] }) {
  const { p } = usePage();
  // Built once for the list, so that `current` is the matching entry of `urls`.
  const urls = images.map((image) => qiniu(image));
  // The index in the key keeps an image that occurs twice apart.
  return images.map((image, index) => (
    <Thumbnail
      key={`${index}:${image}`}
      image={image}
      accessibilityLabel="查看图片"
      onClick={() => p.previewImage({ urls, current: urls[index] })}
    />
  ));
}

const useStyles = partStyles((pm) => ({
  picture: { width: pm(18), height: pm(18), borderWidth: 1, borderColor: '#eee' },
}));
