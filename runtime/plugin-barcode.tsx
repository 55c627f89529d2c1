import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getDefaultHeaderHeight } from '@/api/filters';
import { setStorage } from '@/api/page-store';
import { getNextScanId } from '@/api/scan-ids';
import { useCtrans } from '@/network/translation';
import { decoded } from '@/network/urls';
import { CodeCamera, type CodeCameraProps, type ScannedCode } from '@/platform/code-camera';
import { askCameraPermission } from '@/platform/pick-files';
import { navigateBackFactory, type Navigation } from '@/runtime/href';
import { globalEvents } from '@/toolkit/events';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

const TYPES: CodeCameraProps['types'] = ['qr', 'ean13', 'ean8', 'code39', 'code128', 'itf14', 'codabar'];

interface Props {
  /** Web pages pass the label and its colour encoded. */
  route: {
    params?: { scanId?: string | number; text?: string; color?: string; fontSize?: string | number };
  };
  navigation: Navigation;
}

const wholeNumber = (value?: string | number) => Number.parseInt(String(value), 10);

/** Reads one code, tells of it and closes. */
export function BarcodeScreen({ route, navigation }: Props) {
  const { t } = useCtrans();
  const { top, bottom } = useSafeAreaInsets();
  const { scanId, text = '', color = '', fontSize } = route.params ?? {};
  const [id] = useState(() => (scanId === undefined ? getNextScanId() : wholeNumber(scanId)));
  const [granted, setGranted] = useState<boolean>();
  const scanned = useRef(false);
  useEffect(() => void askCameraPermission().then(setGranted), []);

  const goBack = navigateBackFactory(navigation);
  const onCode = async ({ type, data }: ScannedCode) => {
    if (scanned.current) return;
    scanned.current = true;
    console.log(`BarcodeScreen: 扫码成功，类型为 ${type}，数据为 ${data}`);
    const scan = { type, data, scanId: id };
    // Whoever waits for the code gets it, also when it cannot be stored.
    await setStorage('zovur:plugin-barcode:data', scan).catch((error: unknown) =>
      console.error('BarcodeScreen', error),
    );
    globalEvents.emit('zovur:plugin-barcode:scanned', scan);
    goBack();
  };

  if (!granted) {
    const asking = granted === undefined;
    return (
      <View style={[styles.page, asking && styles.bottom]}>
        <Txt>{t(asking ? '正在请求使用摄像头扫码权限' : '请授予使用摄像头扫码权限')}</Txt>
      </View>
    );
  }
  const label = { color: decoded(color) || '#FFFFFF', fontSize: wholeNumber(fontSize) || 16 };
  return (
    <View style={styles.page}>
      <CodeCamera types={TYPES} onCode={onCode} />
      <View style={[styles.label, { top: 30 + getDefaultHeaderHeight(false, top) }]}>
        <Txt style={label}>{decoded(text) || t('请对准二维码/条形码扫描')}</Txt>
      </View>
      <Press style={[styles.back, { bottom: 30 + bottom }]} onClick={goBack}>
        <Txt style={styles.backText}>{t('返回')}</Txt>
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  bottom: { justifyContent: 'flex-end', paddingBottom: 30 },
  label: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  back: {
    position: 'absolute',
    width: 200,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: theme.colors.card,
  },
  backText: { color: theme.colors.text, fontSize: 16 },
});
