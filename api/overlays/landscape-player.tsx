/*
 * Plays one requested video turned by 90 degrees over an upright window. The player is created
 * even while the request is not visible: it then runs muted and is kept in step with the position
 * the request gives, so that becoming visible needs no fresh start. usePlayback owns the player
 * and reports its times, Turned handles showing and hiding, and LandscapePlayer joins them to the
 * controls. The player counts in seconds, everything else here in milliseconds.
 */
import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import replay from 'lucide-react-native/icons/rotate-ccw';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Controls, IconButton } from '@/api/overlays/video-controls';
import { USE_VIDEOPLAYERSIBLING_EVENT_CLOSE, type VideoRequest } from '@/api/overlays/video-player';
import { playVideo } from '@/platform/play-video';
import { useTapPause } from '@/platform/tap-pause';
import { globalEvents } from '@/toolkit/events';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';
import { useBackKey } from '@/toolkit/views/use-back-key';

interface Props {
  request: VideoRequest;
  onHide: () => void;
}

/** The video that was asked for, with its controls. */
export default function LandscapePlayer({ request, onHide }: Props) {
  const { src, visible } = request;
  const [isMuted, setMuted] = useState(false);
  const [rate, setRate] = useState(1);
  const [hasBar, setBar] = useState(true);
  // While the rates are open, a tap on the video closes them; otherwise it shows or hides the
  // control bar.
  const [hasRates, setRates] = useState(false);
  const { player, isPlaying, videoPosition, totalDuration, seek } = usePlayback(request, isMuted, rate);

  // The last half second counts as the end, since the times are sampled: 59600 of 60000 leaves 400
  // and is the end. A total of 0 means the length is not known yet.
  const isAtEnd = totalDuration > 0 && totalDuration - videoPosition < 500;
  const play = () => {
    // At the end there is nothing left to play, so the video is rewound first.
    if (isAtEnd) seek(0);
    playVideo(player);
  };
  const leave = () => {
    // The position is read from the player before hiding, because videoPosition can lag behind by
    // up to one sampling interval.
    const left = { src, currentPosition: player.currentTime * 1000, warm: true, visible: false };
    onHide();
    // Without a known duration there is no useful position to report, so the video just hides.
    if (player.duration > 0) globalEvents.emit(USE_VIDEOPLAYERSIBLING_EVENT_CLOSE, left);
  };
  // The hook is called either way, as hooks must be; while hidden it gets no handler.
  useBackKey(visible ? leave : undefined);
  useTapPause(visible);

  return (
    <Turned visible={visible}>
      <VideoView
        player={player}
        nativeControls={false}
        contentFit="contain"
        // The other kind of surface does not turn.
        surfaceType="textureView"
        style={styles.video}
      />
      <Pressable
        aria-label="视频"
        style={StyleSheet.absoluteFill}
        onPress={() => (hasRates ? setRates(false) : setBar(!hasBar))}
      />
      {isAtEnd && !isPlaying && (
        <IconButton icon={replay} size={32} label="重播" style={styles.replay} onClick={play} />
      )}
      {hasRates && (
        <Rates
          rate={rate}
          onChoose={(chosen) => {
            setRate(chosen);
            // The new rate applies at once, but the list stays for half a second so that the
            // yellow mark is seen to move.
            setTimeout(() => setRates(false), 500);
          }}
        />
      )}
      {hasBar && (
        <Controls
          videoPosition={videoPosition}
          totalDuration={totalDuration}
          isPlaying={isPlaying}
          isMuted={isMuted}
          onPressPlayPause={isPlaying ? () => player.pause() : play}
          onPressMute={() => setMuted(!isMuted)}
          onPressRate={() => setRates(!hasRates)}
          onPositionChange={seek}
          onPressFullscreen={leave}
        />
      )}
    </Turned>
  );
}

