/*
 * Draws the current toast from the shared open-toast state, or nothing. It keeps no timer or state
 * of its own, so how long a toast stays is decided elsewhere.
 */
import { StyleSheet, View } from 'react-native';

import { useOpenMask } from '@/api/open-loading';
import { useOpenToast } from '@/api/open-toast';
import { useCtrans } from '@/network/translation';
import { textOf } from '@/toolkit/text-of';
import { Txt } from '@/toolkit/views/text';

/** Shows the open toast above everything else; touches go through it. */
export function ToastHost() {
  const { t } = useCtrans();
  const toast = useOpenToast();
  const mask = useOpenMask();
  // A loading toast gives way while a loading mask is open; other toasts still show over the mask.
  if (!toast?.title || (toast.isLoading && mask)) return null;
  // An absent or unknown position becomes 'bottom', so `styles[place]` has an entry in each case.
  const place = toast.position === 'center' || toast.position === 'top' ? toast.position : 'bottom';
  return (
    <View aria-live="polite" style={[styles.layer, styles[place]]}>
      <View style={styles.box}>
        <Txt style={styles.text}>{t(textOf(toast.title))}</Txt>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', pointerEvents: 'none' },
  center: { justifyContent: 'center' },
  top: { paddingTop: 100 },
  bottom: { justifyContent: 'flex-end', paddingBottom: 150 },
  box: {
    maxWidth: '80%',
    paddingVertical: 12,
    paddingHorizontal: 18,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  text: { color: '#fff', fontSize: 15, lineHeight: 21, textAlign: 'center' },
});
