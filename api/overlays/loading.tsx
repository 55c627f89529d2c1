import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useOpenMask } from '@/api/open-loading';
import { useCtrans } from '@/network/translation';
import { textOf } from '@/toolkit/text-of';
import { Txt } from '@/toolkit/views/text';

/** A box that keeps every touch from the screen while something runs. */
export function LoadingSibling() {
  const { t } = useCtrans();
  const box = useOpenMask();
  if (!box) return null;
  // Phones would drop a layer that only arranges its content, and touches beside the box would pass.
  return (
    <View aria-modal collapsable={false} style={styles.layer}>
      <View style={styles.box}>
        <ActivityIndicator size="large" color="#fff" />
        {box.title !== '' && <Txt style={styles.text}>{t(textOf(box.title))}</Txt>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 120,
    height: 120,
    padding: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  text: { marginTop: 8, color: '#fff', fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