/** Plays from the first moment on: out of sight without sound, and in step with whoever asked for the video. */
function usePlayback(request: VideoRequest, isMuted: boolean, rate: number) {
  const { src, visible, currentPosition, timestamp } = request;
  const player = useVideoPlayer(qiniu(src));
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: player.playing });
  const [times, setTimes] = useState({ videoPosition: 0, totalDuration: 0 });

  // Placed before the effect that starts playing, so a hidden video is muted by the time it
  // starts. Hiding mutes without touching isMuted, and the user's own choice holds again when the
  // video returns.
  useEffect(() => {
    player.muted = isMuted || !visible;
    player.playbackRate = rate;
  }, [player, isMuted, visible, rate]);

  useEffect(() => playVideo(player), [player]);

  useEffect(() => {
    // Once visible, the video runs on by itself and is no longer moved to the requested position.
    // A position of 0 is skipped too.
    if (visible || !currentPosition || !timestamp) return;
    try {
      // Adds the time that has passed since the position was taken. A position of 12000 noted 800
      // ms ago gives 12800, so the player goes to 12.8 seconds.
      player.currentTime = (currentPosition + Date.now() - timestamp) / 1000;
      playVideo(player);
    } catch (error) {
      console.log('playFromPositionAsync error', error);
    }
  }, [player, visible, currentPosition, timestamp]);

  useEffect(() => {
    const report = () => {
      // Written as a negated comparison so that NaN is caught along with 0; the previous times
      // then stay.
      if (!(player.duration > 0)) return;
      setTimes({ videoPosition: player.currentTime * 1000, totalDuration: player.duration * 1000 });
    };
    // Hidden, the times are not on show, so a slower beat is enough.
    const timer = setInterval(report, visible ? 500 : 2000);
    return () => clearInterval(timer);
  }, [player, visible]);

  const seek = (videoPosition: number) => {
    player.currentTime = videoPosition / 1000;
    // Shows the new position at once instead of at the next report. It also takes isAtEnd back
    // when a finished video is rewound.
    setTimes({ ...times, videoPosition });
  };
  return { player, isPlaying, ...times, seek };
}

/** Lays its children across the upright window. While they are not visible, they live on unseen and untouched. */
function Turned({ visible, children }: { visible: boolean; children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const [shown] = useState(() => new Animated.Value(0));
  // One value drives both fading and turning. Hiding takes 200 ms against 500 for showing, and the
  // children stay mounted throughout, which keeps the player alive.
  useEffect(() => {
    Animated.timing(shown, {
      toValue: visible ? 1 : 0,
      duration: visible ? 500 : 200,
      useNativeDriver: false,
    }).start();
  }, [shown, visible]);

  const rotate = shown.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '90deg'] });
  // Width and height are swapped for the inner view: in a window of 400 by 800 it measures 800 by
  // 400, and after the quarter turn about the shared centre it covers the window exactly.
  return (
    <Animated.View
      aria-modal={visible}
      aria-hidden={!visible}
      style={[styles.layer, { opacity: shown, pointerEvents: visible ? 'auto' : 'none' }]}
    >
      <Animated.View style={{ width: height, height: width, transform: [{ rotate }] }}>
        {children}
      </Animated.View>
    </Animated.View>
  );
}

function Rates({ rate, onChoose }: { rate: number; onChoose: (rate: number) => void }) {
  return (
    <View style={styles.rates}>
      {[0.5, 1, 1.5, 2].map((each) => (
        <Press key={each} style={styles.rate} onClick={() => onChoose(each)}>
          <Txt style={{ color: each === rate ? 'yellow' : '#fff', fontSize: 12 }}>{`${each} 倍速`}</Txt>
        </Press>
      ))}
    </View>
  );
}

const centered = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * The layer centres the turned view, without which the rotation would end off the window, and
 * clips what sticks out at the sides during the turn.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, ...centered, overflow: 'hidden', backgroundColor: '#000' },
  video: { width: '100%', height: '100%' },
  replay: { ...StyleSheet.absoluteFill, ...centered, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  rates: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 40,
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  rate: { paddingVertical: 12, paddingHorizontal: 24 },
});
