/*
 * Shows a list of pictures over the whole screen, with a counter and a close icon. A global event
 * fills the preview state, the pager's changes move its index, and clearing it removes the viewer.
 * Tap, icon, back key and the browser's back share one close function. While the viewer is open,
 * onBrowserBack holds the browser's back; on a phone that call does nothing.
 */
import { Image } from 'expo-image';
import { lazy, Suspense, useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { onBrowserBack } from '@/api/overlays/browser-back';
import { Overlay } from '@/api/overlays/overlay';
import { useGlobalEvent } from '@/api/overlays/use-global-event';
import { Icon } from '@/toolkit/views/icon';
import { Pager } from '@/toolkit/views/pager';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Preview {
  urls: string[];
  /** Position of the picture in sight. */
  index: number;
}

function usePreviewImage() {
  const [preview, setPreview] = useState<Preview>();
  // An address that is not in the list gives -1, raised to 0, so the first picture shows. An empty
  // list gives 0 as well.
  useGlobalEvent('usePreviewImage.show', (urls, current) =>
    setPreview({ urls, index: Math.max(0, urls.indexOf(current)) }),
  );
  // A page change that arrives after closing finds undefined and leaves it so, instead of opening
  // the viewer again.
  const turnTo = (index: number) => setPreview((shown) => shown && { ...shown, index });
  // Keeps its identity between renders; a new function each time would make the effect below stop
  // and start on every page turn.
  const close = useCallback(() => setPreview(undefined), []);
  const isOpen = preview !== undefined;
  // Depends on being open, not on the preview itself, so turning pages or swapping the list adds
  // no further steps to the browser's history. The function returned by onBrowserBack is the
  // cleanup: it takes the added step back when the viewer closes by other means.
  useEffect(() => (isOpen ? onBrowserBack(close) : undefined), [isOpen, close]);
  return { preview, turnTo, close };
}

/** Brings the gesture libraries along, which a start need not wait for. */
const Zoomable = lazy(async () => ({ default: (await import('@/api/overlays/zoomable')).Zoomable }));

/** Pictures on the whole screen, one at a time. */
export function PreviewImageSibling() {
  const { preview, turnTo, close } = usePreviewImage();
  const { top, bottom } = useSafeAreaInsets();
  if (!preview) return null;
  const { urls, index } = preview;
  // Icon and counter stand outside Suspense, so the viewer can be closed while the zooming part is
  // still loading.
  return (
    <Overlay style={styles.layer} onBack={close}>
      <Suspense>
        <Zoomable onTap={close}>
          <Pager index={index} onChange={({ detail }) => turnTo(detail.current)}>
            {urls.map((url) => (
              <Page key={url} url={url} />
            ))}
          </Pager>
        </Zoomable>
      </Suspense>
      <Press style={[styles.close, { top: top + 10 }]} accessibilityLabel="关闭" onClick={close}>
        <Icon name="close" size={24} color="#fff" />
      </Press>
      <View style={[styles.footer, { paddingBottom: bottom }]}>
        {urls.length > 0 && <Txt style={styles.position}>{`${index + 1} / ${urls.length}`}</Txt>}
      </View>
    </Overlay>
  );
}

function Page({ url }: { url: string }) {
  // Kept per page, so one broken picture does not affect its neighbours. The spinner goes when the
  // image either loads or fails.
  const [state, setState] = useState<'loading' | 'shown' | 'broken'>('loading');
  return (
    <View style={styles.page}>
      <Image
        source={url}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
        onLoad={() => setState('shown')}
        onError={() => setState('broken')}
      />
      {state === 'loading' && <ActivityIndicator color="#fff" />}
      {state === 'broken' && <Txt style={styles.broken}>图片加载失败</Txt>}
    </View>
  );
}

/** Keeps white marks readable on any picture. */
const shade = '#00000077';

/**
 * The footer lets touches through to the picture beneath it.
 */
const styles = StyleSheet.create({
  layer: { backgroundColor: '#000' },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  broken: { color: '#999' },
  close: {
    position: 'absolute',
    right: 10,
    padding: 8,
    borderRadius: 20,
    backgroundColor: shade,
  },
  footer: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    backgroundColor: shade,
    pointerEvents: 'none',
  },
  position: { marginVertical: 20, color: '#fff', fontSize: 17 },
});
