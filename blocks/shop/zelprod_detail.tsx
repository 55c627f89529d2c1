import { View, type ViewStyle } from 'react-native';

import { DisplayRichtext } from '@/api/richtext';
import { BottomSpacer } from '@/blocks/components/bottom-spacer';
import { CountBadge } from '@/blocks/components/count-badge';
import { TabBar } from '@/blocks/components/tab-bar';
import { ReviewBlock } from '@/blocks/shared/product/review-block';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { gradient } from '@/page-runtime/gradient';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon, type IconName } from '@/page-runtime/views/icon';
import { Popup } from '@/page-runtime/views/popup';
import { Press } from '@/page-runtime/views/press';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';

import { OptionSheet, SkuPictures } from './option-sheet';
import { Attributes, FactsCard, Offer, OffersCard, PriceCard, StoreCard } from './product-cards';
import { ProductGallery } from './product-gallery';
import { productStore, type State } from './zelprod_detail.store';

const tabs = [
  { id: 'default', name: '详情' },
  { id: 'attribute', name: '属性' },
  { id: 'comment', name: '评价' },
] as const;

export const ScreenAppkelvorazelproddetail = defineScreen<State>()({
  type: '538461',
  navBar: ({ state }) => ({ title: state.item?.data.name }),
  needs: ['item'],
  workflowStoreOptionsFactory: productStore,

  createStyles: (pm) => ({
    tabs: { marginTop: pm(10), backgroundColor: theme.colors.card },
    body: { minHeight: pm(50) },
    description: { width: pm(300), alignSelf: 'center' },
    bar: { zIndex: 10, boxShadow: '0 0 5px rgba(0, 0, 0, 0.075)', backgroundColor: theme.colors.card },
    buttons: { flexDirection: 'row', alignItems: 'center', height: pm(45) },
  }),

  render: ({ state, on, set, s, t, pm }) => {
    const { item, config, storeObject, sku, activeTab, isStar } = state;
    return (
      <>
        <Scroll
          showScrollbar
          style={{ flex: 1 }}
          refreshing={state.refresherTriggered}
          onRefresh={on('refresh')}
        >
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

        <View style={s.bar}>
          <View style={s.buttons}>
            <BarIcon icon="home" label="首页" onClick={on('gotoHome')} />
            <BarIcon icon="cart" label="购物车" count={state.cartCount} onClick={on('gotoCart')} />
            <BarIcon
              icon="star"
              filled={isStar}
              color={isStar ? theme.colors.accent : undefined}
              label={isStar ? '已收藏' : '收藏'}
              onClick={on('toggleStar')}
            />
            <View style={{ flex: 1 }} />
            <BarButton colors={['#F4BE43', '#F6CB47']} label="加入购物车" onClick={on('addToCart')} />
            <BarButton colors={['#FA232F', '#F24D0C']} label="立即购买" onClick={on('buyNow')} />
          </View>
          <BottomSpacer />
        </View>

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
  color?: string;
  label: string;
  count?: number;
  onClick: Handler;
}

function BarIcon({ icon, filled, color = '#07c160', label, count, onClick }: BarIconProps) {
  const { pm, t } = usePage();
  const box: ViewStyle = {
    width: pm(40),
    height: pm(45),
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(3),
  };
  return (
    <Press style={box} onClick={onClick}>
      <Icon name={icon} filled={filled} size={pm(18)} color={color} />
      <Txt lines={1} style={{ fontSize: pm(9) }}>
        {t(label)}
      </Txt>
      <View style={{ position: 'absolute', top: 0, right: pm(6) }}>
        <CountBadge value={count} fontSize={9} lineHeight={12} />
      </View>
    </Press>
  );
}

function BarButton({
  colors,
  label,
  onClick,
}: {
  colors: [string, string];
  label: string;
  onClick: Handler;
}) {
  const { pm, t } = usePage();
  const pill: ViewStyle = {
    width: pm(88),
    height: pm(32),
    marginRight: pm(10),
    borderRadius: pm(16),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors[0],
    ...gradient('135deg', ...colors),
  };
  return (
    <Press style={pill} onClick={onClick}>
      <Txt style={{ color: '#ffffff', fontSize: pm(12) }}>{t(label)}</Txt>
    </Press>
  );
}
