import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useOpenToast } from '@/api/open-toast';
import { Notice } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import { LOAD_FAILED } from '@/toolkit/retries';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/** Most loads end sooner: then nothing flashes up. */
const PATIENCE = 300;

interface Props {
  /** Stands above it. */
  header?: ReactNode;
  /** Loads again what is missing; without it, the whole page loads again. */
  onRetry?: Handler;
  /** Shown at once while it loads, in place of the spinner. */
  loading?: ReactNode;
}

/** In place of what has not come: a spinner while it still may, then why it has not, and a tap tries again. */
export function NotLoaded({ header, onRetry, loading }: Props) {
  const { work, t } = usePage();
  const notice = useNotice();
  const isLate = useIsLate();
  // A page that says itself that it loads needs no spinner.
  const isTold = useOpenToast() !== undefined;
  if (notice === undefined && (loading || !isLate)) return loading;
  return (
    <>
      {header}
      {notice === undefined ? (
        <View style={styles.loading}>
          {!isTold && <ActivityIndicator size="large" color={theme.colors.accent} />}
        </View>
      ) : (
        <Press onClick={onRetry ?? work.load}>
          <Notice icon="warning" text={notice}>
            {notice !== LOAD_FAILED && <Txt style={styles.retry}>{t('点击重试')}</Txt>}
          </Notice>
        </Press>
      )}
    </>
  );
}

function useNotice() {
  const { work } = usePage();
  const [notice, setNotice] = useState(work.notice);
  useEffect(() => {
    const update = () => setNotice(work.notice);
    update();
    return work.onChange(update);
  }, [work]);
  return notice;
}

function useIsLate() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return isLate;
}

const styles = StyleSheet.create({
  loading: { paddingTop: 120 },
  retry: { color: theme.colors.accent },
});
