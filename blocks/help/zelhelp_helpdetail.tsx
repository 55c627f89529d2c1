/*
 * Shows one help article: its title, its rich text and the time of its last change. The uuid in
 * the page's query decides which. On the first show a row that the help centre has put under
 * `help_web_list` can serve at once; without such a row, and on later shows, the server is asked.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { DisplayRichtext } from '@/api/richtext';
import { takeRow } from '@/blocks/shared/page/handover';
import { firstOf } from '@/blocks/shared/values/first-of';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import type { HelpArticleRecord } from '@/records/help';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  item: HelpArticleRecord | null;
}

export const ScreenAppkelvorazelhelphelpdetail = defineScreen<State>()({
  type: '541256',
  ground: theme.colors.card,
  needs: ['item'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ item: null }),

      onShow: loadInto<State>()('item', async ({ item }) => {
        const { uuid } = p.query;
        if (!uuid) return null;
        // The row counts only while no article is held. Coming back to the page therefore fetches
        // the article anew instead of setting the same row again.
        const row = takeRow('help_web_list', (one) => one.uuid === uuid);
        if (row && !item) return row;
        const { objects } = await p.app.run('zelhelp_web.list', firstOf({ uuid }));
        // A uuid the server does not find ends as null, just like a missing uuid.
        return objects[0] ?? null;
      }),
    },
  }),

  createStyles: (pm) => ({
    article: { gap: pm(10), padding: pm(10) },
    title: { fontSize: pm(14), lineHeight: pm(20), fontWeight: 'bold' },
    line: { flexDirection: 'row', alignItems: 'baseline', gap: pm(5) },
    quiet: { fontSize: pm(10), color: theme.colors.quiet },
  }),

  // `item` is read without a null check, which relies on `needs` naming it above.
  render: ({ state: { item }, pm, s, t }) => (
    <Scroll showScrollbar contentStyle={s.article}>
      <Txt style={s.title}>{t(item.data.name)}</Txt>
      <DisplayRichtext value={item.data.description} contentWidth={pm(300)} fontSize={pm(12)} />
      <View style={s.line}>
        <Txt style={s.quiet}>{t('更新于')}</Txt>
        <Txt style={s.quiet}>{dateformat(item.last_modified, 'datetime')}</Txt>
      </View>
    </Scroll>
  ),
});
