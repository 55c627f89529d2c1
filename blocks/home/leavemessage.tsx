/*
 * Shows a searchable, paged list in which a tap on a row either calls the person or offers to buy
 * the number. Showing the page starts three loads side by side: the member with the balance, the
 * rows, and the config with the price. Buying compares price and balance, asks, sends the payment,
 * and then reads rows and member again, since the reply to the payment does not change the rows
 * itself. Whether a number counts as bought is told by the rows alone, through is_onsale.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { SearchPill } from '@/blocks/shared/list/list-controls';
import { Avatar } from '@/blocks/shared/member/avatar';
import { loadMember } from '@/blocks/shared/member/member';
import { ListCard } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import { yuanShort } from '@/blocks/shared/values/money';
import { publicName } from '@/blocks/shared/values/public-name';
import { defineScreen } from '@/frame/define-screen';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { LeaveMessage, LeaveMessageFilters } from '@/records/leave-message';
import type { MemberRecord } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import type { TenantConfig } from '@/records/tenant-config';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

type Row = ServerRecord<LeaveMessage>;

/**
 * Both member and config are null until their loads succeed, and a tap can come before that, so
 * unlock has to cope with either missing.
 */
interface State extends PagedListState<Row> {
  member: MemberRecord | null;
  config: TenantConfig | null;
  filters: LeaveMessageFilters;
}

const GREEN = '#07c160';
const load = loadInto<State>();

/** Those who have left their number with the member's enterprise. */
export const ScreenAppkelvoraleavemessage = defineScreen<State>()({
  type: '290874',

  workflowStoreOptionsFactory: (p) => {
    /** Rows that were read before their number was paid for, or may have been: only newer ones tell. */
    const outdated = new WeakSet<Row>();
    // The set goes by object identity, not by uuid: a row from a newer reply is a different object
    // and can be tapped normally, even with the same uuid. Being weak, it does not keep replaced
    // rows in memory.
    return {
      actions: {
        onCreateState: () => ({
          ...pagedListState(16),
          member: null,
          config: null,
          filters: { data__enterprise_uuid: null, data__seacher: null },
        }),

        ...pagedListActions<State>()(async ({ query, filters }) => {
          // The filters travel beside the paging query, so a search is done by the server and not
          // among the rows already loaded.
          const page = await p.app.run('enterprise_glance.levemessagelist', { ...query, filters });
          // The rows hold numbers that were paid for: no log shows them.
          console.log('levemessagelist', page.status, page.meta, page.objects?.length);
          return page;
        }),

        onShow: gatedShow(p, ({ dispatch }) =>
          Promise.all(['loadMember', 'reloadItems', 'loadConfig'].map((name) => dispatch(name))),
        ),

        loadMember: load('member', () => loadMember(p, 'member_web')),
        loadConfig: load('config', () => loadConfig(p)),

        unlock: busyGuard(async ({ state, dispatch }, { context }: Tap<Row>) => {
          // This must come before any question. A marked row may still say it is locked although
          // the money is gone, so the tap only fetches the list again.
          if (outdated.has(context.eventData)) return dispatch('reloadItems');
          const { uuid } = context.eventData;
          // The load at page show may have failed or still be running, so the config is asked for
          // once more. If it is still missing, the tap ends here without a question.
          if (!state.config) await dispatch('loadConfig');
          if (!state.config) return;
          const { ts_price: price } = state.config;
          // The loose comparison catches both undefined and null, while a price of 0 passes as a
          // real price.
          if (price == null) return p.alert('提示', '操作错误(action60)');
          // A function and not a stored value, because loadMember replaces the member between the
          // two checks. Price and balance are compared directly, so they must be in the same unit:
          // 10 against 990 is too little, 1000 is enough. A missing balance counts as 0.
          const canPay = () => (state.member?.data.siteuser_id__toone?.pshop_money ?? 0) >= price;
          // A balance that is too small may have been topped up since.
          if (!canPay()) await dispatch('loadMember');
          if (!canPay()) {
            // Without a member the balance is unknown, and nobody should be told that it is too
            // small.
            if (!state.member) return;
            const question = `需要支付${yuanShort(price)}元解锁 ,当前余额不足,是否前往充值`;
            if (await confirm(p, question)) p.app.goToPappUrl('zelcharge_charge');
            return;
          }
          if (!(await confirm(p, `是否花费${yuanShort(price)}元解锁`))) return;
          try {
            // Only the uuid is sent; the price shown in the question is not part of the request.
            const reply = await withLoading(p, () => p.app.run('enterprise_glance.unluck', { uuid }));
            // A refused reply gets no success message, but it still runs through the block below.
            if (!refused(p, reply, '操作错误(action60)')) toast(p, '解锁成功');
          } finally {
            // Runs after success, refusal and a lost reply alike, as a lost reply does not tell
            // whether the payment went through. The current items are searched by uuid because the
            // list may have been replaced while the question was open, so the tapped object need
            // not be among them. The marks are set before the reload starts, so they fall on the
            // old rows.
            for (const row of state.items) if (row.uuid === uuid) outdated.add(row);
            // Not awaited, so the tap ends while the list is still loading; a further tap in that
            // time meets the mark and asks nothing.
            void dispatch('reloadItems');
            void dispatch('loadMember');
          }
        }),

        // Reached only from rows with is_onsale set, as the choice between the two actions is made
        // when the row is drawn.
        mobile: (_, { context }: Tap<Row>) =>
          p.makePhoneCall({ phoneNumber: context.eventData.data.siteuser_id__toone?.mobile }),
      },
    };
  },

  render: (view) => (
    <>
      <SearchPill
        value={view.state.filters.data__seacher}
        placeholder="搜索用户手机号"
        onChange={view.set('filters.data__seacher', 'searchSoon')}
      />
      <PagedList
        view={view}
        endAlways
        empty="暂无内容"
        row={(row: Row) => (
          <CallerCard message={row} onClick={view.on(row.data.is_onsale ? 'mobile' : 'unlock', row)} />
        )}
      />
    </>
  ),
});

