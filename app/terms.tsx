/*
 * Shows the terms a user has to answer before using the app, in a dialog with a refusing and an
 * agreeing button. The text comes from the build configuration or, failing that, from a built-in
 * notice; markup goes to the rich text view, plain text through `transTerms`, which turns document
 * names into links. Colours and captions can be overridden by settings, read once when the module
 * is loaded.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { DisplayRichtext } from '@/api/richtext';
import { appSettings } from '@/config/base';
import { PRIVACY_TERM_URL, SERVICE_TERM_URL, TERM_CONTENT } from '@/config/build';
import { openInAppBrowser } from '@/platform/links';
import { theme } from '@/toolkit/theme';
import { enlarged, Txt } from '@/toolkit/views/text';

/**
 * It names neither document in 《》 brackets, so `transTerms` finds nothing to link in it.
 */
const PLAIN_NOTICE = `
请您在使用本产品前仔细阅读全部条款，我们非常重视您的个人信息和隐私保护。
隐私政策将向您说明：
1. 我们仅收集为您提供交易服务所必需的信息；
2. 为保障您的账号安全，我们需要读取设备识别码；
3. 为方便您在线购物，我们需要获取位置权限；
4. 我们采取网络安全措施保护您的信息；
5. 未经您同意，我们不会向第三方提供您的信息；
6. 您可以查询、更正、删除您的个人信息，也可以申请注销账号。

点击“同意并继续”开始使用本应用，点击“拒绝并退出”离开本应用。`;

/**
 * A configured text that is empty or consists of the bare title 隐私协议 counts as none.
 */
const text = ['', '隐私协议'].includes(TERM_CONTENT) ? PLAIN_NOTICE : TERM_CONTENT;
const termsStyle = appSettings.data.termsStyle ?? {};

/**
 * The keys must match the alternatives in the pattern of `transTerms`, brackets included; a name
 * found in only one of the two places is not linked.
 */
const DOCUMENTS: Partial<Record<string, string>> = {
  '《服务协议》': SERVICE_TERM_URL,
  '《隐私政策》': PRIVACY_TERM_URL,
};

/** Runs of text in which the names of the two documents open them. */
export function transTerms(terms: string) {
  // The capturing group makes `split` keep the names: `请阅读《服务协议》和` becomes `请阅读`, `《服务协议》`, `和`.
  // Joined again, the runs give the whole text.
  return terms.split(/(《服务协议》|《隐私政策》)/).map((run, index) => {
    // Ordinary runs have no entry, and a document whose address is empty is treated like them: its
    // name stays plain text.
    const url = DOCUMENTS[run];
    return url ? (
      <Text
        key={index}
        role="link"
        allowFontScaling={false}
        style={styles.link}
        onPress={() => void openInAppBrowser(url)}
      >
        {run}
      </Text>
    ) : (
      run
    );
  });
}

/**
 * The dialog neither closes itself nor stores the answer; both are left to whoever passes these
 * callbacks.
 */
interface Props {
  onCancel?: () => void;
  onConfirm?: () => void;
}

/** Stands before everything else until the user has agreed. */
export function TermsModal({ onCancel, onConfirm }: Props) {
  // Brings its own safe area provider, and the initial metrics let it draw at once instead of
  // waiting for a measurement. A closing `</p>` is what marks the text as markup; its width of 280
  // is the box's 300 less 10 of padding on either side.
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.window}>
      <SafeAreaView style={styles.mask}>
        <View role="dialog" style={styles.box}>
          <Text role="heading" allowFontScaling={false} style={enlarged(styles.title)}>
            {termsStyle.titleText ?? '协议条款'}
          </Text>
          <ScrollView style={styles.body}>
            {text.includes('</p>') ? (
              <DisplayRichtext value={text} contentWidth={280} fontSize={12} lineHeight={18} />
            ) : (
              <Txt style={styles.text}>{transTerms(text)}</Txt>
            )}
          </ScrollView>
          <View style={styles.buttons}>
            <Pressable role="button" style={[styles.button, styles.cancel]} onPress={onCancel}>
              <Txt style={styles.cancelText}>{termsStyle.cancelButtonText ?? '拒绝并退出'}</Txt>
            </Pressable>
            <Pressable role="button" style={[styles.button, styles.confirm]} onPress={onConfirm}>
              <Txt style={styles.confirmText}>{termsStyle.confirmButtonText ?? '同意并继续'}</Txt>
            </Pressable>
          </View>
        </View>
      </SafeAreaView>
    </SafeAreaProvider>
  );
}

const textColor = termsStyle.modalTextColor ?? '#000000';
/**
 * Serves as both border and background of the agreeing button, so that its outline does not show.
 */
const confirmColor = termsStyle.confirmButtonBackgroundColor ?? '#4CAF50';

/**
 * On a window lower than 400 `maxHeight` shrinks the box; the body takes what title and buttons
 * leave, and scrolls.
 */
const styles = StyleSheet.create({
  window: StyleSheet.absoluteFill,
  mask: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: termsStyle.maskBackgroundColor ?? 'rgba(0,0,0,0.7)',
  },
  box: {
    width: 300,
    height: 400,
    maxHeight: '100%',
    borderRadius: theme.radius,
    backgroundColor: termsStyle.modalBackgroundColor ?? '#FFFFFF',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.25)',
  },
  title: { paddingVertical: 15, color: textColor, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  body: { flex: 1, paddingHorizontal: 10 },
  text: { color: textColor, fontSize: 12, lineHeight: 18 },
  link: { color: '#2196F3' },
  buttons: { flexDirection: 'row', gap: 10, paddingHorizontal: 10, paddingVertical: 15 },
  button: { flex: 1, alignItems: 'center', paddingVertical: 10, borderWidth: 1, borderRadius: 20 },
  cancel: {
    borderColor: termsStyle.cancelButtonTextColor ?? '#ddd',
    backgroundColor: termsStyle.cancelButtonBackgroundColor ?? '#fff',
  },
  cancelText: { color: termsStyle.cancelButtonTextColor ?? '#999', fontSize: 14 },
  confirm: { borderColor: confirmColor, backgroundColor: confirmColor },
  confirmText: { color: termsStyle.confirmButtonTextColor ?? '#FFF', fontSize: 14 },
});
