import SvgChart, { SVGRenderer } from '@wuba/react-native-echarts/svgChart';
import { use as register } from 'echarts';

register(SVGRenderer);

/** What the chart library draws on. It hears no touches: they belong to whatever the chart lies in. */
export const ChartSurface = ({ ref }: { ref: React.Ref<object> }) => (
  <SvgChart ref={ref} handleGesture={false} />
);
