/*
 * Lists the member's exchanges of contribution value for red packets, under the same band as the
 * log page. Tabs narrow the list by state: choosing one writes the filter and restarts the list,
 * whose requests carry that filter. Paging comes from the shared list actions, and this code adds
 * the request, the filter and the look of a row. Each show loads the member and the list again, so
 * a new application and the lower balance appear on return.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { Tabs } from '@/blocks/shared/list/tabs';
import { loadMember } from '@/blocks/shared/member/member';
import { ListCard } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Exchange, ExchangeState } from '@/records/exchange';
import type { MemberRecord } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

import { ContributionBand } from './contribution-band';

type Row = ServerRecord<Exchange>;

interface State extends PagedListState<Row> {
  member: MemberRecord | null;
  /**
   * Null asks for exchanges in every state. The key data__state goes to the server as it stands,
   * since the whole filters record is sent.
   */
  filters: { data__state: ExchangeState | null };
}

/**
 * Each id is the value written to the filter, so it must be a state the server knows, or null for
 * the first tab.
 */
const tabs = [
  { id: null, name: '全部' },
  { id: 'nosuccess', name: '审核中' },
  { id: 'nopass', name: '未通过' },
  { id: 'success', name: '已完成' },
] as const;

export const ScreenAppkelvoraexchange = defineScreen<State>()({
  type: '558267',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The paging fields come first and the page's own are added to them. The filter starts at
      // null, which matches the first tab.
      onCreateState: () => ({ ...pagedListState(16), member: null, filters: { data__state: null } }),

      ...pagedListActions<State>()(({ query, filters }) =>
        p.app.run('exchange_web.list', { aggs: {}, ...query, filters, order_by: [] }),
      ),

      // The two loads do not depend on each other, so they run side by side.
      onShow: ({ dispatch }) => Promise.all([dispatch('loadMember'), dispatch('reloadItems')]),

      loadMember: loadInto<State>()('member', () => loadMember(p, 'member_web')),
    },
  }),

  // Tabs has no state of its own: it shows what the filter holds, so the marked tab and the
  // requested rows cannot drift apart.
  render: (view) => (
    <>
      <ContributionBand member={view.state.member} />
      <Tabs
        tabs={tabs}
        value={view.state.filters.data__state}
        onChange={view.set('filters.data__state', 'restart')}
      />
      <PagedList view={view} row={(row: Row) => <ExchangeCard exchange={row} />} />
    </>
  ),
});

/**
 * Also the fallback for a state without an entry in badges, such as nosuccess.
 */
const pending = { color: '#991b1b', ground: '#fef2f2' };
const badges: Partial<Record<ExchangeState, typeof pending>> = {
  success: { color: '#065f46', ground: '#f0f9ff' },
  nopass: { color: '#92400e', ground: '#fff7ed' },
};

/**
 * The colours follow data.state, but the wording of the tag is the server's own _state_display.
 */
function ExchangeCard({ exchange: { created, data } }: { exchange: Row }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard>
      <View style={s.line}>
        <Txt lines={1} style={s.name}>
          {t(data.name)}
        </Txt>
        <Tag look="soft" {...(badges[data.state] ?? pending)}>
          {data._state_display}
        </Tag>
      </View>
      <View style={s.line}>
        <Txt lines={1} style={s.text}>
          {labelled(t('贡献值：'), data.credit)}
        </Txt>
        <Txt lines={1} style={s.text}>
          {labelled(t('红包金额：'), data.amount)}
        </Txt>
      </View>
      <View style={s.line}>
        <Txt style={s.quiet}>{t('兑换时间')}</Txt>
        <Txt style={s.quiet}>{dateformat(created, 'datetime')}</Txt>
      </View>
    </ListCard>
  );
}

/**
 * In the first line name takes the free width, so a long title is cut before it can push the tag
 * out.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(10) },
  name: { flex: 1, fontSize: pm(13), fontWeight: 'bold' },
  text: { flexShrink: 1, fontSize: pm(12), lineHeight: pm(17) },
  quiet: { fontSize: pm(11), color: theme.colors.quiet },
}));
