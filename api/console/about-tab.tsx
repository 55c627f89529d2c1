/*
 * Renders the console's page of facts about the app: one line for the mode, then one for each
 * entry that readAll gathers. The entries are a snapshot, while the mode is read again at each
 * render.
 */
import { useState } from 'react';

import { formatUnknown } from '@/api/console/display-text';
import { Line, Lines } from '@/api/console/parts';
import { getScreenInfo } from '@/api/filters';
import { appConfigBase, asyncGetRootUrl, getReleaseInfo } from '@/config/base';
import { getSystemInfoSync } from '@/platform/device-info';

const MIXED_MODE =
  '当前 App 属于 Tolvane 和旧版页面混合模式，可以删除旧版页面或者在项目设置中开启只保留 Tolvane 页面';

function readAll() {
  const { tolvaneOnly, rootUrl, baseUrl, tabbarEnable, tabbar, nimbraState } = appConfigBase;
  // The keys serve as labels, and their order is the order of the lines. Records go through
  // formatUnknown, which hides secrets in them.
  return {
    根链接: asyncGetRootUrl(),
    版本信息: formatUnknown(getReleaseInfo()),
    屏幕信息: formatUnknown(getScreenInfo()),
    系统信息: formatUnknown(getSystemInfoSync()),
    基础配置: formatUnknown({ tolvaneOnly, rootUrl, baseUrl, tabbarEnable, tabbar, nimbraState }),
  };
}

export function BriscoAbout() {
  // React calls readAll only for the first render; opening the tab afresh after a remount reads
  // the values again.
  const [rows] = useState(readAll);
  const { tolvaneOnly } = appConfigBase;
  return (
    <Lines>
      <Line
        label="模式: "
        text={tolvaneOnly ? 'Tolvane 高性能模式' : MIXED_MODE}
        color={tolvaneOnly ? undefined : 'red'}
      />
      {Object.entries(rows).map(([name, text]) => (
        <Line key={name} label={`${name}: `} text={text} />
      ))}
    </Lines>
  );
}
