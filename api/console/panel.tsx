/*
 * Draws a console docked to the bottom of its parent: a bar of tabs, the content of the chosen
 * tab, and a button that turns debugging off. One table supplies both the tab names and their
 * components. Only the selected component is mounted, so switching drops the state of the tab that
 * is left, and coming back starts it afresh.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BriscoAbout } from '@/api/console/about-tab';
import { BriscoLog } from '@/api/console/log-tab';
import { BriscoNetwork } from '@/api/console/network-tab';
import { BriscoStorage } from '@/api/console/storage-tab';
import { BriscoCtrans } from '@/api/console/translation-tab';
import { getScreenInfo } from '@/api/filters';
import { showModal } from '@/api/ui-operations';
import { exitApp } from '@/platform/exit-app';
import { disableSaveLog } from '@/toolkit/log-capture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/**
 * The order of the keys is the order in the bar, and TabName is derived from them, so an entry
 * here is all that a new tab needs.
 */
const tabs = {
  日志: BriscoLog,
  网络: BriscoNetwork,
  存储: BriscoStorage,
  翻译: BriscoCtrans,
  关于: BriscoAbout,
};
type TabName = keyof typeof tabs;

async function disable() {
  const { confirm } = await showModal({
    title: '提示',
    content: 'bRisco 禁用成功！App 下次启动时自动关闭调试',
    confirmText: '立即退出',
  });
  if (!confirm) return;
  // Has to come before exitApp, since code after the exit cannot be counted on to run.
  disableSaveLog();
  exitApp();
}

export default function Brisco() {
  const [selected, select] = useState<TabName>('日志');
  // The capital letter matters: JSX takes a lower-case name for a built-in element, not for a
  // variable that holds a component.
  const Tab = tabs[selected];
  return (
    <View style={styles.panel}>
      <View style={styles.bar}>
        {(Object.keys(tabs) as TabName[]).map((name) => (
          <Press
            key={name}
            style={[styles.tab, name === selected && styles.selected]}
            onClick={() => select(name)}
          >
            <Txt style={styles.text}>{name}</Txt>
          </Press>
        ))}
        <Press style={styles.disable} onClick={() => void disable()}>
          <Txt style={styles.text}>禁用调试</Txt>
        </Press>
      </View>
      <View style={styles.content}>
        <Tab />
      </View>
      <View style={{ height: getScreenInfo().safeAreaHeight }} />
    </View>
  );
}

/**
 * maxHeight keeps the fixed 500 within a shorter parent, and the auto margin pushes the disable
 * button to the far end of the bar.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 500,
    maxHeight: '100%',
    backgroundColor: '#fff',
  },
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: '#eee',
    backgroundColor: '#f8f8f8',
  },
  tab: { paddingVertical: 10, paddingHorizontal: 14 },
  selected: { backgroundColor: '#fff' },
  disable: { marginLeft: 'auto', paddingVertical: 10, paddingHorizontal: 14 },
  text: { fontSize: 12 },
  content: { flex: 1, marginHorizontal: 10, marginBottom: 10 },
});
