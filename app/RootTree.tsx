import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { BriscoSibling } from '@/api/console/console';
import { CustomShowModalSibling } from '@/api/overlays/custom-modal';
import { PreviewImageSibling } from '@/api/overlays/image-preview';
import { LoadingSibling } from '@/api/overlays/loading';
import { SystemShareSibling } from '@/api/overlays/share-sheet';
import { ToastHost } from '@/api/overlays/toast';
import { VideoPlayerSibling } from '@/api/overlays/video-player';
import { ModalSlideHost } from '@/api/slides';
import { launchStyle } from '@/app/launch';
import { Navigation } from '@/app/navigation';
import { TapPause } from '@/platform/tap-pause';
import { TABLET_PADDING_LEFT_RIGHT, useResizeContext } from '@/runtime/resize';
import { ErrorBoundary } from '@/toolkit/error-boundary';
import { ActionSheetHost } from '@/toolkit/views/action-sheet';
import { TextSize } from '@/toolkit/views/text';

/** Later ones lie on top. */
const overlays = [
  ActionSheetHost,
  LoadingSibling,
  PreviewImageSibling,
  CustomShowModalSibling,
  SystemShareSibling,
  ModalSlideHost,
  VideoPlayerSibling,
  BriscoSibling,
  ToastHost,
];

/** An overlay that cannot be drawn goes alone. It is there again for what it is asked to show next. */
function Recovery({ reset }: { reset: () => void }) {
  useEffect(() => {
    const timer = setTimeout(reset, 1000);
    return () => clearTimeout(timer);
  }, [reset]);
  return null;
}

/** The app once it is launched: its screens, and the overlays above them. */
export function RootTree() {
  const { isTablet, pm } = useResizeContext();
  return (
    <View style={isTablet ? styles.tablet : styles.phone}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <TextSize value={pm(12)}>
          <View testID="root-tree" style={styles.phone}>
            <Navigation />
            {overlays.map((Overlay, index) => (
              <ErrorBoundary key={index} fallback={({ reset }) => <Recovery reset={reset} />}>
                <Overlay />
              </ErrorBoundary>
            ))}
            <TapPause />
          </View>
        </TextSize>
      </SafeAreaProvider>
    </View>
  );
}

const styles = StyleSheet.create({
  phone: { flex: 1, backgroundColor: launchStyle.loadingViewBackgroundColor },
  tablet: { flex: 1, backgroundColor: '#000', paddingHorizontal: TABLET_PADDING_LEFT_RIGHT },
});
