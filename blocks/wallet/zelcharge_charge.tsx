/*
 * Offers the recharge products as tiles, orders the chosen one and hands the new order to the
 * payment page. A show loads the member and the products side by side. `activeItem` ties the parts
 * together: loading or tapping sets it, the tiles mark it, and `submitOrder` reads it. Visitors
 * can look at the sums, but ordering passes through the login gate.
 */
import { View } from 'react-native';

import { formatByTemplate } from '@/api/filters';
import { BalanceBand, BAND_COLOR } from '@/blocks/shared/member/balance-band';
import { loadMember } from '@/blocks/shared/member/member';
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { yuanShort } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, loadInto, loginGate } from '@/frame/guards';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { Customer } from '@/records/member';
import type { RechargeProduct } from '@/records/recharge';
import type { ServerRecord } from '@/records/reply';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

type Product = ServerRecord<RechargeProduct>;

interface State {
  member: ServerRecord<Customer> | null;
  /**
   * Null until the first load, which draws `NotLoaded`; an empty list draws the card without
   * tiles.
   */
  items: Product[] | null;
  /**
   * Undefined before the first load, and after a load that brought no products.
   */
  activeItem: Product | undefined;
}

export const ScreenAppkelvorazelchargecharge = defineScreen<State>()({
  type: '552563',
  navBar: { headerBackgroundColor: BAND_COLOR },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ member: null, items: null, activeItem: undefined }),

      // Neither load needs the other's result, so the tiles don't have to wait for the balance.
      onShow: ({ dispatch }) => Promise.all([dispatch('loadUserInfo'), dispatch('loadRechargeData')]),

      loadUserInfo: loadInto<State>()('member', () => loadMember(p, 'zeluser_member_web')),

      /** The choice stays while it is on offer. */
      async loadRechargeData({ state, commit }) {
        // One request for at most 100 products; no second page is asked for.
        const { objects } = await p.app.run('zelcharge_product_web.list', {
          limit: 100,
          offset: 0,
          filters: {},
        });
        // Matched by id, because a reload brings new objects. The fresh record replaces the old
        // one, so a price changed meanwhile is the one confirmed later. If the chosen product is
        // gone, the first takes its place; with an empty list that is undefined.
        const chosen = objects.find(({ id }) => id === state.activeItem?.id);
        commit('setState', { 'state.items': objects, 'state.activeItem': chosen ?? objects[0] });
      },

      // Stores the whole record that the tile was bound to, since `submitOrder` needs its price
      // and uuid.
      selectItem: ({ commit }, { context }: Tap<Product>) =>
        commit('setState', { 'state.activeItem': context.eventData }),

      submitOrder: busyGuard(
        loginGate(p, async ({ state: { activeItem: product } }) => {
          // With an empty list the button is still drawn, and a tap on it ends here.
          if (!product) return;
          const { price, credit_price } = product.data;
          // A gift of 0 or a missing one adds nothing to the question. With 100 and a gift of 10
          // it reads "是否确定充值 100 元(赠送 10 元)？"; without a gift, "是否确定充值 50 元？".
          const gift = credit_price ? `(赠送 ${yuanShort(credit_price)} 元)` : '';
          if (!(await confirm(p, `是否确定充值 ${yuanShort(price)} 元${gift}？`))) return;
          // Names the product by uuid and sends no sum: the price in the question is for the
          // member's eyes.
          const order = { charge_product_uuid: product.uuid };
          // Kept as a function so that the request doesn't start before `withLoading` calls it.
          const send = () => p.app.run('zelcharge_user.submit_charge', order);
          const reply = await withLoading(p, send, { mask: true });
          // Has to come before `reply.order!` is read below: that assertion relies on refused
          // replies having been turned away here.
          if (refused(p, reply)) return;
          toast(p, '订单提交成功');
          // The order exists by now whether or not the member is still here. If they have moved on
          // during the wait, the payment page must not push itself in front of what they are
          // looking at.
          if (p.isFocused())
            p.app.goToPappUrl('zelorder_payment', { order_uuid: reply.order!.uuid }, { redirectTo: true });
        }),
      ),
    },
  }),

  // The negative margin pulls the card 15 up over the balance band. Visitors have no band, so
  // `alone` turns this into a gap of 10; it has to follow `card` in the style array to win.
  createStyles: (pm) => ({
    page: { flex: 1 },
    card: { marginHorizontal: pm(10), marginTop: -pm(15), padding: pm(15), gap: pm(12) },
    alone: { marginTop: pm(10) },
    title: { fontSize: pm(14), fontWeight: 'bold' },
    tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: pm(10) },
    tip: { fontSize: pm(10), lineHeight: pm(16), color: theme.colors.quiet },
    submit: { alignItems: 'center' },
  }),

  render: ({ state: { member, items, activeItem }, p, on, s, t }) => {
    // Undefined until the member has loaded; the band then shows an empty value rather than a
    // balance of 0.
    const siteuser = member?.data.siteuser_id__toone;
    const isVisitor = !p.getLoginSiteuserId();
    return (
      <Scroll style={s.page}>
        {!isVisitor && (
          <BalanceBand
            value={siteuser ? yuanShort(siteuser.pshop_money) : ''}
            label="我的余额(元)"
            avatar={siteuser?._display_avatar ?? null}
          />
        )}
        {items ? (
          <Card style={[s.card, isVisitor && s.alone]}>
            <Txt style={s.title}>{t('余额充值')}</Txt>
            <View style={s.tiles}>
              {items.map((product) => (
                <ProductTile
                  key={product.id}
                  product={product.data}
                  chosen={product.id === activeItem?.id}
                  onClick={on('selectItem', product)}
                />
              ))}
            </View>
            <Txt style={s.tip}>
              {t(
                '充值需知：充值支付后自动赠送对应金额；因为充值产品的特殊性充值完成一律不退款；如有任何问题请联系客服。',
              )}
            </Txt>
            <View style={s.submit}>
              <Button width={260} onClick={on('submitOrder')}>
                立即充值
              </Button>
            </View>
          </Card>
        ) : (
          <NotLoaded />
        )}
      </Scroll>
    );
  },
});