/**
 * Shows _hide_mobile whether or not the number is paid for; the number used for calling is never
 * drawn here. One flag decides the tag, its colour and the phone strip, so the three cannot
 * disagree.
 */
function CallerCard({ message: { created, data }, onClick }: { message: Row; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { is_onsale: isUnlocked, siteuser_id__toone: person } = data;
  return (
    <ListCard onClick={onClick}>
      <View style={s.line}>
        <Avatar source={person?._display_avatar} size={48} />
        <View style={s.words}>
          <View style={s.line}>
            <Txt lines={1} style={s.name}>
              {t(publicName(person))}
            </Txt>
            <Tag look="filled" color={isUnlocked ? GREEN : theme.colors.accent}>
              {isUnlocked ? '已解锁' : '未解锁'}
            </Tag>
          </View>
          <Txt style={s.text}>{t(person?._hide_mobile)}</Txt>
          <Txt style={s.quiet}>{dateformat(created, 'datetime')}</Txt>
        </View>
      </View>
      {isUnlocked && (
        <View style={s.call}>
          <Icon name="phone" size={pm(20)} color={GREEN} />
        </View>
      )}
    </ListCard>
  );
}

/**
 * The line style serves twice, for avatar beside words and for name beside tag. The flex of words
 * and name lets them take the width that is left, which keeps the tag at the right edge.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  words: { flex: 1, gap: pm(4) },
  name: { flex: 1, fontSize: pm(13), lineHeight: pm(18), fontWeight: 'bold' },
  text: { fontSize: pm(12) },
  quiet: { fontSize: pm(11), color: theme.colors.quiet },
  call: {
    alignItems: 'center',
    paddingTop: pm(8),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
}));
