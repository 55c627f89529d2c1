import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useCtrans } from '@/network/translation';
import { LONGEST_WAIT } from '@/platform/longest-wait';
import { WebPage, type WebPageProps } from '@/platform/web-page';
import { LOAD_FAILED, useRetry } from '@/toolkit/retries';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props extends Pick<WebPageProps, 'onMessage' | 'allows'> {
  url: string;
  /** Runs before the page's own scripts. */
  before?: string;
  /** Of the page, once it has come. */
  style?: StyleProp<ViewStyle>;
  /** False until a page that tells when it is drawn has done so: a spinner stands above it, and in the end it is lost. */
  isDrawn?: boolean;
}

/** A web page by its address. When it cannot be loaded, a tap tries again. */
export function RemotePage({ url, before, style, isDrawn = true, onMessage, allows }: Props) {
  const { t } = useCtrans();
  const [tries, setTries] = useState(0);
  const page = `${tries} ${url} ${before}`;
  /** The page that could not be loaded. */
  const [lost, setLost] = useState<string>();
  const isLost = lost === page;
  const retry = () => setTries(tries + 1);
  useRetry(isLost || !isDrawn, retry);
  useEffect(() => {
    if (isDrawn) return undefined;
    const timer = setTimeout(() => setLost(page), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isDrawn, page]);
  if (isLost)
    return (
      <Press style={styles.notice} onClick={retry}>
        <Txt style={styles.text}>{t(LOAD_FAILED)}</Txt>
      </Press>
    );
  const spinner = <ActivityIndicator color={theme.colors.accent} style={styles.notice} />;
  return (
    <>
      {!isDrawn && spinner}
      <View style={style}>
        <WebPage
          // The script runs only as a page begins.
          key={page}
          source={{ uri: url, before }}
          allows={allows}
          waiting={isDrawn && spinner}
          onMessage={onMessage}
          onFail={() => setLost(page)}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  notice: { paddingVertical: 30 },
  text: { color: theme.colors.quiet, textAlign: 'center' },
});
