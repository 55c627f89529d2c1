import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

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
import { ActionSheetHost } from '@/page-runtime/views/action-sheet';
import { TapPause } from '@/platform/tap-pause';
import { TABLET_PADDING_LEFT_RIGHT, useResizeContext } from '@/runtime/resize';

/** The app once it is launched: its screens, and above them the overlays, later ones on top. */
export function RootTree() {
  const { isTablet } = useResizeContext();
  return (
    <View style={isTablet ? styles.tablet : styles.phone}>
      <SafeAreaProvider>
        <View testID="root-tree" style={styles.phone}>
          <Navigation />
          <ActionSheetHost />
          <LoadingSibling />
          <PreviewImageSibling />
          <CustomShowModalSibling />
          <SystemShareSibling />
          <ModalSlideHost />
          <VideoPlayerSibling />
          <BriscoSibling />
          <ToastHost />
          <TapPause />
        </View>
      </SafeAreaProvider>
    </View>
  );
}

const styles = StyleSheet.create({
  phone: { flex: 1, backgroundColor: launchStyle.loadingViewBackgroundColor },
  tablet: { flex: 1, backgroundColor: '#000', paddingHorizontal: TABLET_PADDING_LEFT_RIGHT },
});
