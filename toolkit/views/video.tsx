import { useIsFocused } from '@react-navigation/native';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { playVideo } from '@/platform/play-video';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { useIsAway } from '@/toolkit/views/use-is-away';

interface Props {
  source: string;
  /** The picture that stands there until the video plays. */
  poster?: string | null;
  /** Out of sight: it stops until it is played again. */
  paused?: boolean;
  /** Plays without a tap. */
  autoPlay?: boolean;
  /** Begins anew at its end. */
  loop?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A video that waits for a tap, then plays with the system's own controls. */
export function Video({ source, poster, paused = false, autoPlay = false, loop = false, style }: Props) {
  const [wanted, setWanted] = useState(autoPlay);
  const isFocused = useIsFocused();
  if (wanted)
    return <Player source={source} poster={poster} paused={paused || !isFocused} loop={loop} style={style} />;
  return (
    <Press accessibilityLabel="播放视频" style={[styles.box, style]} onClick={() => setWanted(true)}>
      <Picture source={poster} style={StyleSheet.absoluteFill} />
      <View style={styles.button}>
        <Icon name="play" filled size={24} color="#ffffff" />
      </View>
    </Press>
  );
}

function Player({ source, poster, paused, loop = false, style }: Omit<Props, 'autoPlay'>) {
  const [hasBegun, setBegun] = useState(false);
  const player = useVideoPlayer(source, (created) => {
    created.loop = loop;
  });
  useEffect(() => playVideo(player), [player]);
  useEffect(() => {
    if (paused) player.pause();
  }, [player, paused]);
  const isAway = useIsAway();
  useEffect(() => {
    // The app counts as left also when the video fills the screen. One that plays is stopped by the system where needed.
    if (isAway && !player.playing) player.pause();
  }, [player, isAway]);
  return (
    <View style={[styles.screen, style]}>
      <VideoView
        player={player}
        nativeControls
        contentFit="contain"
        style={styles.film}
        onFirstFrameRender={() => setBegun(true)}
      />
      {poster && !hasBegun && <Picture mode="contain" source={poster} style={styles.cover} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  button: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  screen: { backgroundColor: '#000000' },
  film: { width: '100%', height: '100%' },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
