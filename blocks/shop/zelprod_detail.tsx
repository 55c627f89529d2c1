/*
 * Draws the page of one product from the state that `productStore` keeps: a scroll of cards and
 * three tabs, a bottom bar, and two popups above them. Taps leave as named actions through
 * `on(...)`, while `set(...)` binds the active tab, the chosen sku and the quantity straight to
 * their state fields. Each change comes back through `render`, so the components here keep no
 * state of their own. Both popups open and close by flags in that same state and work on the
 * `item` that the page beneath them shows.
 */
import { View } from 'react-native';

import { DisplayRichtext } from '@/api/richtext';
import { CountBadge } from '@/blocks/components/count-badge';
import { TabBar } from '@/blocks/components/tab-bar';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { ReviewBlock } from '@/blocks/shared/product/review-block';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { OptionSheet, SkuPictures } from './option-sheet';
import { Attributes, FactsCard, Offer, OffersCard, PriceCard, StoreCard } from './product-cards';
import { ProductGallery } from './product-gallery';
import { productStore, type State } from './zelprod_detail.store';

/**
 * The ids are what `activeTab` holds, and `render` compares them one by one, so a tab added here
 * without a branch there shows an empty body. The names stay untranslated at this point, because
 * `t` is only at hand during rendering.
 */
const tabs = [
  { id: 'default', name: '详情' },
  { id: 'attribute', name: '属性' },
  { id: 'comment', name: '评价' },
] as const;

/**
 * Two calls, because TypeScript cannot take one type argument by hand and infer the others in the
 * same call: the empty first one fixes `State`, and the second infers the rest from the object.
 */
export const ScreenAppkelvorazelproddetail = defineScreen<State>()({
  type: '538461',
  // The title follows the state because the name comes with the product. `render` reads `item`
  // unguarded, under `needs: ['item']`; here it may still be missing, and the title is then
  // undefined.
  navBar: ({ state }) => ({ title: state.item?.data.name }),
  needs: ['item'],
  workflowStoreOptionsFactory: productStore,

  // The width of `description` has to equal the `contentWidth` that `render` passes to the rich
  // text, both pm(300), or the text is laid out for another width than its box. `icons` takes
  // whatever room the two buttons of fixed width leave.
  createStyles: (pm) => ({
    page: { flex: 1 },
    tabs: { marginTop: pm(10), backgroundColor: theme.colors.card },
    body: { minHeight: pm(50) },
    description: { width: pm(300), alignSelf: 'center' },
    icons: { flex: 1, flexDirection: 'row' },
  }),

  // The gallery is keyed by the product's uuid, so another product mounts a new gallery instead of
  // inheriting the state of the last one. A tab's content is mounted only while its tab is active;
  // the reviews, for example, are mounted anew each time their tab is chosen.
  render: ({ state, on, set, s, t, pm }) => {
    // `config` and `storeObject` may be missing while the page is already drawn: without the first
    // the price card gets no share handler, without the second the store card is left out.
    const { item, config, storeObject, sku, activeTab, isStar } = state;
    return (
      <>
        <Scroll showScrollbar style={s.page} refreshing={state.refresherTriggered} onRefresh={on('refresh')}>
          <ProductGallery
            key={item.uuid}
            media={item.data.images}
            onClick={(entry) => on('showPicture', entry)}
          />
          <PriceCard item={item} onShare={config && !config.is_show_app_forward ? on('share') : undefined} />
          <FactsCard item={item} />
          {storeObject && <StoreCard store={storeObject} onClick={on('gotoStore')} />}
          <OffersCard title="会员优惠">
            {item.extraData.memberBenefits.map(({ id, data }) => (
              <Offer key={id} tag="会员折扣" text={data.summary} onClick={on('showOffer', data.summary)} />
            ))}
          </OffersCard>
          <OffersCard title="优惠券活动">
            {item.extraData.couponActivitys.map((activity) => (
              <Offer
                key={activity.id}
                tag="优惠券"
                text={activity.data.name}
                onClick={on('gotoCoupons', activity.uuid)}
              />
            ))}
          </OffersCard>
          <View style={s.tabs}>
            <TabBar
              tabs={tabs.map(({ id, name }) => ({ id, name: t(name) }))}
              value={activeTab}
              onChange={set('activeTab')}
            />
            <View style={s.body}>
              {activeTab === 'default' && (
                <DisplayRichtext
                  value={item.data.description}
                  contentWidth={pm(300)}
                  fontSize={pm(12)}
                  style={s.description}
                />
              )}
              {activeTab === 'attribute' && <Attributes item={item} config={config} />}
              {activeTab === 'comment' && (
                <ReviewBlock type="zelprod_product" filters={{ data__product_uuid: item.uuid }} />
              )}
            </View>
          </View>
        </Scroll>

        <BottomBar height={45}>
          <View style={s.icons}>
            <BarIcon icon="home" label="首页" onClick={on('gotoHome')} />
            <BarIcon icon="cart" label="购物车" count={state.cartCount} onClick={on('gotoCart')} />
            <BarIcon
              icon="star"
              filled={isStar}
              color={isStar ? theme.colors.accent : undefined}
              label={isStar ? '已收藏' : '收藏'}
              onClick={on('toggleStar')}
            />
          </View>
          <Button width={88} height={32} color="#f4be43" onClick={on('addToCart')}>
            加入购物车
          </Button>
          <Button width={88} height={32} onClick={on('buyNow')}>
            立即购买
          </Button>
        </BottomBar>

        <Popup value={state.showSelect} onValueChange={on('closeSheet')}>
          <OptionSheet
            item={item}
            sku={sku}
            quantity={state.quantity}
            onSku={set('sku')}
            onQuantity={set('quantity')}
            onPicture={on('openSkuPictures')}
            onConfirm={on('buyConfirm')}
            onClose={on('closeSheet')}
          />
        </Popup>
        <Popup value={state.showSkuItems} position="center" onValueChange={on('closeSkuPictures')}>
          <SkuPictures
            item={item}
            index={state.currentSkuIndex}
            onTurn={on('turnSkuPictures')}
            onClose={on('closeSkuPictures')}
          />
        </Popup>
      </>
    );
  },
});

interface BarIconProps {
  icon: IconName;
  filled?: boolean;
  /**
   * Undefined counts as left out, so a product that is not starred gets the default colour of
   * `BarIcon`, as the home icon does.
   */
  color?: string;
  /**
   * Source text, not yet translated: `BarIcon` passes it through `t` itself.
   */
  label: string;
  /**
   * Given by the cart alone; the other icons still mount a `CountBadge`, with an undefined value.
   */
  count?: number;
  onClick: Handler;
}

/**
 * Icon and caption form one column that can be pressed as a whole. The badge is positioned
 * absolutely inside it, so a count that appears or grows moves neither of them.
 */
function BarIcon({ icon, filled, color = '#07c160', label, count, onClick }: BarIconProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.icon} onClick={onClick}>
      <Icon name={icon} filled={filled} size={pm(18)} color={color} />
      <Txt lines={1} style={s.caption}>
        {t(label)}
      </Txt>
      <View style={s.count}>
        <CountBadge value={count} fontSize={9} lineHeight={12} />
      </View>
    </Press>
  );
}

/**
 * Stands below its user, which works because `BarIcon` calls it while rendering, after the module
 * has been evaluated. The negative `top` lifts the badge pm(5) above the edge of the icon column.
 */
const useStyles = partStyles((pm) => ({
  icon: { width: pm(38), alignItems: 'center', gap: pm(3) },
  caption: { fontSize: pm(9) },
  count: { position: 'absolute', top: -pm(5), right: pm(5) },
}));
