import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { pm, qiniu } from '@/api/filters';
import { openInAppBrowser } from '@/platform/links';
import { setStatusBar } from '@/platform/system-bars';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/** Shown for an address that no page has. */
export function NotFoundScreen() {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <Txt style={styles.title}>This screen not exist.</Txt>
      <Press onClick={() => navigation.dispatch(StackActions.popTo('Root'))}>
        <Txt style={styles.link}>Go to home screen!</Txt>
      </Press>
    </View>
  );
}

export const ModalScreen = () => (
  <View style={styles.page}>
    <Txt style={styles.title}>Modal</Txt>
    <View style={styles.separator} />
    <Txt>Open up the code for this screen:</Txt>
    <Txt style={styles.path}>/screens/ModalScreen</Txt>
    <Txt style={styles.note}>
      Change any of the text, save the file, and your app will automatically update.
    </Txt>
    <Press onClick={() => void openInAppBrowser('https://reactnative.dev/docs/fast-refresh')}>
      <Txt style={styles.link}>Tap here if your app doesnot automatically update after making changes</Txt>
    </Press>
  </View>
);

/** Tries out how the phone draws text, a button and many pictures. */
export function DebugScreen() {
  useEffect(() => setStatusBar('dark', '#FFF'), []);
  return (
    <Scroll style={styles.debug}>
      <Txt style={styles.sample}>这是一个文本组件</Txt>
      <Press style={styles.button}>
        <Txt style={styles.buttonText}>测试按钮</Txt>
      </Press>
      {Array.from({ length: 101 }, (_, index) => (
        <Picture key={index} source={qiniu('debug-photo.jpg', 'e,640,480')} style={styles.photo} />
      ))}
    </Scroll>
  );
}

const styles = StyleSheet.create({
  debug: { backgroundColor: '#fafafa' },
  sample: { marginTop: pm(10), fontSize: pm(12), textAlign: 'center' },
  button: {
    width: pm(200),
    height: pm(30),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#1677ff',
  },
  buttonText: { color: '#fff', fontSize: pm(12) },
  photo: { width: pm(320), height: pm(240), marginTop: pm(10) },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  title: { fontSize: 20, fontWeight: 'bold' },
  link: { fontSize: 14, color: '#2e78b7', paddingVertical: 15, textAlign: 'center' },
  separator: { marginVertical: 30, height: 1, width: '80%', backgroundColor: '#eee' },
  path: { fontFamily: 'monospace', backgroundColor: 'rgba(0,0,0,0.05)', marginVertical: 7 },
  note: { textAlign: 'center', lineHeight: 24 },
});
