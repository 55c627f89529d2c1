/*
 * Draws the cart from the store's state and sends each tap back to it as a named action; it holds
 * no state of its own. A visitor sees a notice to sign in, an empty cart its own notice, and any
 * other cart its groups of rows with the settle bar below. The popup lists the promotions of the
 * group that was last opened.
 */
import { View } from 'react-native';

import { Tick } from '@/blocks/shared/form/tick';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Button } from '@/blocks/shared/page/button';
import { Card, ListCard } from '@/blocks/shared/page/cards';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { CartItemRow } from './cart-row';
import { GroupPromotions, PromotionLine } from './group-promotions';
import { SettleBar } from './settle-bar';
import { cartStore, isAllSelect, type State } from './zelprod_cart.store';

/**
 * The store sets isLoad back to false when another member has signed in, so the page has to earn
 * it anew with that member's cart.
 */
export const ScreenAppkelvorazelprodcart = defineScreen<State>()({
  type: '538462',
  needs: ['isLoad'],
  workflowStoreOptionsFactory: cartStore,

  createStyles: (pm) => ({
    page: { flex: 1 },
    content: { paddingBottom: pm(10) },
    group: { gap: pm(15) },
    all: { flexDirection: 'row', alignItems: 'center', height: pm(35), gap: pm(5), marginRight: pm(15) },
    label: { fontSize: pm(12) },
    total: { fontSize: pm(13), fontWeight: 'bold' },
    popup: { width: pm(280), padding: pm(15), gap: pm(15) },
  }),

  // A record given to on comes back to the action as context.eventData; what the control itself
  // reports, such as a typed quantity, arrives beside it as data.
  render: ({ state, on, s, t }) => {
    // Both are needed: without a member there is no cart to draw, whatever cartData holds. An
    // empty cart is not null but has no groups, which is why the two notices have separate tests.
    const cart = state.siteuser && state.cartData;
    // Only the row whose id matches gets the unfinished text. The others get undefined, which
    // differs from the empty string of a cleared field. The total is compared with undefined as
    // well, because 0 is a real sum when nothing is ticked; '--' shows after a saved change whose
    // reload has failed.
    return (
      <>
        <Scroll
          showScrollbar
          style={s.page}
          contentStyle={s.content}
          refreshing={state.refresherTriggered}
          onRefresh={on('refresh')}
        >
          {!cart && <SignInNotice onClick={on('login')} />}
          {cart?.groupItems.length === 0 && <EmptyCart />}
          {cart?.groupItems.map((group) => (
            <ListCard key={group.id} style={s.group}>
              <GroupPromotions
                group={group}
                onClick={(promotion) => on('clickPromotion', promotion)}
                onShowAll={on('openPromotionPop', group.promotions)}
              />
              {group.cartitems.map((item) => (
                <CartItemRow
                  key={item.id}
                  item={item}
                  unfinished={state.unfinished?.rowId === item.id ? state.unfinished.text : undefined}
                  onSelect={on('toggleSelect', item)}
                  onOpen={on('handleClickItem', item)}
                  onDelete={on('deleteProduct', item)}
                  onQuantity={on('updateQuantity', item)}
                  onEndTyping={on('endTyping')}
                />
              ))}
            </ListCard>
          ))}
        </Scroll>
        {cart && cart.groupItems.length > 0 && (
          <SettleBar label="去结算" onClick={on('clickSubmit')}>
            <Press style={s.all} onClick={on('toggleAllSelect')}>
              <Tick on={isAllSelect(cart)} />
              <Txt style={s.label}>{t('全选')}</Txt>
            </Press>
            <Txt style={s.label}>{t('总计：')}</Txt>
            <Txt style={s.total}>{cart.totalPrice === undefined ? '--' : yuan(cart.totalPrice)}</Txt>
          </SettleBar>
        )}
        <Popup value={state.showPromotion} position="center" onValueChange={on('closePromotionPop')}>
          <Card style={s.popup}>
            {state.promotionItems.map((promotion) => (
              <PromotionLine
                key={promotion.id}
                promotion={promotion}
                text={promotion._display_name}
                onClick={on('clickPromotion', promotion)}
              />
            ))}
          </Card>
        </Popup>
      </>
    );
  },
});

/**
 * The handler comes in as a prop because on is handed to render alone.
 */
function SignInNotice({ onClick }: { onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.notice}>
      <Avatar size={68} />
      <Txt style={s.quiet}>{t('您尚未登录，点击前往登录')}</Txt>
      <Button width={88} height={32} onClick={onClick}>
        点击登录
      </Button>
    </View>
  );
}

/**
 * Deleting the last row leads here before the server has replied: the store takes the row out at
 * once and drops groups that have no rows left.
 */
function EmptyCart() {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.notice}>
      <View style={s.disc}>
        <Icon name="cart" size={pm(50)} color={theme.colors.accent} />
      </View>
      <Txt style={s.quiet}>{t('购物车空空如也')}</Txt>
    </View>
  );
}

/**
 * Both notices share these styles. The radius of disc is half its side, 80 of 160, which makes it
 * a circle; change them together.
 */
const useStyles = partStyles((pm) => ({
  notice: { alignItems: 'center', gap: pm(15), marginTop: pm(100) },
  quiet: { color: theme.colors.quiet, fontSize: pm(12) },
  disc: {
    width: pm(160),
    height: pm(160),
    borderRadius: pm(80),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#ffe3e4',
  },
}));
