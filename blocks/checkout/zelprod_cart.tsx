import { View } from 'react-native';

import { Tick } from '@/blocks/shared/form/tick';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Card } from '@/blocks/shared/page/cards';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Popup } from '@/page-runtime/views/popup';
import { Press } from '@/page-runtime/views/press';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';

import { CartItemRow } from './cart-row';
import { GroupPromotions, PromotionLine } from './group-promotions';
import { RedPill, SettleBar } from './settle-bar';
import { cartStore, isAllSelect, type State } from './zelprod_cart.store';

export const ScreenAppkelvorazelprodcart = defineScreen<State>()({
  type: '538462',
  navBar: { title: '购物车' },
  needs: ['isLoad'],
  workflowStoreOptionsFactory: cartStore,

  createStyles: (pm) => ({
    notice: { alignItems: 'center', gap: pm(15), marginTop: pm(100) },
    quiet: { color: theme.colors.quiet, fontSize: pm(12) },
    emptyCart: {
      width: pm(160),
      height: pm(160),
      borderRadius: pm(80),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: '#ffe3e4',
    },
    card: { marginHorizontal: pm(10), marginTop: pm(10), padding: pm(10), gap: pm(15) },
    all: { flexDirection: 'row', alignItems: 'center', height: '100%', gap: pm(5) },
    label: { fontSize: pm(12) },
    total: { fontSize: pm(13), fontWeight: 'bold' },
    popup: {
      width: pm(280),
      padding: pm(15),
      gap: pm(15),
      borderRadius: pm(10),
      backgroundColor: theme.colors.card,
    },
  }),

  render: ({ state, on, s, t, pm }) => {
    const { siteuser, cartData } = state;

    const content = () => {
      if (!siteuser || !cartData)
        return (
          <View style={s.notice}>
            <Avatar size={68} />
            <Txt style={s.quiet}>{t('您尚未登录，点击前往登录')}</Txt>
            <RedPill width={88} label="点击登录" onClick={on('login')} />
          </View>
        );
      if (!cartData.groupItems.length)
        return (
          <View style={s.notice}>
            <View style={s.emptyCart}>
              <Icon name="cart" size={pm(50)} color={theme.colors.accent} />
            </View>
            <Txt style={s.quiet}>{t('购物车空空如也')}</Txt>
          </View>
        );
      return cartData.groupItems.map((group) => (
        <Card key={group.id} style={s.card}>
          <GroupPromotions
            group={group}
            onClick={(promotion) => on('clickPromotion', promotion)}
            onShowAll={on('openPromotionPop', group.promotions)}
          />
          {group.cartitems.map((item) => (
            <CartItemRow
              key={item.id}
              item={item}
              onSelect={on('toggleSelect', item)}
              onOpen={on('handleClickItem', item)}
              onDelete={on('deleteProduct', item)}
              onQuantity={on('updateQuantity', item)}
            />
          ))}
        </Card>
      ));
    };

    return (
      <>
        <Scroll
          showScrollbar
          style={{ flex: 1 }}
          contentStyle={{ paddingBottom: pm(10) }}
          refreshing={state.refresherTriggered}
          onRefresh={on('refresh')}
        >
          {content()}
        </Scroll>
        {siteuser && cartData && cartData.groupItems.length > 0 && (
          <SettleBar label="去结算" onClick={on('clickSubmit')}>
            <Press style={s.all} onClick={on('toggleAllSelect')}>
              <Tick on={isAllSelect(cartData)} />
              <Txt style={s.label}>{t('全选')}</Txt>
            </Press>
            <Txt style={[s.label, { marginLeft: pm(15) }]}>{t('总计：')}</Txt>
            <Txt style={s.total}>{yuan(cartData.totalPrice)}</Txt>
          </SettleBar>
        )}
        <Popup value={state.showPromotion} position="center" onValueChange={on('closePromotionPop')}>
          <View style={s.popup}>
            {state.promotionItems.map((promotion) => (
              <PromotionLine
                key={promotion.id}
                promotion={promotion}
                text={promotion._display_name}
                onClick={on('clickPromotion', promotion)}
              />
            ))}
          </View>
        </Popup>
      </>
    );
  },
});
