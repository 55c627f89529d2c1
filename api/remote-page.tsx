import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useCtrans } from '@/network/translation';
import { LOAD_FAILED, useRetry } from '@/page-runtime/retries';
import { theme } from '@/page-runtime/theme';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import { WebPage, type WebPageProps } from '@/platform/web-page';

interface Props extends Pick<WebPageProps, 'onMessage' | 'allows'> {
  url: string;
  /** Runs before the page's own scripts. */
  before?: string;
  /** Of the page, once it has come. */
  style?: StyleProp<ViewStyle>;
}

/** A web page by its address. When it cannot be loaded, a tap tries again. */
export function RemotePage({ url, before, style, onMessage, allows }: Props) {
  const { t } = useCtrans();
  /** The page that could not be loaded. */
  const [lost, setLost] = useState<string>();
  const page = url + (before ?? '');
  const retry = () => setLost(undefined);
  useRetry(lost !== undefined, retry);
  if (lost === page)
    return (
      <Press style={styles.lost} onClick={retry}>
        <Txt style={styles.notice}>{t(LOAD_FAILED)}</Txt>
      </Press>
    );
  return (
    <View style={style}>
      <WebPage
        // The script runs only as a page begins.
        key={page}
        source={{ uri: url, before }}
        allows={allows}
        onMessage={onMessage}
        onFail={() => setLost(page)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  lost: { paddingVertical: 30 },
  notice: { color: theme.colors.quiet, textAlign: 'center' },
});
