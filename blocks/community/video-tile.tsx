/*
 * Shows a picture with a play button on it and, once tapped, the video in a popup at the centre.
 * `isOpen` is the only state, and each tile has its own: the tap sets it, and the popup sets it
 * back through `setOpen`.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { MediaEntry } from '@/records/media';
import { Icon } from '@/toolkit/views/icon';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Video } from '@/toolkit/views/video';

interface Props {
  video: MediaEntry;
  /**
   * Applied after the tile's own style, so it wins where both set the same thing.
   */
  style?: StyleProp<ViewStyle>;
  /** What stands for the video: its first picture. */
  children: ReactNode;
}

/** A tap plays the video over the page, each time from its beginning. */
export function VideoTile({ video, style, children }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Press accessibilityLabel={t('播放视频')} style={[s.tile, style]} onClick={() => setOpen(true)}>
        {children}
        <View style={s.veil}>
          <View style={s.disc}>
            <Icon name="play" filled size={pm(16)} color="#ffffff" />
          </View>
        </View>
      </Press>
      <Popup position="center" value={isOpen} onValueChange={setOpen}>
        <Video autoPlay source={qiniu(video.value)} poster={qiniu(video.poster)} style={s.player} />
      </Popup>
    </>
  );
}

/**
 * `as const` keeps the words as literal types; as plain strings they would not fit the style types
 * once spread.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The veil covers the whole tile and comes after the children, so it darkens any picture.
 * `overflow` cuts both off at corners the caller rounds.
 */
const useStyles = partStyles((pm) => ({
  tile: { overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, ...centred, backgroundColor: '#00000033' },
  disc: {
    ...centred,
    width: pm(40),
    height: pm(40),
    borderRadius: pm(20),
    backgroundColor: '#ffffff7f',
  },
  player: { width: pm(320), height: pm(255) },
}));
