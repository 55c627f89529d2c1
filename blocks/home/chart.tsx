import { init, type EChartsType } from 'echarts';
import { useEffect, useRef } from 'react';

import { ChartSurface } from './chart-surface';

interface Props {
  /** A ready record of the chart library, as the server gives it. */
  options: Record<string, unknown>;
  width: number;
  height: number;
}

/** Brings a large library along: load it with `lazy`, which also wants the default export. */
export default function Chart({ options, width, height }: Props) {
  const surface = useRef<object>(null);
  const chart = useRef<EChartsType>(null);

  useEffect(() => {
    chart.current = init(surface.current as HTMLElement, null, { renderer: 'svg', width, height });
    return () => chart.current?.dispose();
  }, [width, height]);

  useEffect(() => chart.current?.setOption(options, true), [options, width, height]);

  return <ChartSurface ref={surface} />;
}
