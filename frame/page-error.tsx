/*
 * Draws a whole substitute screen out of the three props alone and keeps no state, so it stays
 * until the caller, told through `onRetry`, puts something else in its place. The slug and the
 * stack can be selected, and so copied.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';

import { ComNavBar } from '@/runtime/navigation-bar';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';

interface Props {
  slug: string;
  error: Error;
  onRetry: () => void;
}

/** Stands in place of a page that failed to draw. Its cause may have been a single reply. */
export const PageError = ({ slug, error, onRetry }: Props) => (
  <>
    <ComNavBar />
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={styles.title}>页面出现错误，请联系开发者</Text>
      <Press onClick={onRetry}>
        <Text style={styles.retry}>点击重试</Text>
      </Press>
      <Text selectable style={styles.slug}>
        页面: {slug}
      </Text>
      <Text selectable style={styles.stack}>
        {error.stack}
      </Text>
    </ScrollView>
  </>
);

/**
 * Made once as the module loads, with fixed numbers. Styles from `partStyles` would need
 * `usePage`, which throws where no screen stands around the component.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 50, paddingHorizontal: 10 },
  title: { color: 'red', fontWeight: 'bold', fontSize: 16, lineHeight: 30 },
  retry: { color: theme.colors.accent, fontSize: 14, lineHeight: 30 },
  slug: { fontSize: 12, lineHeight: 20, marginTop: 5 },
  stack: { backgroundColor: '#eee', padding: 10, marginTop: 5, fontSize: 10, lineHeight: 12 },
});
