/*
 * Shows a product's media in a swiper, pictures and videos alike, or an icon when there are none.
 * The swiper reports each turn, and the index kept from it decides which video may play.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { MediaEntry } from '@/records/media';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Swiper } from '@/toolkit/views/swiper';
import { Video } from '@/toolkit/views/video';

interface Props {
  media: MediaEntry[];
  /**
   * Called for each picture while drawing, not on the tap: it must return the handler and do
   * nothing else.
   */
  onClick: (entry: MediaEntry) => Handler;
}

/** The pictures and videos of a product in a square, to leaf through. */
export function ProductGallery({ media, onClick }: Props) {
  const { pm } = usePage();
  const s = useStyles();
  // A video is paused unless its index equals this one, so turning the page stops it. Starting at
  // 0 lets a video in first place play at once.
  const [current, setCurrent] = useState(0);
  // Has to stay below the hooks, which must run in the same order on each draw, with or without
  // media.
  if (!media.length)
    return (
      <View style={[s.square, s.empty]}>
        <Icon name="picture" size={pm(40)} color="#d8d8d8" />
      </View>
    );
  return (
    <Swiper
      data={media}
      showPagination
      paginationColor="rgba(0, 0, 0, 0.3)"
      activePaginationColor="#000000"
      style={s.square}
      onChange={({ detail }) => setCurrent(detail.current)}
      renderItem={(entry, index) => (
        <View key={entry.value}>
          {entry.type === 'image' ? (
            <Picture source={qiniu(entry.value, 'e,640,640')} style={s.square} onClick={onClick(entry)} />
          ) : (
            <Video
              source={qiniu(entry.value)}
              poster={qiniu(entry.poster)}
              paused={index !== current}
              style={s.square}
            />
          )}
        </View>
      )}
    />
  );
}

const useStyles = partStyles((pm) => ({
  square: { width: pm(320), height: pm(320) },
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#f0f0f0' },
}));
