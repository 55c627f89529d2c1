/*
 * Draws a warning icon and a translated line inside one press area, so that a tap on either calls
 * the given handler; when to load again, and how, is left to that handler.
 */
import { StyleSheet } from 'react-native';

import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

/** In place of a page whose data did not come. */
export function LoadFailed({ onRetry }: { onRetry: Handler }) {
  const { t } = usePage();
  return (
    <Press style={styles.box} onClick={onRetry}>
      <Icon name="warning" size={56} color="#dddddd" />
      <Txt style={styles.text}>{t('加载失败，点击重试')}</Txt>
    </Press>
  );
}

/**
 * These sizes are plain numbers that do not go through pm.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingTop: 120, gap: 10 },
  text: { color: theme.colors.quiet },
});
