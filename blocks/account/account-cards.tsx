/*
 * Builds the cards of the account page from the member and the account summary. The cards turn
 * these into lists of entries, and `MenuCard` or `TileCard` draws them; a tap leads to the page
 * named in the entry. Which modules the tenant has is read from `summary.brellixs`: some cards
 * vanish without their module, others hand the flag on as the `when` of an entry. Nothing is
 * fetched or kept here, so the cards change only with their props and the page context.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Card } from '@/blocks/shared/page/cards';
import { EntryGrid, MenuCard, type Tile } from '@/blocks/shared/page/entries';
import type { PageName } from '@/config/pages';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { AccountSummary } from '@/records/account';
import type { Customer } from '@/records/member';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { isDistributor } from './account-header';

interface Props {
  summary: AccountSummary;
}
/**
 * For cards that also depend on who the member is, and not just on the figures of the account.
 */
interface MemberProps extends Props {
  member: Customer;
}

/** Lies over the lower edge of the header. */
export function PromotionCard() {
  // The two halves share the width equally, since each has `flex: 1`; the divider between them
  // keeps its own width.
  const s = useStyles();
  return (
    <View style={s.promotion}>
      <Promotion title="去购物" tag="优惠" note="品种齐全，价格实惠" icon="bag" page="zelprod_list" />
      <View style={s.divider} />
      <Promotion title="去领券" note="先领券再购物" icon="coupon" page="zelcoupon_list" />
    </View>
  );
}

interface PromotionProps {
  title: string;
  /**
   * Without a tag the title stands alone in its line.
   */
  tag?: string;
  note: string;
  icon: IconName;
  /**
   * Typed as a page name, so a misspelt page fails when the types are checked, not when a member
   * taps.
   */
  page: PageName;
}

function Promotion({ title, tag, note, icon, page }: PromotionProps) {
  // Titles and notes arrive untranslated and go through `t` here, so callers must not translate
  // them first.
  const { p, pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.half} onClick={() => p.app.goToPappUrl(page)}>
      <View style={s.words}>
        <View style={s.line}>
          <Txt style={s.title}>{t(title)}</Txt>
          {tag && <Txt style={s.tag}>{t(tag)}</Txt>}
        </View>
        <Txt lines={1} style={s.note}>
          {t(note)}
        </Txt>
      </View>
      <Icon name={icon} size={pm(22)} color="#d9762b" />
    </Press>
  );
}

/** Leads to the places where some members work. */
export function WorkbenchCard({ member, summary }: MemberProps) {
  // A member without a role gives undefined here, not false. A role that is present must bring
  // `data.permissions_keys`, as only the role itself is allowed to be absent.
  const isAdmin = member.role_uuid__toone?.data.permissions_keys.includes('adminconsole');
  return (
    <MenuCard
      entries={[
        { icon: 'shield', label: '超级管理员', note: '前往管理中心', page: 'dashboard', when: isAdmin },
        {
          icon: 'headset',
          label: '服务人员工作台',
          note: '前往工作台',
          page: 'zelsvc_staffhome',
          when: summary.store_staff,
        },
      ]}
    />
  );
}

export function OrderCard({ summary }: Props) {
  // Both hooks stand before the early return: React needs the same hooks in each draw, even when
  // the order module is switched off between two of them.
  const { p, pm, t } = usePage();
  const s = useStyles();
  if (!summary.brellixs?.zelorder) return null;
  // Any step of this path may be missing, for example before there are figures. The tiles are then
  // drawn without a count.
  const counts = summary.state_count_response?.aggs?.group_by__state;
  // The state serves twice, as the filter of the list and as the key of the count, so the number
  // on a tile belongs to the list it opens. With counts of `{ topay: 2 }`, the first tile shows 2
  // and opens the orders in `topay`; a state that is not among the counts gives undefined.
  const orders = (label: string, state: string, icon: IconName): Tile => ({
    label,
    icon,
    page: 'zelorder_orderlist',
    query: { state },
    count: counts?.[state],
  });
  // `tosend` and `send` are easily confused: the first is for orders still to be sent, the second
  // for those on their way. The last two tiles are written out because they lead to other pages
  // and have neither state nor count.
  return (
    <TileCard
      title="我的订单"
      entries={[
        orders('待付款', 'topay', 'wallet'),
        orders('待发货', 'tosend', 'order'),
        orders('待收货', 'send', 'truck'),
        { label: '待评价', icon: 'comment', page: 'zelreview_toreview' },
        { label: '退款/售后', icon: 'refund', page: 'zelorder_refundlist' },
      ]}
    >
      <Press style={s.all} onClick={() => p.app.goToPappUrl('zelorder_orderlist')}>
        <Txt style={s.note}>{t('查看全部')}</Txt>
        <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
      </Press>
    </TileCard>
  );
}

/**
 * Takes no props: these tools are offered to every member, whatever modules the summary names.
 */
export const ToolCard = () => (
  <TileCard
    title="常用工具"
    entries={[
      { label: '收货地址', icon: 'location', page: 'zeladdress_list' },
      { label: '我的收藏', icon: 'star', page: 'zelstar_list' },
      { label: '优惠券', icon: 'coupon', page: 'zelcoupon_mycoupon' },
      { label: '我的发票', icon: 'receipt', page: 'zelpiao_receiptlist' },
      { label: '联系客服', icon: 'headset', page: 'zelsts_support' },
    ]}
  />
);

