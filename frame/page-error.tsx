import { ScrollView, StyleSheet, Text } from 'react-native';

import { ComNavBar } from '@/runtime/navigation-bar';

/** Stands in place of a page that failed to draw. */
export const PageError = ({ slug, error }: { slug: string; error: Error }) => (
  <>
    <ComNavBar />
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={styles.title}>页面出现错误，请联系开发者</Text>
      <Text selectable style={styles.slug}>
        页面: {slug}
      </Text>
      <Text selectable style={styles.stack}>
        {error.stack}
      </Text>
    </ScrollView>
  </>
);

const styles = StyleSheet.create({
  page: { paddingTop: 50, paddingHorizontal: 10 },
  title: { color: 'red', fontWeight: 'bold', fontSize: 16, lineHeight: 30 },
  slug: { fontSize: 12, lineHeight: 20, marginTop: 5 },
  stack: { backgroundColor: '#eee', padding: 10, marginTop: 5, fontSize: 10, lineHeight: 12 },
});