interface TileProps {
  product: RechargeProduct;
  chosen: boolean;
  onClick: Handler;
}

/**
 * The default of 0 makes a missing gift behave like a gift of nothing: the second line is left
 * out.
 */
function ProductTile({ product: { price, credit_price = 0 }, chosen, onClick }: TileProps) {
  const { t } = usePage();
  const s = useStyles();
  // `${t1}` stands in plain quotes, so it is a placeholder for `formatByTemplate` and not filled
  // in by JavaScript. Translating first and filling in afterwards lets one dictionary entry serve
  // any sum: "${t1}元" with 100 becomes "100元".
  const sum = (template: string, fen: number) => formatByTemplate(t(template), { t1: yuanShort(fen) });
  // The chosen tile gets no handler, as tapping it again would change nothing.
  return (
    <Press style={[s.tile, chosen && s.chosen]} onClick={chosen ? undefined : onClick}>
      <Txt lines={1} style={[s.price, chosen && s.chosenPrice]}>
        {sum('${t1}元', price)}
      </Txt>
      {credit_price > 0 && (
        <Txt lines={1} style={[s.gift, chosen && s.chosenGift]}>
          {sum('赠送${t1}元', credit_price)}
        </Txt>
      )}
      {chosen && <Txt style={s.badge}>{t('当前选择')}</Txt>}
    </Press>
  );
}

/**
 * `overflow: 'hidden'` on the tile clips the badge, which sits flush in the top left corner, to
 * the rounded border. The `chosen…` styles override their plain counterparts because they come
 * later in the style arrays.
 */
const useStyles = partStyles((pm) => ({
  tile: {
    width: pm(130),
    minHeight: pm(70),
    paddingVertical: pm(14),
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(4),
    borderWidth: 1,
    borderColor: '#f2f2f2',
    borderRadius: pm(8),
    backgroundColor: '#f8f8f8',
    overflow: 'hidden',
  },
  chosen: { borderColor: '#F24D0C', backgroundColor: '#FFF9F6' },
  price: { fontSize: pm(16), fontWeight: 'bold' },
  chosenPrice: { color: '#F24D0C' },
  gift: { fontSize: pm(11), color: theme.colors.quiet },
  chosenGift: { color: '#FF9C6B' },
  badge: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: pm(6),
    borderBottomRightRadius: pm(8),
    fontSize: pm(9),
    paddingVertical: pm(1),
    color: '#ffffff',
    backgroundColor: theme.colors.accent,
    ...gradient('90deg', ...theme.accentGradient),
  },
}));
