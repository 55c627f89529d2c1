/*
 * Draws a coupon as a ticket for the coupon screens and builds the line that tells how long it is
 * valid. The caller decides by its handlers: `CouponCard` works out from them whether the ticket
 * is active, and that one flag colours the validity tag, the action word and, through `Worth`, the
 * amount. `Perforation` has to be told the colour behind the ticket, since its notches are painted
 * and not cut out. Nothing is kept between renders.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { Tag } from '@/blocks/shared/page/tag';
import { labelled } from '@/blocks/shared/values/labelled';
import { yuanShort } from '@/blocks/shared/values/money';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { CouponValue } from '@/records/coupon';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  coupon: CouponValue;
  title: string;
  validity: string;
  /** What it is good for, in a quiet line. */
  note?: string;
  /** The word at its end: what a tap does, or why none does anything. */
  action?: string;
  /** Of a tap anywhere on the ticket. */
  onClick?: Handler;
  /** Of a tap on the word alone. */
  onAction?: Handler;
  /** A narrower and tinted ticket, for white cards. */
  inCard?: boolean;
}

/**
 * The ground is the accent with `0f` appended as its alpha, 15 of 255 or about 6 percent, so the
 * accent has to be a six-digit hex colour.
 */
const RED = { color: theme.colors.accent, ground: `${theme.colors.accent}0f` };
const GREY = { color: '#666666', ground: '#f8f8f8' };

/** A ticket: its worth on the left, a perforation, and what it is for. One that takes no taps is grey. */
export function CouponCard({ coupon, title, validity, note, action, onClick, onAction, inCard }: Props) {
  const { t } = usePage();
  const s = useStyles();
  // One handler of either kind is enough. With `onAction` alone the whole ticket is coloured,
  // though only the word at its end reacts.
  const isActive = Boolean(onClick ?? onAction);
  return (
    <Press style={[s.ticket, inCard && s.inCard, inCard && isActive && s.rosy]} onClick={onClick}>
      <Worth coupon={coupon} isActive={isActive} />
      <Perforation ground={inCard ? theme.colors.card : theme.colors.page} />
      <View style={s.middle}>
        <Txt lines={2} style={s.title}>
          {t(title)}
        </Txt>
        <Tag look="soft" lines={2} {...(isActive ? RED : GREY)}>
          {validity}
        </Tag>
        {Boolean(note) && (
          <Txt lines={1} style={s.note}>
            {t(note)}
          </Txt>
        )}
      </View>
      <Press style={s.action} onClick={onAction}>
        <Txt lines={1} style={[s.word, isActive && s.red]}>
          {t(action)}
        </Txt>
      </Press>
    </Press>
  );
}

/** "有效期至 2025-11-30 23:59". */
export const validUntil = (end_date: string, t: (text: unknown) => string) =>
  labelled(`${t('有效期至')} `, dateformat(end_date, 'datetime'));

/**
 * A `reduce` coupon shows ¥ before its amount and a `discount` coupon 折 after its number; with
 * another `reward_type` only the line with the minimum spend is left. The number shrinks from five
 * characters on: four give min(22, 22.5) = 22, six give 90 / 6 = 15.
 */
function Worth({ coupon, isActive }: { coupon: CouponValue; isActive: boolean }) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { reward_type, reduce_price, discount_value, min_price } = coupon;
  const unit = [s.unit, isActive && s.red];
  /** However long, it finds room. */
  const number = (value: string) => (
    <Txt fitted style={[s.number, { fontSize: pm(Math.min(22, 90 / value.length)) }]}>
      {value}
    </Txt>
  );
  return (
    <View style={s.worth}>
      {reward_type === 'reduce' && (
        <Txt fitted lines={1} style={unit}>
          ¥{number(yuanShort(reduce_price))}
        </Txt>
      )}
      {reward_type === 'discount' && (
        <Txt fitted lines={1} style={unit}>
          {number(String(discount_value))}
          {t('折')}
        </Txt>
      )}
      <Txt lines={1} style={[s.minimum, isActive && s.dark]}>
        {`${t('满')}${yuanShort(min_price)}${t('元')}`}
      </Txt>
    </View>
  );
}

/** A dashed line between two notches in the edges, through which the ground shows. */
function Perforation({ ground }: { ground: string }) {
  // This view takes no width in the row, as its children are positioned absolutely. A notch is 10
  // wide and starts at -5, so its centre lies on the dashed line at 0; the half beyond the upper
  // or lower edge is cut off by the ticket's `overflow: 'hidden'`.
  const s = useStyles();
  return (
    <View style={s.perforation}>
      <View style={[s.notch, s.upper, { backgroundColor: ground }]} />
      <View style={s.dashes} />
      <View style={[s.notch, s.lower, { backgroundColor: ground }]} />
    </View>
  );
}

/**
 * The middle takes what the fixed parts leave: 300 less 13 of padding, 63 for the worth, 12 of
 * margin and 62 for the action is 150, or 130 on the narrower `inCard` ticket. Widening one of
 * those parts therefore narrows the title.
 */
const useStyles = partStyles((pm) => ({
  ticket: {
    flexDirection: 'row',
    alignItems: 'center',
    width: pm(300),
    paddingLeft: pm(8),
    paddingRight: pm(5),
    borderRadius: pm(theme.radius),
    overflow: 'hidden',
    backgroundColor: theme.colors.card,
  },
  inCard: { width: pm(280), backgroundColor: '#f6f6f6' },
  rosy: { backgroundColor: '#fff1f2' },
  red: { color: theme.colors.accent },
  dark: { color: '#444444' },

  worth: { width: pm(63), height: pm(66), alignItems: 'center', justifyContent: 'center' },
  unit: { color: '#666666', fontSize: pm(11) },
  number: { lineHeight: pm(30), fontWeight: 'bold' },
  minimum: { color: '#999999', fontSize: pm(9), lineHeight: pm(14) },

  perforation: { alignSelf: 'stretch' },
  notch: {
    position: 'absolute',
    left: -pm(5),
    width: pm(10),
    height: pm(10),
    borderRadius: pm(5),
  },
  upper: { top: -pm(5) },
  lower: { bottom: -pm(5) },
  dashes: {
    position: 'absolute',
    top: pm(10),
    bottom: pm(10),
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.colors.hairline,
  },

  middle: {
    flex: 1,
    minHeight: pm(66),
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: pm(2),
    marginVertical: pm(10),
    marginLeft: pm(12),
  },
  title: { fontSize: pm(12), lineHeight: pm(16), fontWeight: 'bold' },
  note: { fontSize: pm(9), lineHeight: pm(14), color: theme.colors.quiet },

  action: { width: pm(62), alignSelf: 'stretch', justifyContent: 'center' },
  word: { textAlign: 'center', fontSize: pm(13), fontWeight: 'bold', color: '#999999' },
}));
