/*
 * Shows one app-styled dialog at a time and hands the pressed button back to whoever asked. A
 * request arrives through useDialog as options; the component merges a theme with the caller's
 * styles and draws either the caller's render result or the built-in Dialog. Both drawings get the
 * same two handlers, so a custom one answers just as the standard buttons do.
 */
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import type { ModalStyles, ShowModalOptions } from '@/api/overlay-requests';
import { Overlay } from '@/api/overlays/overlay';
import { useDialog } from '@/api/overlays/use-dialog';
import { useCtrans } from '@/network/translation';
import { globalEvents } from '@/toolkit/events';
import { textOf } from '@/toolkit/text-of';

function useCustomShowModal() {
  const { options, answer } = useDialog<ShowModalOptions>('useCustomShowModal.show');
  return {
    options,
    // The event is emitted inside the callback given to answer, not directly, which leaves it to
    // useDialog whether and when the press counts.
    handleConfirm: () => answer(() => globalEvents.emit('useCustomShowModal.confirm')),
    handleCancel: () => answer(() => globalEvents.emit('useCustomShowModal.cancel')),
  };
}

/** The app's own dialog. Only its buttons close it; the back key goes to the screen underneath. */
export function CustomShowModalSibling() {
  const { options, handleConfirm, handleCancel } = useCustomShowModal();
  if (!options) return null;

  // Any value but 'dark', including none, gives the light theme.
  const theme = options.styleTheme === 'dark' ? darkTheme : lightTheme;
  // The merge is shallow: a caller's entry replaces the theme's whole entry. With title: {
  // fontSize: 40 } the title also loses its bold weight, colour and top margin.
  const styles = { ...theme, ...options.styleThemeStyles };
  const drawing = { showModalOption: options, styles, handleConfirm, handleCancel };
  // A render that returns null or undefined falls back to the standard Dialog, as if there were
  // none.
  return (
    <Overlay style={styles.root}>
      {options.render?.({ ...drawing, View, Text, Image, TouchableOpacity }) ?? <Dialog {...drawing} />}
    </Overlay>
  );
}

interface DialogProps {
  showModalOption: ShowModalOptions;
  styles: ModalStyles;
  handleConfirm: () => void;
  handleCancel: () => void;
}

function Dialog({ showModalOption, styles, handleConfirm, handleCancel }: DialogProps) {
  const { t } = useCtrans();
  // The defaults stand in for undefined alone; an empty cancelText or confirmText is kept and
  // gives a blank label.
  const { title, content, showCancel = true, cancelText = '取消', confirmText = '确认' } = showModalOption;
  // Without a title the content takes over the stronger colour through contentNoTitle.
  return (
    <View style={styles.container}>
      {title ? <Text style={styles.title}>{t(textOf(title))}</Text> : null}
      <Text style={title ? styles.content : styles.contentNoTitle}>{t(textOf(content))}</Text>
      <View style={styles.buttonContainer}>
        {showCancel && (
          <TouchableOpacity
            accessibilityRole="button"
            activeOpacity={0.5}
            style={styles.buttonCancel}
            onPress={handleCancel}
          >
            <Text style={styles.cancelText}>{t(textOf(cancelText))}</Text>
          </TouchableOpacity>
        )}
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.5}
          style={styles.buttonConfirm}
          onPress={handleConfirm}
        >
          <Text style={styles.confirmText}>{t(textOf(confirmText))}</Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

interface Colors {
  box: string;
  strong: string;
  quiet: string;
  rule: string;
}

/**
 * Builds a full set of styles from four colours, so the two themes differ in colour and nothing
 * else. The blue of the confirm label is fixed for both.
 */
function createTheme({ box, strong, quiet, rule }: Colors): ModalStyles {
  // Equal flex halves the row between two buttons and gives a lone confirm button the full width.
  const button = { flex: 1, justifyContent: 'center' } as const;
  const label = { fontSize: 16, fontWeight: 'bold', textAlign: 'center' } as const;
  const text = { maxWidth: 250, textAlign: 'center' } as const;
  return StyleSheet.create({
    root: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
    container: { width: 300, alignItems: 'center', borderRadius: 10, backgroundColor: box },
    title: { ...text, marginTop: 20, color: strong, fontSize: 18, fontWeight: 'bold' },
    content: { ...text, marginVertical: 30, color: quiet, fontSize: 16 },
    contentNoTitle: { ...text, marginVertical: 30, color: strong, fontSize: 16 },
    buttonContainer: {
      width: '100%',
      height: 50,
      flexDirection: 'row',
      borderTopWidth: 1,
      borderColor: rule,
    },
    buttonCancel: { ...button, borderRightWidth: 1, borderColor: rule },
    cancelText: { ...label, color: quiet },
    buttonConfirm: button,
    confirmText: { ...label, color: '#2196f3' },
  });
}

const lightTheme = createTheme({ box: '#FFF', strong: '#111', quiet: '#666', rule: '#f8f8f8' });
const darkTheme = createTheme({ box: '#222', strong: '#fff', quiet: '#ddd', rule: '#333' });
