/*
 * Draws an icon and the current route's translated title in the middle of the page, and puts the
 * same title, looked up by the page's group slug, into the navigation bar.
 */
import { StyleSheet, View } from 'react-native';

import { defineScreen } from '@/frame/define-screen';
import { getTitleByRouteName } from '@/network/route-titles';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Txt } from '@/page-runtime/views/text';

/** Shown for a page that has no screen yet. */
export const UnwrittenScreen = defineScreen()({
  type: '0',
  navBar: ({ p }) => ({ title: getTitleByRouteName(p.getCurrentGroupSlug()) }),
  workflowStoreOptionsFactory: () => ({ actions: {} }),
  createStyles: () => ({}),
  // `styles` stands below as a module constant: it is read when this runs, not when the screen is
  // defined.
  render: ({ p, t }) => (
    <View style={styles.body}>
      <Icon name="empty" size={72} color={theme.colors.hairline} />
      <Txt style={styles.text}>{t(getTitleByRouteName(p.getCurrentGroupSlug()))}</Txt>
    </View>
  ),
});

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  text: { color: theme.colors.quiet, fontSize: 14 },
});
