import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { buildUrl } from '@/api/filters';
import { handToPage } from '@/api/hand-to-page';
import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { useCtrans } from '@/network/translation';
import { LOAD_FAILED, useRetry } from '@/page-runtime/retries';
import { theme } from '@/page-runtime/theme';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import { parseJsonMessage } from '@/platform/json-message';
import { WebPage } from '@/platform/web-page';

function pageUrl(mode: string) {
  const { vuqappPirrelType, pirrelVuqappUrl, pirrelPappSlug } = appConfigBase;
  const isPirrel = vuqappPirrelType === 'pirrel';
  const url = isPirrel
    ? `${pirrelVuqappUrl}/${pirrelPappSlug}/zelcoms_lexical`
    : `${asyncGetRootUrl()}/sarn/fapp/ilexical`;
  return buildUrl({ url, params: { scene: 'zovur', mode } });
}

/**
 * Tells of each change, since the page itself speaks only once the text is saved. Buttons of the page cause the second
 * event alone, and of keys that it handles itself comes only the first.
 */
const TELL_EDITS = `
for (const type of ['beforeinput', 'input'])
  addEventListener(type, ({ target }) => {
    if (target.isContentEditable) ReactNativeWebView.postMessage('json:{"type":"edit"}');
  }, true);`;

interface Props {
  /** "edit" or "preview" */
  mode: string;
  data: { value: string; disableSelect?: boolean };
  /** Of the page, once it has come. */
  style: StyleProp<ViewStyle>;
  onMessage: (message: { type?: unknown; payload?: unknown }) => void;
}

/** The server's page for documents of the rich-text editor. */
export function LexicalPage({ mode, data, style, onMessage }: Props) {
  const { t } = useCtrans();
  const [uri] = useState(() => pageUrl(mode));
  const script = handToPage(data) + TELL_EDITS;
  /** The script of the page that could not be loaded. */
  const [lost, setLost] = useState<string>();
  const retry = () => setLost(undefined);
  useRetry(lost !== undefined, retry);
  const hear = (text: string) => {
    const message = parseJsonMessage(text);
    if (message) onMessage(message);
  };
  if (lost === script)
    return (
      <Press style={styles.lost} onClick={retry}>
        <Txt style={styles.notice}>{t(LOAD_FAILED)}</Txt>
      </Press>
    );
  return (
    <View style={style}>
      <WebPage
        // The page reads its record only as it begins.
        key={script}
        source={{ uri }}
        before={script}
        onMessage={hear}
        onFail={() => setLost(script)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  lost: { paddingVertical: 30 },
  notice: { color: theme.colors.quiet, textAlign: 'center' },
});
