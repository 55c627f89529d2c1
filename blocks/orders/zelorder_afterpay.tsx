/*
 * Shows what has become of an order after payment and keeps it up to date while the page is open.
 * Each show loads the order and then starts a watch that loads it again and again; hiding the page
 * ends that watch. The view follows the state of the order: headline, receipt and buttons are all
 * chosen from the last record that came. Replies that a newer request has overtaken are dropped.
 */
import { View } from 'react-native';

import { dateformat, priceformat } from '@/api/filters';
import { openOrderDetail } from '@/blocks/shared/order/order-records';
import { Button } from '@/blocks/shared/page/button';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { defineScreen } from '@/frame/define-screen';
import { withLoading } from '@/frame/dialogs';
import { gatedShow, latest, wait } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Order, OrderRecord } from '@/records/order';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';
import { Svg } from '@/toolkit/views/svg';
import { Txt } from '@/toolkit/views/text';

interface State {
  /**
   * Null until the first load succeeds. A failed reload leaves the last good record in place.
   */
  order: OrderRecord | null;
  /** The page of a group purchase. */
  related_url: string;
  refresherTriggered: boolean;
}

/**
 * Title and hint are untranslated here; `Headline` puts them through `t`.
 */
interface Status {
  icon: IconName;
  title: string;
  hint?: string;
}

/**
 * Only the two states around the payment have words of their own. For any other state the title is
 * the display text that came with the order, and there is no hint.
 */
function statusOf({ state, _state_display }: Order): Status {
  if (state === 'topay') return { icon: 'clock', title: '正在确认支付结果', hint: '如已支付请等待页面刷新' };
  if (state === 'tosend') return { icon: 'circle-check', title: '支付成功', hint: '感谢您的支持' };
  return { icon: 'order', title: _state_display };
}

export const ScreenAppkelvorazelorderafterpay = defineScreen<State>()({
  type: '538619',
  navBar: {
    theme: 'dark',
    headerBackgroundColor: theme.colors.accent,
  },
  needs: ['order'],

  workflowStoreOptionsFactory: (p) => {
    // Each call gives a check that holds until the next call. Watches and loads are counted apart,
    // so a new load does not end the watch.
    const newestWatch = latest();
    const newestLoad = latest();
    // Kept outside the state because nothing draws it. It outlives a hide and a show, so returning
    // to a page that still fails does not bring the same alert again.
    let isFailureTold = false;

    return {
      actions: {
        onCreateState: () => ({ order: null, related_url: '', refresherTriggered: false }),

        onShow: gatedShow(p, async ({ dispatch }) => {
          if (!p.query.order_uuid) return;
          // Taken before the load, so that a hide during the load already ends the watch that is
          // about to start.
          const isWatching = newestWatch();
          await dispatch('loadOrder');
          void dispatch('watch', isWatching);
        }),

        /** A payment may be confirmed late: while the page is looked at, it follows the order. */
        async watch({ state, dispatch }, isWatching: () => boolean) {
          // While the order waits for its payment, a round loads it after 3 seconds and again 5
          // seconds later; in any other state it loads once in 5 seconds. The loop does not stop
          // when the payment is confirmed, so later changes show too.
          while (isWatching() && p.isFocused()) {
            if (state.order?.data.state === 'topay')
              await withLoading(p, async () => {
                await wait(3000);
                if (isWatching()) await dispatch('loadOrder');
              });
            // This wait stands outside `withLoading`, so the loading sign rests between two
            // rounds.
            await wait(5000);
            if (isWatching() && p.isFocused()) await dispatch('loadOrder');
          }
        },

        /** Ends the watch. */
        onHide: () => void newestWatch(),

        async loadOrder({ commit }) {
          const isNewest = newestLoad();
          const uuid = p.query.order_uuid!;
          const { object, related_url = '' } = await p.app.run('zelorder_order.get_payment_data', { uuid });
          // An overtaken reply leaves before it can touch the order or `isFailureTold`. Otherwise
          // a slow old reply could put `topay` back over a newer `tosend`.
          if (!isNewest()) return;
          if (object) commit('setState', { 'state.order': object, 'state.related_url': related_url });
          else if (!isFailureTold) p.alert('提示', '订单加载错误');
          // A success clears the flag. Of the run fail, fail, success, fail, the first and the
          // last failure are told.
          isFailureTold = !object;
        },

        goOrderDetail: ({ state }) => openOrderDetail(p, state.order!, { redirectTo: true }),
        viewLink: ({ state }) => p.goToHref(state.related_url, { redirectTo: true }),
        clickIndex: () => p.goToHome({ redirectTo: true }),

        /** Only shows that it was pulled: the order is read every few seconds anyway. */
        async refresh({ commit }) {
          commit('setState', { 'state.refresherTriggered': true });
          await wait(100);
          commit('setState', { 'state.refresherTriggered': false });
        },
      },
    };
  },

  createStyles: (pm) => ({
    page: { flex: 1 },
    buttons: { flexDirection: 'row', justifyContent: 'center', gap: pm(15), marginTop: pm(34) },
    note: { marginTop: pm(15), textAlign: 'center', fontSize: pm(11), color: theme.colors.quiet },
  }),

  // The way to the order is open in every state. The group purchase button needs a paid order of
  // type `groupon` and a link; the home button appears once the order is neither `topay` nor
  // `tosend`.
  render: ({ state: { order, related_url, refresherTriggered }, on, s, t }) => {
    // `order` starts as null and is read here without a check, which relies on the screen naming
    // it in `needs`.
    const { state, type } = order.data;
    return (
      <Scroll showScrollbar style={s.page} refreshing={refresherTriggered} onRefresh={on('refresh')}>
        <Headline {...statusOf(order.data)} />
        <ReceiptCard order={order} />
        <View style={s.buttons}>
          <Button {...BUTTON} color={theme.colors.accent} onClick={on('goOrderDetail')}>
            查看订单
          </Button>
          {state === 'tosend' && type === 'groupon' && related_url !== '' && (
            <Button {...BUTTON} look="white" onClick={on('viewLink')}>
              拼团详情
            </Button>
          )}
          {state !== 'topay' && state !== 'tosend' && (
            <Button {...BUTTON} look="white" onClick={on('clickIndex')}>
              去首页
            </Button>
          )}
        </View>
        {state === 'topay' && <Txt style={s.note}>{t('如果已支付请等待页面自动更新')}</Txt>}
      </Scroll>
    );
  },
});

