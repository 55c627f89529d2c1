/*
 * Lists the active terms documents page by page, each on a card with its name, type and date. Rows
 * go from the server into the list state and, through `putRows`, under `mergeterms_web_list`. A
 * tap passes on the uuid alone, and the detail page looks for the row under that same key before
 * it asks the server.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { ListCard } from '@/blocks/shared/page/cards';
import { putRows } from '@/blocks/shared/page/handover';
import { defineScreen } from '@/frame/define-screen';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { ServerRecord } from '@/records/reply';
import type { Terms } from '@/records/terms';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

type Row = ServerRecord<Terms>;
type State = PagedListState<Row>;

export const ScreenAppkelvorazeltermslist = defineScreen<State>()({
  type: '541263',
  navBar: {
    headerBackgroundColor: theme.colors.page,
  },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(16),

      ...pagedListActions<State>()(async ({ query }) => {
        // Drafts and replaced versions stay out of the list. The filter follows the spread of
        // `query` in the request, so paging values cannot override it.
        const filters = { data__active: true };
        const page = await p.app.run('zelterms_terms_web.list', {
          aggs: {},
          ...query,
          filters,
          order_by: [],
        });
        // `objects` may be missing or empty. `putRows` is then not called, and an empty page
        // changes nothing under the key.
        if (page.objects?.length) putRows('mergeterms_web_list', page.objects);
        return page;
      }),

      // The row given to `view.on('clickItem', row)` arrives here as `context.eventData`.
      clickItem: (_, { context }: Tap<Row>) =>
        p.app.goToPappUrl('zelterms_detail', { uuid: context.eventData.uuid }),
    },
  }),

  render: (view) => (
    <PagedList
      view={view}
      row={(row: Row) => <TermsCard document={row} onClick={view.on('clickItem', row)} />}
    />
  ),
});

/**
 * Takes the whole row apart in its parameters: the date comes from the record itself, the name and
 * the type's display text from its `data`.
 */
function TermsCard({ document: { created, data }, onClick }: { document: Row; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <ListCard onClick={onClick}>
      <View style={s.line}>
        <Txt lines={1} style={s.name}>
          {t(data.name)}
        </Txt>
        <Icon name="document" size={pm(16)} color={theme.colors.quiet} />
      </View>
      <View style={s.line}>
        <Txt lines={1} style={s.quiet}>
          {t(data._type_display)}
        </Txt>
        <Txt lines={1} style={s.quiet}>
          {dateformat(created, 'date')}
        </Txt>
      </View>
    </ListCard>
  );
}

/**
 * `flex: 1` lets the name take the width that the icon leaves, so a long name is cut to its one
 * line instead of pushing the icon out of the card.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(8) },
  name: { flex: 1, fontSize: pm(12), fontWeight: 'bold' },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
}));
