/*
 * Lists withdrawal requests page by page, narrowed by the state tab that is chosen. The tab lives
 * in the screen state beside the paging fields; the list actions read both for a load and send
 * them to the server as one request. A change of tab goes through a setter that also restarts the
 * list, because the rows already loaded belong to the former filter. Each row is drawn by a card
 * from its record alone.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { stateOfTab, Tabs } from '@/blocks/shared/list/tabs';
import { ListCard } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { labelled } from '@/blocks/shared/values/labelled';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { WithdrawalRecord } from '@/records/distribution';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

interface State extends PagedListState<WithdrawalRecord> {
  /**
   * Derived from the ids in `tabs`, so a tab added there is accepted here without a second edit.
   */
  activeTab: (typeof tabs)[number]['id'];
}

/**
 * `as const` keeps the ids as literal types; without it `activeTab` would widen to any string.
 */
const tabs = [
  { id: 'default', name: '全部' },
  { id: 'open', name: '处理中' },
  { id: 'done', name: '已处理' },
  { id: 'closed', name: '已拒绝' },
] as const;

export const ScreenAppkelvorazelpspwithdrawlist = defineScreen<State>()({
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The first tab has to be one of the ids in `tabs`, here 'default', or no tab would stand
      // out as chosen.
      onCreateState: () => ({ ...pagedListState(10), activeTab: 'default' }),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query, activeTab }) =>
          p.app.run('zelpsp_withdraw_user.list', {
            ...query,
            filters: stateOfTab(activeTab),
          }),
        ),
      ),
    },
  }),

  render: (view) => (
    <>
      <Tabs
        repeatable
        color={theme.colors.accent}
        tabs={tabs}
        value={view.state.activeTab}
        onChange={view.set('activeTab', 'restart')}
      />
      <PagedList view={view} row={(record) => <WithdrawalCard record={record} />} />
    </>
  ),
});

function WithdrawalCard({ record: { id, created, data } }: { record: WithdrawalRecord }) {
  const { t } = usePage();
  const s = useStyles();
  // Only 'closed' turns the tag grey; the other states share the filled look and differ just in
  // the wording that comes with the record.
  const isClosed = data.state === 'closed';
  return (
    <ListCard>
      <View style={s.line}>
        <Txt style={s.text}>{labelled(t('提现ID：'), id)}</Txt>
        {isClosed ? (
          <Tag look="soft" color="#666666" ground="#dddddd">
            {data._state_display}
          </Tag>
        ) : (
          <Tag look="filled">{data._state_display}</Tag>
        )}
      </View>
      <View style={s.box}>
        <View style={s.line}>
          <Txt style={s.text}>{t(data._withdraw_type_display)}</Txt>
          <Txt style={s.money}>{yuan(data.money)}</Txt>
        </View>
        <Txt style={s.text}>{labelled(t('申请说明：'), t(data.remark))}</Txt>
        {Boolean(data.response_remark) && (
          <Txt style={s.text}>{labelled(t('商家回复：'), t(data.response_remark))}</Txt>
        )}
      </View>
      <Txt style={s.quiet}>{labelled(t('申请时间：'), dateformat(created, 'datetime'))}</Txt>
    </ListCard>
  );
}

/**
 * `flexShrink` lets a long ID or remark wrap within its row instead of pushing the tag or the
 * amount beside it out of the card.
 */
const useStyles = partStyles((pm) => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: pm(8),
    minHeight: pm(22),
  },
  box: { padding: pm(8), gap: pm(4), borderRadius: pm(5), backgroundColor: '#f8f8f8' },
  text: { flexShrink: 1, fontSize: pm(11), lineHeight: pm(16) },
  money: { fontSize: pm(14), fontWeight: 'bold' },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
}));