/**
 * Stands below the screen that uses it, which works because `render` runs only after the whole
 * module has been read.
 */
const BUTTON = { width: 120, height: 35 };

/**
 * Ends with a band in the same colour as the header, whose slot the receipt card is laid over.
 */
function Headline({ icon, title, hint }: Status) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <>
      <View style={s.header}>
        <Icon name={icon} size={pm(46)} color="#ffffff" />
        <View style={s.words}>
          <Txt lines={1} style={s.title}>
            {t(title)}
          </Txt>
          {hint && (
            <Txt lines={1} style={s.hint}>
              {t(hint)}
            </Txt>
          )}
        </View>
      </View>
      <View style={s.band}>
        <View style={s.slot} />
      </View>
    </>
  );
}

/** Comes out of the slot above it, and ends in a torn edge. */
function ReceiptCard({ order: { created, data } }: { order: OrderRecord }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <>
      <View style={s.card}>
        <View style={s.shade} />
        <View style={s.amount}>
          <Txt>{t('￥')}</Txt>
          <Txt style={s.sum}>{priceformat(data.price, 'int')}</Txt>
        </View>
        <InfoRow label="订单编号：">{data.order_id}</InfoRow>
        <InfoRow label="商品名称：" lines={1}>
          {data.product_name}
        </InfoRow>
        <InfoRow label="下单时间：">{dateformat(created, 'datetime')}</InfoRow>
      </View>
      <Svg xml={tornEdge} style={s.edge} />
    </>
  );
}

/**
 * Draws the top edge to the right and comes back in 28 teeth, each 10 wide and 6 deep: 28 × 10 =
 * 280, the width of the card. Another card width needs another number of teeth.
 */
const tornEdge = `<svg viewBox="0 0 280 6" preserveAspectRatio="none"><path fill="#fff" d="M0 0h280${'l-5 6l-5-6'.repeat(28)}z"/></svg>`;

/**
 * The measures of band, slot and card depend on each other. The band is 30 high and the card moves
 * up by 25, so it begins 5 below the top of the band, at the middle of the 10 high slot. The slot
 * is 300 wide and the card 280, which leaves 10 of the slot showing on either side.
 */
const useStyles = partStyles((pm) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(15),
    height: pm(114),
    paddingHorizontal: pm(20),
    backgroundColor: theme.colors.accent,
  },
  words: { flexShrink: 1, gap: pm(6) },
  title: { fontSize: pm(18), fontWeight: 'bold', color: '#ffffff' },
  hint: { fontSize: pm(12), color: '#ffffff' },
  band: { height: pm(30), alignItems: 'center', backgroundColor: theme.colors.accent },
  slot: { width: pm(300), height: pm(10), borderRadius: pm(5), backgroundColor: '#c3141f' },

  card: {
    width: pm(280),
    alignSelf: 'center',
    gap: pm(16),
    marginTop: -pm(25),
    paddingHorizontal: pm(15),
    paddingBottom: pm(18),
    backgroundColor: theme.colors.card,
  },
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: pm(10),
    ...gradient('135deg', '#E62234', '#ffffff00'),
  },
  amount: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'center',
    paddingTop: pm(30),
    paddingBottom: pm(20),
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.hairline,
  },
  sum: { fontSize: pm(20), fontWeight: 'bold' },
  edge: { width: pm(280), height: pm(6), alignSelf: 'center' },
}));
