import { useState } from 'react';
import { View, type GestureResponderEvent } from 'react-native';

import { partStyles } from '@/frame/part-styles';
import { gradient } from '@/toolkit/gradient';

interface Props {
  /** From 0 to 1. The bar follows each new value, and between them the finger. */
  currentProgress: number | null | undefined;
  /** Draws a knob at the end of the fill. */
  showSlider?: boolean;
  /** Reports where a tap or a drag has ended, from 0 to 1. */
  onProgress?: (progress: number) => void;
}

/** A thin bar that fills, and that a finger can set. */
export function ProgressBar({ currentProgress, showSlider, onProgress }: Props) {
  const s = useStyles();
  const [width, setWidth] = useState(0);
  const [given, setGiven] = useState(currentProgress);
  const [progress, setProgress] = useState(currentProgress ?? 0);
  if (given !== currentProgress) {
    setGiven(currentProgress);
    setProgress(currentProgress ?? 0);
  }

  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    const touched = Math.min(1, Math.max(0, nativeEvent.locationX / width));
    setProgress(touched);
    return touched;
  };
  return (
    <View
      accessible
      role="slider"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress * 100)}
      style={s.bar}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderMove={follow}
      onResponderRelease={(event) => {
        const end = follow(event);
        onProgress?.(end);
      }}
    >
      {/* Touches are measured from the edge of what they hit: that must be the bar itself. */}
      <View style={s.drawing}>
        <View style={[s.line, s.whole]} />
        <View style={[s.line, s.glow, { width: progress * width }]} />
        {showSlider && <View style={[s.knob, { transform: [{ translateX: progress * width }] }]} />}
      </View>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  bar: { height: pm(10) },
  drawing: { flex: 1, justifyContent: 'center', pointerEvents: 'none' },
  line: { position: 'absolute', height: pm(3), borderRadius: pm(5) },
  whole: { width: '100%', backgroundColor: '#353535' },
  glow: gradient('to right', 'rgba(255, 209, 66, 0)', 'rgba(255, 209, 66, 0.8)'),
  knob: {
    position: 'absolute',
    top: pm(-1),
    left: pm(-10),
    width: pm(10),
    height: pm(10),
    borderRadius: pm(5),
    backgroundColor: '#ffffff',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.4)',
  },
}));
