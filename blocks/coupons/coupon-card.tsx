import { View, type TextStyle, type ViewStyle } from 'react-native';

import { yuanShort } from '@/blocks/shared/values/money';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { CouponItem } from '@/records/coupon';

interface Props {
  coupon: Pick<CouponItem, 'reward_type' | 'reduce_price' | 'discount_value' | 'min_price'>;
  title: string;
  validity: string;
  /** What a tap on the card does, in a word. */
  action: string;
  /** A coupon that cannot be tapped is grey. */
  onClick?: Handler;
}

const ACTIVE = {
  value: '#fa232f',
  min: '#444444',
  validity: '#fa232f',
  tag: '#fa232f0f',
  action: '#fa232f',
};
const INACTIVE = {
  value: '#666666',
  min: '#999999',
  validity: '#666666',
  tag: '#f8f8f8',
  action: '#999999',
};

/** A ticket: its worth on the left, a perforation, and what it is for. */
export function CouponCard({ coupon, title, validity, action, onClick }: Props) {
  const { pm, t } = usePage();
  const look = onClick ? ACTIVE : INACTIVE;
  const ticket: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: pm(300),
    height: pm(86),
    paddingLeft: pm(8),
    paddingRight: pm(5),
    borderRadius: pm(theme.radius),
    overflow: 'hidden',
    backgroundColor: theme.colors.card,
  };
  const middle: ViewStyle = { width: pm(140), height: pm(66), justifyContent: 'space-between' };
  const name: TextStyle = { fontSize: pm(12), lineHeight: pm(17), fontWeight: 'bold' };
  const tag: ViewStyle = {
    alignSelf: 'flex-start',
    paddingHorizontal: pm(5),
    borderRadius: pm(4),
    backgroundColor: look.tag,
  };
  const word: TextStyle = {
    width: pm(62),
    textAlign: 'center',
    fontSize: pm(13),
    fontWeight: 'bold',
    color: look.action,
  };
  return (
    <Press style={ticket} onClick={onClick}>
      <Worth coupon={coupon} color={look.value} minColor={look.min} />
      <Perforation />
      <View style={middle}>
        <Txt lines={2} style={name}>
          {t(title)}
        </Txt>
        <View style={tag}>
          <Txt lines={1} style={{ fontSize: pm(9), lineHeight: pm(15), color: look.validity }}>
            {validity}
          </Txt>
        </View>
      </View>
      <Txt lines={1} style={word}>
        {t(action)}
      </Txt>
    </Press>
  );
}

function Worth({ coupon, color, minColor }: Pick<Props, 'coupon'> & { color: string; minColor: string }) {
  const { pm } = usePage();
  const { reward_type, reduce_price, discount_value, min_price } = coupon;
  const block: ViewStyle = { width: pm(63), height: pm(66), alignItems: 'center', justifyContent: 'center' };
  const unit: TextStyle = { color, fontSize: pm(11) };
  const number: TextStyle = { fontSize: pm(22), lineHeight: pm(30), fontWeight: 'bold' };
  return (
    <View style={block}>
      {reward_type === 'reduce' && (
        <Txt lines={1} style={unit}>
          ¥<Txt style={number}>{yuanShort(reduce_price)}</Txt>
        </Txt>
      )}
      {reward_type === 'discount' && (
        <Txt lines={1} style={unit}>
          <Txt style={number}>{discount_value}</Txt>折
        </Txt>
      )}
      <Txt lines={1} style={{ color: minColor, fontSize: pm(9), lineHeight: pm(14) }}>
        {`满${yuanShort(min_price)}元`}
      </Txt>
    </View>
  );
}

/** A dashed line between two notches in the edges. */
function Perforation() {
  const { pm } = usePage();
  const notch: ViewStyle = {
    position: 'absolute',
    left: -pm(5),
    width: pm(10),
    height: pm(10),
    borderRadius: pm(5),
    backgroundColor: theme.colors.page,
  };
  const line: ViewStyle = {
    position: 'absolute',
    top: pm(10),
    bottom: pm(10),
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.colors.hairline,
  };
  return (
    <View style={{ alignSelf: 'stretch' }}>
      <View style={[notch, { top: -pm(5) }]} />
      <View style={line} />
      <View style={[notch, { bottom: -pm(5) }]} />
    </View>
  );
}
