/*
 * Draws the control bar of a video and turns touches on it into callbacks. Times come in as
 * milliseconds while the slider works with a part from 0 to 1, and `Controls` converts in both
 * directions. A drag runs from `touchedPart` through the slider's limits to `onPositionChange`.
 * The thumb moves only when the caller passes the new position back, because the slider keeps
 * nothing but its measured width.
 */
import type { LucideIcon } from 'lucide-react-native';
import speed from 'lucide-react-native/icons/gauge';
import leaveFullscreen from 'lucide-react-native/icons/minimize';
import pause from 'lucide-react-native/icons/pause';
import play from 'lucide-react-native/icons/play';
import sound from 'lucide-react-native/icons/volume-2';
import muted from 'lucide-react-native/icons/volume-x';
import { useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';

import { touchedPart } from '@/api/overlays/touched-part';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** Milliseconds, as all times here. */
  videoPosition: number;
  totalDuration: number;
  isPlaying: boolean;
  isMuted: boolean;
  onPressPlayPause: () => void;
  onPressMute: () => void;
  onPressRate: () => void;
  /**
   * Called at the first touch and at each move of a drag, not just at its end.
   */
  onPositionChange: (position: number) => void;
  onPressFullscreen: () => void;
}

export function Controls(props: Props) {
  const { videoPosition, totalDuration, isPlaying, isMuted, onPositionChange } = props;
  // With a duration of 0 this is NaN or Infinity. Both fail the range check below, so the slider
  // then stands at 0.
  const part = videoPosition / totalDuration;
  return (
    <View style={styles.bar}>
      <Button
        icon={isPlaying ? pause : play}
        label={isPlaying ? '暂停' : '播放'}
        onClick={props.onPressPlayPause}
      />
      <Txt style={styles.time}>{clock(videoPosition)}</Txt>
      <Slider
        value={part >= 0 && part <= 1 ? part : 0}
        onChange={(value) => onPositionChange(value * totalDuration)}
      />
      <Txt style={[styles.time, styles.total]}>{clock(totalDuration)}</Txt>
      <Button icon={isMuted ? muted : sound} label="静音" onClick={props.onPressMute} />
      <Button icon={speed} label="倍速" onClick={props.onPressRate} />
      <Button icon={leaveFullscreen} label="退出全屏" onClick={props.onPressFullscreen} />
    </View>
  );
}

/**
 * Rounds down, so 59,999 ms reads 00:59. Minutes run on past an hour: 3,725,000 ms is 3725 s and
 * reads 62:05.
 */
function clock(milliseconds: number) {
  const seconds = Math.floor(milliseconds / 1000);
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

interface IconButtonProps {
  icon: LucideIcon;
  size: number;
  label: string;
  style: StyleProp<ViewStyle>;
  onClick: () => void;
}

/**
 * The icon is renamed because JSX takes a lower-case tag for a built-in element. The label is the
 * button's only text, and a screen reader depends on it.
 */
export const IconButton = ({ icon: Drawing, size, label, style, onClick }: IconButtonProps) => (
  <Press accessibilityLabel={label} style={style} onClick={onClick}>
    <Drawing size={size} color="#fff" strokeWidth={1.75} />
  </Press>
);

const Button = (props: Pick<IconButtonProps, 'icon' | 'label' | 'onClick'>) => (
  <IconButton size={22} style={styles.button} {...props} />
);

/** Takes and reports a part of the whole, from 0 to 1. */
function Slider({ value, onChange }: { value: number; onChange: (value: number) => void }) {
  // Known only after the first layout. The web variant of `touchedPart` measures the view itself
  // and ignores this width.
  const [width, setWidth] = useState(0);
  const follow = (event: GestureResponderEvent) => {
    // A drag may leave the slider. With a width of 200, a touch at 50 gives 0.25, while one at 230
    // gives 1.15 and is cut to 1.
    const touched = Math.min(1, Math.max(0, touchedPart(event, width)));
    console.log('onPositionChange', touched);
    onChange(touched);
  };
  // Refusing termination keeps a parent from taking over a drag halfway. Grant and move share one
  // handler, so a plain tap jumps to its place too. The two lines split the room beside the thumb
  // by flex: at 0.25 the passed one gets a quarter of it.
  return (
    <View
      accessible
      role="slider"
      aria-label="播放进度"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(value * 100)}
      style={styles.slider}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
    >
      {/* Touches are measured from the edge of what they hit: that must be the slider itself. */}
      <View style={styles.track}>
        <View style={[styles.passed, { flex: value }]} />
        <View style={styles.thumb} />
        <View style={[styles.rest, { flex: 1 - value }]} />
      </View>
    </View>
  );
}

/**
 * The slider is as high as the bar, so a finger need not hit the thin line.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 5,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  button: { height: 56, justifyContent: 'center', marginHorizontal: 7 },
  time: { minWidth: 53, color: '#fff', fontSize: 17, textAlign: 'right' },
  total: { marginRight: 7 },
  slider: { flex: 1, height: 56, justifyContent: 'center', marginLeft: 12 },
  track: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  passed: { height: 3, borderRadius: 2, backgroundColor: '#FFF' },
  thumb: { width: 14, height: 14, borderRadius: 7, backgroundColor: '#FFF' },
  rest: { height: 3, borderRadius: 2, backgroundColor: '#CCC' },
});
