/*
 * Makes the sample coupons, the models they come from and the activities that hand them out. All
 * three are written as short rows under a name, and the name is also what links them: uuids are
 * derived from it, so coupons and activities can point to a model without looking it up. Amounts
 * are given in yuan and days relative to today, and are converted when couponTables is called.
 */
import { createTable, inDays, sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import { storeUuid, type StoreName } from '@/dev-server/samples/store';
import type { CouponActivity, CouponItem, CouponItemType, CouponModel, CouponValue } from '@/records/coupon';

export interface StoredCoupon extends CouponItem {
  siteuser_id: number;
  model_uuid: string;
  /** Who has collected it, and may have given it away. */
  collector_id: number;
  /** The order that it was spent on. */
  order_uuid: string | null;
}

export interface StoredActivity extends CouponActivity {
  model_uuids: string[];
}

type Worth = { reduce: number } | { rate: number };

/**
 * Turns yuan into fen: 30 off from 199 becomes reduce_price 3000 and min_price 19900. The value of
 * the kind not in use is 0, so reward_type tells which one counts. A rate is passed on unchanged.
 */
const valueOf = (worth: Worth, min: number): CouponValue => ({
  reward_type: 'reduce' in worth ? 'reduce' : 'discount',
  reduce_price: 'reduce' in worth ? worth.reduce * 100 : 0,
  discount_value: 'rate' in worth ? worth.rate : 0,
  min_price: min * 100,
});

/**
 * A negative number of days means that the coupon has run out. The summary falls back to the name
 * if it is left out.
 */
type ModelRow = [worth: Worth, min: number, days: number, includeinfo: string, summary?: string];

/** In yuan. Most carts are worth too little for the two largest. */
const models: Record<string, ModelRow> = {
  新人礼券: [{ reduce: 10 }, 0, 6, '全场通用', '新人礼券，全场通用'],
  文创季满减券: [{ reduce: 30 }, 199, 20, '文创礼品、非遗手作'],
  会员生日九五折: [{ rate: 9.5 }, 50, 12, '全场通用', '会员生日九五折，全场通用'],
  老友回馈券: [
    { reduce: 19.9 },
    99,
    45,
    '全场通用',
    '老友回馈券，感谢您一年来的支持（不与其他优惠券同时使用）',
  ],
  企业礼品采购券: [{ reduce: 300 }, 3000, 60, '企业品牌定制'],
  大额订单八八折: [{ rate: 8.8 }, 2000, 30, '全场通用'],
  研学早鸟券: [{ reduce: 50 }, 500, 25, '研学课程'],
  图书礼券: [{ reduce: 15 }, 100, 18, '图书画册'],
  版权服务抵用券: [{ reduce: 100 }, 800, 90, '版权服务'],
  生日礼券: [{ reduce: 20 }, 0, 9, '全场通用'],
  冬藏礼券: [{ reduce: 12.5 }, 60, 33, ''],
  开窑节茶具券: [{ reduce: 25 }, 150, 14, '茶席器皿'],
  国庆限时券: [{ reduce: 50 }, 100, -9, '全场通用'],
  茶会八五折: [{ rate: 8.5 }, 0, 15, '茶席器皿'],
  秋茶尝鲜券: [{ reduce: 8 }, 38, 7, '茶席器皿、节令限定'],
};

const sampleModel = (name: string): CouponModel => {
  const [worth, min, days, includeinfo, summary = name] = models[name]!;
  // The short ones count from the day on which they are claimed.
  const is_period = days < 0 || days > 10;
  // Either end_date or days carries the term, and the other is blank. 新人礼券 with 6 days gets days 6
  // and no end date; 冬藏礼券 with 33 gets an end date and days 0. Exactly 10 still counts as short.
  return {
    ...valueOf(worth, min),
    name,
    summary,
    is_period,
    end_date: is_period ? inDays(days) : '',
    days: is_period ? 0 : days,
    includeinfo,
  };
};

/**
 * Table name and key must stay the same as those in couponTables, or coupons and activities would
 * point to no model.
 */
const modelUuid = (name: string) => sampleUuid('zelcoupon_model', name);

/** What 林晓 has: of each kind one, but for the last ones. */
const owned = Object.keys(models).slice(0, 13);

/**
 * A coupon in hand has a fixed end date even if its model counts from the claim. The names come
 * from the first 13 of the 15 models, so a new model put among them pushes another out of the
 * member's hands.
 */
const sampleCoupon = (name: string): StoredCoupon => {
  const [worth, min, days, includeinfo, summary = name] = models[name]!;
  const isGift = name === '生日礼券';
  return {
    ...valueOf(worth, min),
    siteuser_id: siteuserId('林晓'),
    model_uuid: modelUuid(name),
    collector_id: siteuserId(isGift ? '沈墨' : '林晓'),
    order_uuid: name === '开窑节茶具券' ? sampleUuid('zelorder_order', '材料包') : null,
    summary,
    end_date: inDays(days),
    source_type: isGift ? 'share' : 'activity',
    _item_uuids_display: includeinfo,
  };
};

export const couponItemTypes: CouponItemType[] = [
  { id: 'zelprod', name: '商品' },
  { id: 'zelcourse', name: '研学课程' },
  { id: 'zelsvc', name: '版权服务' },
];

export const activityStates = { tostart: '未开始', doing: '进行中', success: '已结束' };

interface Occasion {
  summary?: string;
  price?: number;
  item_type?: string;
  store?: StoreName;
}
type ActivityRow = [state: CouponActivity['state'], coupons: string[], more?: Occasion];

/**
 * Coupons are named by their keys in models. modelUuid does not check them, so a misspelt name
 * gives a uuid that belongs to nothing.
 */
const activities: Record<string, ActivityRow> = {
  新人礼券: ['doing', ['茶会八五折', '新人礼券', '老友回馈券'], { summary: '每种限领一张' }],
  文创季满减券: ['doing', ['文创季满减券', '秋茶尝鲜券'], { summary: '文创礼品、非遗手作满 199 元可用' }],
  青白瓷坊开窑节: ['doing', ['开窑节茶具券'], { store: '青白瓷坊', summary: '仅限青白瓷坊' }],
  研学早鸟季: ['doing', ['研学早鸟券'], { item_type: 'zelcourse' }],
  版权保护周: ['doing', ['版权服务抵用券'], { item_type: 'zelsvc' }],
  会员抽签日: ['doing', [], { summary: '奖品即将公布' }],
  年终答谢会: ['tostart', ['冬藏礼券'], { price: 1990 }],
  元宵灯会: ['tostart', ['生日礼券']],
  国庆限时抢: ['success', ['国庆限时券']],
  中秋团圆礼: ['success', ['图书礼券']],
  '企业采购节（面向已认证的企业会员，数量有限，先到先得）': ['success', ['企业礼品采购券', '大额订单八八折']],
};

const sampleActivity = (name: string): StoredActivity => {
  const [state, coupons, more = {}] = activities[name]!;
  const { summary = '', price = 0, item_type = 'zelprod', store } = more;
  // With the 30 days added below, the dates agree with the state: doing runs from 6 days ago to 24
  // days ahead, tostart from day 9 to 39, and success ended 10 days ago.
  const start = { tostart: 9, doing: -6, success: -40 }[state];
  return {
    name,
    summary,
    start_date: inDays(start),
    end_date: inDays(start + 30),
    price,
    state,
    _state_display: activityStates[state],
    item_type,
    include_type: store ? 'store' : 'zel',
    store_uuid: store ? storeUuid(store) : null,
    model_uuids: coupons.map(modelUuid),
  };
};

const samplesOf = <D>(names: string[], sample: (name: string) => D) =>
  Object.fromEntries(names.map((name) => [name, sample(name)]));

export const couponTables = () => ({
  coupons: createTable('zelcoupon_item', samplesOf(owned, sampleCoupon)),
  couponModels: createTable('zelcoupon_model', samplesOf(Object.keys(models), sampleModel)),
  couponActivities: createTable('zelcoupon_activity', samplesOf(Object.keys(activities), sampleActivity)),
});