/** For those who sell for others, and those who may want to. */
export function DistributionCard({ member, summary }: MemberProps) {
  // The whole card depends on the module. Inside it, only the application to become a distributor
  // looks at the member, and it is meant for those who are not one yet.
  if (!summary.brellixs?.zelpsp) return null;
  return (
    <TileCard
      title="分销中心"
      entries={[
        {
          label: '申请分销',
          icon: 'edit',
          page: 'zelpsp_apply',
          when: !isDistributor(member.siteuser_id__toone),
        },
        { label: '分销中心', icon: 'building', page: 'zelpsp_pshop' },
        { label: '查看订单', icon: 'order', page: 'zelpsp_order' },
        { label: '邀请好友', icon: 'follow', page: 'zelpsp_share' },
        { label: '余额提现', icon: 'coins', page: 'zelpsp_withdraw' },
      ]}
    />
  );
}

/** What the tenant's modules offer. */
export function MoreCard({ summary: { brellixs: on = {} }, onLogout }: Props & { onLogout: Handler }) {
  // `on` falls back to an empty record, so a summary without modules makes each flag undefined
  // instead of throwing. The fallback covers undefined, not null. One flag often rules several
  // tiles, as `zeltuan` does for the group purchases and the member's own. Logging out depends on
  // no module, and calls the handler it was given instead of opening a page.
  return (
    <TileCard
      title="更多功能"
      entries={[
        { label: '去领券', icon: 'coupon', page: 'zelcoupon_list', when: on.zelcoupon },
        { label: '去拼团', icon: 'users', page: 'zeltuan_grouponlist', when: on.zeltuan },
        { label: '我的拼团', icon: 'heart', page: 'zeltuan_groupontuanlist', when: on.zeltuan },
        { label: '去秒杀', icon: 'clock', page: 'zelkill_seckilllist', when: on.zelkill },
        { label: '我的秒杀', icon: 'bag', page: 'zelkill_myseckill', when: on.zelkill },
        { label: '积分商城', icon: 'gift', page: 'zelcred_list', when: on.zelcred },
        { label: '新闻', icon: 'news', page: 'zelnews_newslist', when: on.zelnews },
        { label: '活动报名', icon: 'calendar', page: 'zelevent_list', when: on.zelcheckin },
        { label: '知识付费', icon: 'book', page: 'zeltech_list', when: on.zeltech },
        { label: '签到', icon: 'circle-check', page: 'zelcheckin_checkin', when: on.zelcheckin },
        { label: '发布笔记', icon: 'edit', page: 'zelnote_notescreate', when: on.zelnote },
        { label: '笔记社区', icon: 'bookmark', page: 'zelnote_noteslist', when: on.zelnote },
        { label: '发布文章', icon: 'upload', page: 'zelnote_articlescreate', when: on.zelnote },
        { label: '文章社区', icon: 'document', page: 'zelnote_articleslist', when: on.zelnote },
        { label: '发短视频', icon: 'video', page: 'zelnote_shortvideoscreate', when: on.zelnote },
        { label: '短视频', icon: 'play', page: 'zelnote_shortvideoslist', when: on.zelnote },
        { label: '发动态', icon: 'send', page: 'zelnote_feedcreate', when: on.zelnote },
        { label: '动态列表', icon: 'aperture', page: 'zelnote_feedslist', when: on.zelnote },
        { label: '系统设置', icon: 'settings', page: 'zelsts_settings', when: on.zelnote },
        { label: '关于', icon: 'info', page: 'zelsts_about', when: on.zelnote },
        { label: '退出登录', icon: 'sign-out', onClick: onLogout },
      ]}
    />
  );
}

interface TileCardProps {
  title: string;
  /**
   * Drawn in the order given, five to a row.
   */
  entries: Tile[];
  /** Stands at the other end of the title. */
  children?: ReactNode;
}

/**
 * The common frame of the tile cards: a title line above a grid. The title is translated here,
 * while the entries are handed on as they are.
 */
function TileCard({ title, entries, children }: TileCardProps) {
  const { t } = usePage();
  const s = useStyles();
  // The head spreads its content to both ends, so `children` land opposite the title; without them
  // the title simply stays at the start.
  return (
    <Card>
      <View style={s.head}>
        <Txt style={s.title}>{t(title)}</Txt>
        {children}
      </View>
      <EntryGrid entries={entries} columns={5} height={62} badge={badge} />
    </Card>
  );
}

/**
 * Made once, outside the component, so the grid gets the same object in each draw. Its sizes are
 * plain numbers and do not pass through `pm`.
 */
const badge = { fontSize: 12, lineHeight: 16 };

/**
 * One set of styles for the cards above, so a change can reach further than it seems: `title`
 * serves both the promotions and the tile cards, `note` also the link to all orders. The negative
 * top margin of `promotion` pulls that card up over whatever stands before it. `words` takes the
 * free width, which keeps the icon at the far end.
 */
const useStyles = partStyles((pm) => ({
  promotion: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: -pm(30),
    marginHorizontal: pm(10),
    borderRadius: pm(theme.radius),
    ...gradient('135deg', '#FDD1A0', '#FFFCDD'),
  },
  divider: { width: 1, height: pm(30), backgroundColor: '#f0c9a0' },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: pm(5), padding: pm(12) },
  words: { flex: 1, gap: pm(5) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  title: { fontSize: pm(13), fontWeight: 'bold' },
  tag: {
    paddingHorizontal: pm(4),
    borderRadius: pm(3),
    overflow: 'hidden',
    fontSize: pm(9),
    color: '#ffffff',
    backgroundColor: '#F94228',
    ...gradient('90deg', '#FD8045', '#F94228'),
  },
  note: { fontSize: pm(10), color: theme.colors.quiet },

  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: pm(12),
    paddingHorizontal: pm(12),
  },
  all: { flexDirection: 'row', alignItems: 'center' },
}));
