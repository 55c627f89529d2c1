import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { setStorage } from '@/api/page-store';
import { RemotePage } from '@/api/remote-page';
import { asyncGetRootUrl } from '@/config/base';
import { ALLOWED_WEB_ORIGINS, DEFAULT_WEB_PAGE_URL } from '@/config/build';
import { askAndroid } from '@/platform/permissions';
import { setStatusBar } from '@/platform/system-bars';
import { navigateBackFactory, type Navigation } from '@/runtime/href';
import { Txt } from '@/toolkit/views/text';
import { VisibleArea } from '@/toolkit/views/visible-area';

const PERMISSIONS = ['CAMERA', 'RECORD_AUDIO', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(
  (name) => `android.permission.${name}`,
);

/**
 * The address of a page that may use the camera and speak to the app: one of the server, or of a site that the build
 * names. Web pages pass it encoded, links have it decoded already.
 */
function allowedAddress(text: string) {
  try {
    const address = text.includes('://') ? text : decodeURIComponent(text);
    const { origin, protocol } = new URL(address);
    const isNamed = protocol === 'https:' && ALLOWED_WEB_ORIGINS.includes(origin);
    return isNamed || origin === new URL(asyncGetRootUrl()).origin ? address : undefined;
  } catch {
    return undefined;
  }
}

interface Props {
  route: { params?: { url?: string; url2?: string } };
  navigation: Navigation;
}

/** One or two web pages with camera and microphone, such as a video call. */
export function WebRTCScreen({ route, navigation }: Props) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    setStatusBar('dark', '#FFF');
    void askAndroid(PERMISSIONS).then((answer) => setReady(answer === 'granted'));
  }, []);

  const { url, url2 = '' } = route.params ?? {};
  const first = allowedAddress(url || DEFAULT_WEB_PAGE_URL);
  const second = allowedAddress(url2);

  const hear = async (text: string) => {
    try {
      const { action, params } = JSON.parse(text) as {
        action?: string;
        params: { key: string; value?: unknown };
      };
      if (action === 'navigateBack') navigateBackFactory(navigation)();
      if (action === 'setStorage') await setStorage(params.key, params.value);
    } catch (error) {
      console.log('[WebRTCScreen] message', error);
    }
  };
  const page = (url: string, share: number) => (
    <RemotePage
      url={url}
      style={{ flex: share }}
      allows={(address) => !!allowedAddress(address)}
      onMessage={hear}
    />
  );
  return (
    <SafeAreaView edges={['top', 'right', 'left']} style={styles.page}>
      <VisibleArea>
        {!ready && <Txt>请授权使用</Txt>}
        {ready && !first && <Txt>请提供 URL 参数</Txt>}
        {ready && first && page(first, 3)}
        {ready && first && second && page(second, 2)}
      </VisibleArea>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
