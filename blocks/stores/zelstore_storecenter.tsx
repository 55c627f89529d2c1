/*
 * Gives a store's owner a panel with the store's state and figures, a button to pause or resume
 * business, and a way to its details. onShow loads the record, then marks the page ready, then
 * warns a member who has no store. changeState asks the server for the opposite state and loads
 * the record again, so what is drawn comes from the server's answer. Business draws the panel and
 * copes with a missing store.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { TextStrip } from '@/blocks/components/text-strip';
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { yuanShort } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { refused, sendChange, toast } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  /** Null for a member without a store. */
  item: ServerRecord<Store> | null;
  /**
   * Needed beside item because null is a valid outcome there: needs names this flag, so a member
   * without a store still gets the page.
   */
  ready: boolean;
}

export const ScreenAppkelvorazelstorestorecenter = defineScreen<State>()({
  type: '538553',
  needs: ['ready'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ item: null, ready: false }),

      onShow: gatedShow(p, async ({ state, commit, dispatch }) => {
        // A falsy result ends the run before the alert, so a failed load is not mistaken for a
        // member without a store.
        if (!(await dispatch('loadItem'))) return;
        commit('setState', { 'state.ready': true });
        // item is read from state here, after the load; taking it out in the parameter list would
        // give the value from before. The flag is set first, so the page's frame is not held back
        // by the missing store.
        if (!state.item) p.alert('提示', '仅限商家查看该页面');
      }),

      loadItem: loadInto<State>()('item', async () => {
        const reply = await p.app.run('zelstore_store_admin.get_store_info');
        // undefined marks a refused reply, null an accepted one without a store. onShow relies on
        // null not counting as a failure.
        return refused(p, reply, '操作错误(action6)') ? undefined : (reply.object ?? null);
      }),

      changeState: busyGuard(async ({ state: { item }, dispatch }) => {
        // item is present because Business draws the button only for a store. 'open' leads to
        // 'pause', and every other state leads to 'open', in step with the button's wording.
        const next = item!.data.state === 'open' ? 'pause' : 'open';
        await sendChange(p, () => p.app.run('zelstore_web.change_state', { state: next }), {
          failure: '操作错误(action12)',
          done: () => toast(p, next === 'open' ? '开始营业了，加油哦' : '辛苦了，请好好休息一下吧~'),
          // Fetches the record anew instead of patching state, as the wording in _state_display
          // comes with the record too.
          show: () => dispatch('loadItem'),
        });
      }),

      changeInfo: () => p.app.goToPappUrl('zelstore_apply'),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    notice: { paddingHorizontal: pm(10), backgroundColor: '#fff9e8' },
    noticeText: { color: '#ff6600' },
    info: {
      flexDirection: 'row',
      alignItems: 'center',
      height: pm(80),
      margin: pm(10),
      paddingHorizontal: pm(15),
      boxShadow: '0 5px 20px rgba(0, 0, 0, 0.06)',
    },
    infoWords: { flex: 1, gap: pm(5) },
    infoTitle: { fontSize: pm(14), fontWeight: 'bold' },
    infoNote: { fontSize: pm(11), color: theme.colors.quiet },
  }),

  // item may be null here even when the page is ready, hence the optional access throughout.
  render: ({ state: { item }, on, s, t, pm }) => (
    <Scroll showScrollbar style={s.page}>
      {item?.data.isSoonEnd && (
        <TextStrip value={t(item.data.soonEndTip)} containerStyle={s.notice} valueStyle={s.noticeText} />
      )}
      <Business store={item?.data} onChange={on('changeState')} />
      <Card style={s.info} onClick={on('changeInfo')}>
        <View style={s.infoWords}>
          <Txt style={s.infoTitle}>{t('店铺信息')}</Txt>
          <Txt style={s.infoNote}>{t('前往更新店铺信息')}</Txt>
        </View>
        <Icon name="store" size={pm(44)} color={theme.colors.accent} />
      </Card>
    </Scroll>
  ),
});

/**
 * States not listed here have no colour, and Business then leaves out the whole line with dot and
 * wording.
 */
const stateColors: Partial<Record<Store['state'], string>> = { open: '#07c160', pause: '#ff6600' };

/** How the store does. A member without one sees the frame only. */
function Business({ store, onChange }: { store?: Store; onChange: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  // A colour implies a store, which is why the state line can read _state_display without a check.
  const color = store && stateColors[store.state];
  // The keys serve as captions and as React keys, and their order is the order on screen. Without
  // a store the values are undefined while the captions stay; a store without avg_price is shown
  // with the price for 0.
  const figures = {
    店铺销量: store?.sales,
    综合评分: store?.score,
    人均消费: store && yuanShort(store.avg_price ?? 0),
    用户评价: store?.reviews_count,
  };
  return (
    <View style={s.business}>
      <View style={s.line}>
        <View style={s.identity}>
          <View style={s.line}>
            {store?.is_own && <Tag look="filled">自营</Tag>}
            <Txt lines={1} style={s.name}>
              {t(store?.name)}
            </Txt>
          </View>
          {color && (
            <View style={s.line}>
              <View style={[s.dot, { backgroundColor: color }]} />
              <Txt style={[s.state, { color }]}>{t(store._state_display)}</Txt>
            </View>
          )}
        </View>
        {store && (
          <Button width={70} height={26} onClick={onChange}>
            {store.state === 'open' ? '暂停营业' : '开始营业'}
          </Button>
        )}
      </View>
      <View style={s.figures}>
        {Object.entries(figures).map(([label, value]) => (
          <View key={label} style={s.figure}>
            <Txt style={s.label}>{t(label)}</Txt>
            <Txt lines={1} style={s.value}>
              {t(value)}
            </Txt>
          </View>
        ))}
      </View>
      <View style={s.line}>
        <Txt style={s.tools}>{t('我的工具')}</Txt>
        <Txt style={s.label}>
          {t('合作有效期至 ')}
          {dateformat(store?.end_date, 'date')}
        </Txt>
      </View>
    </View>
  );
}

/**
 * The panel's height is fixed, so it is the same with and without a store: 167 less twice 15 of
 * padding leaves 137 for its three rows, which space-between spreads out.
 */
const useStyles = partStyles((pm) => ({
  business: {
    justifyContent: 'space-between',
    height: pm(167),
    padding: pm(15),
    ...gradient('180deg', '#ffe3e4', theme.colors.page),
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  identity: { flex: 1, gap: pm(6) },
  name: { flexShrink: 1, fontSize: pm(15), fontWeight: 'bold' },
  dot: { width: pm(6), height: pm(6), borderRadius: pm(3) },
  state: { fontSize: pm(11) },

  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center', gap: pm(5) },
  label: { fontSize: pm(10), color: '#666666' },
  value: { fontSize: pm(14), fontWeight: 'bold' },
  tools: { flex: 1, fontSize: pm(13), fontWeight: 'bold' },
}));
