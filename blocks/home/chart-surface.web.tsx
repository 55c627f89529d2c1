/*
 * Gives the chart a plain view to draw in, deaf to touches.
 */
import { View } from 'react-native';

export const ChartSurface = ({ ref }: { ref: React.Ref<object> }) => (
  <View ref={ref as React.Ref<View>} style={{ pointerEvents: 'none' }} />
);
