/*
 * Draws the first alert of the shared alerts list as a modal dialog. Each way of closing removes
 * that alert from the list and then runs the matching callback; the changed list makes AlertHost
 * draw the next one, or nothing when it is empty. The list lives outside the components, so alerts
 * raised before the host is mounted wait there.
 */
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { useCtrans } from '@/network/translation';
import { alerts, type OpenAlert } from '@/platform/alert';
import { TapPause, useTapPause } from '@/platform/tap-pause';
import { theme } from '@/toolkit/theme';

/** Shows the alerts one after another. */
export function AlertHost() {
  // An empty list gives undefined here, and so no dialog. The id as key mounts a fresh dialog for
  // each alert instead of reusing the last one.
  const [alert] = alerts.useValue();
  return alert ? <AlertDialog key={alert.id} alert={alert} /> : null;
}

function AlertDialog({ alert }: { alert: OpenAlert }) {
  const closeThen = (answer?: () => void) => {
    // The list is read anew and filtered by identity, so alerts queued meanwhile stay. This comes
    // before the answer: a callback that raises another alert finds this one gone, and one that
    // throws cannot leave it open.
    alerts.set(alerts.get().filter((other) => other !== alert));
    answer?.();
  };
  // Undefined for an alert that is not cancelable, which leaves both the back key and the tap
  // outside without effect.
  const dismiss = alert.cancelable ? () => closeThen(alert.onDismiss) : undefined;
  const { t } = useCtrans();
  useTapPause();
  // Two buttons share a row, while three or more stand below one another at full width.
  const stacked = alert.buttons.length > 2;

  return (
    <Modal transparent animationType="fade" onRequestClose={dismiss}>
      <View style={styles.screen}>
        <View accessible accessibilityRole="alert" style={styles.card}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
            {alert.title ? (
              <Text style={alert.message ? styles.title : styles.message}>{t(alert.title)}</Text>
            ) : null}
            {alert.message ? <Text style={styles.message}>{t(alert.message)}</Text> : null}
          </ScrollView>
          <View style={stacked ? null : styles.row}>
            {alert.buttons.map(({ text, style, onPress }) => (
              <Pressable
                key={text}
                accessibilityRole="button"
                style={[styles.button, stacked ? null : styles.besideOthers]}
                onPress={() => closeThen(onPress)}
              >
                <Text style={[styles.label, style === 'cancel' && styles.cancel]}>{t(text)}</Text>
              </Pressable>
            ))}
          </View>
        </View>
        {/* Last, so that the keyboard's focus starts at the buttons. */}
        <Pressable testID="alert-outside" focusable={false} style={styles.outside} onPress={dismiss} />
      </View>
      <TapPause />
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30 },
  outside: { ...StyleSheet.absoluteFill, zIndex: -1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    width: '100%',
    maxWidth: 320,
    maxHeight: '100%',
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: '#ffffff',
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  texts: { gap: 10, padding: 20 },
  title: { color: '#333333', fontSize: 17, fontWeight: '600', textAlign: 'center' },
  message: { color: '#333333', fontSize: 15, lineHeight: 22, textAlign: 'center' },
  row: { flexDirection: 'row' },
  button: {
    alignItems: 'center',
    padding: 14,
    borderTopWidth: 1,
    borderColor: '#eeeeee',
    outlineColor: '#eeeeee',
  },
  /** The first one's line falls outside the card. */
  besideOthers: { flex: 1, marginLeft: -1, borderLeftWidth: 1 },
  label: { color: theme.colors.accent, fontSize: 16 },
  cancel: { color: '#333333' },
});
