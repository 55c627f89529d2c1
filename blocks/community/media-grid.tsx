/*
 * Lays out the media of a post by kind and number: a video as its poster, one picture in its own
 * shape, several as squares in a grid. The first entry alone decides whether the post counts as a
 * video. Without entries nothing is drawn.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { MediaEntry } from '@/records/media';
import { Picture } from '@/toolkit/views/picture';

import { VideoTile } from './video-tile';

/** The pictures of a post, or its video. A tap shows them in full. */
export function MediaGrid({ media }: { media: readonly MediaEntry[] }) {
  const { p } = usePage();
  const s = useStyles();
  const [first] = media;
  if (!first) return null;

  if (first.type === 'video')
    return (
      <VideoTile video={first} style={s.single}>
        <Picture mode="widthFix" source={qiniu(first.poster, 'g,540,300')} style={s.cover} />
      </VideoTile>
    );

  // `current` is built by the same call as the addresses in `urls`, so it equals one of them.
  const show = (current: MediaEntry) =>
    p.previewImage({ urls: media.map(({ value }) => qiniu(value)), current: qiniu(current.value) });
  if (media.length === 1) {
    // A picture of 1200 by 900 gets the ratio 1.33 and, at a width of 180, stands 135 high.
    const size = first.data?.imageInfo;
    return (
      <Picture
        // The place of a picture whose shape is known does not change when it arrives.
        mode={size ? 'cover' : 'widthFix'}
        source={qiniu(first.value, 'g,540,300')}
        style={[s.single, size && { aspectRatio: size.width / size.height }]}
        onClick={() => show(first)}
      />
    );
  }
  // Two or four pictures stand in rows of two, other numbers in rows of three: five make three and
  // two.
  const inPairs = media.length === 2 || media.length === 4;
  return (
    <View style={[s.grid, inPairs && s.pairs]}>
      {media.map((picture, index) => (
        <Picture
          key={index}
          source={qiniu(picture.value, 'e,279,279')}
          style={inPairs ? s.half : s.third}
          onClick={() => show(picture)}
        />
      ))}
    </View>
  );
}

const square = (side: number, radius: number) => ({ width: side, height: side, borderRadius: radius });

/**
 * Two halves and a gap take 197 of 207; three thirds and two gaps take 294 of 300.
 */
const useStyles = partStyles((pm) => ({
  single: { width: pm(180), minHeight: pm(10), borderRadius: pm(5) },
  cover: { width: '100%' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(3), width: pm(300) },
  /** No room for a third one. */
  pairs: { width: pm(207) },
  half: square(pm(97), pm(3)),
  third: square(pm(96), pm(3)),
}));
