/*
 * Answers the coupon requests of the dev server: which coupons a member holds, which of them help
 * with the cart, how one is collected from an activity and how it is given to a friend. A coupon's
 * status is worked out from its order and its end date at each request, so listing, checkout and
 * giving away judge it alike. The check that refuses a collection also sets the `can_get` flag of
 * the coupons on offer. That check depends on the state of the activity, which timers on the
 * agenda move forward.
 */
import { groupsOf } from '@/dev-server/cart-groups';
import { branchOf } from '@/dev-server/category-tree';
import { rowsToBuy } from '@/dev-server/operations/cart';
import { Refusal } from '@/dev-server/protocol';
import { inDays, pageOf, timeText } from '@/dev-server/record-store';
import {
  activityStates,
  couponItemTypes,
  type StoredActivity,
  type StoredCoupon,
} from '@/dev-server/samples/coupon';
import type { Handlers, Session } from '@/dev-server/session';
import { couponOff } from '@/dev-server/sums';
import type { Tables } from '@/dev-server/tables';
import type { CartGroup, CartRow } from '@/records/cart';
import type { CouponActivity, CouponItem, CouponStatus } from '@/records/coupon';
import type { ServerRecord } from '@/records/reply';

/**
 * An order on the coupon outweighs its date, so a used coupon stays used after its end date. The
 * dates are compared as text, which is right only while `end_date` and `timeText()` share a format
 * that sorts by time.
 */
function statusOf({ order_uuid, end_date }: StoredCoupon): CouponStatus {
  if (order_uuid) return 'used';
  return end_date < timeText() ? 'expired' : 'unused';
}

/** What the member can still spend. */
export const openCoupons = ({ member, coupons }: Session) =>
  coupons
    .of(member)
    .all()
    .filter(({ data }) => statusOf(data) === 'unused');

/** The goods that a coupon is for: some are only for those of the categories that they name. */
export function coveredBy(coupon: CouponItem, groups: CartGroup[], session: Session) {
  const { products, productCategories } = session;
  // A category counts as named when `_item_uuids_display` includes its name. A coupon that names
  // no known category covers the whole cart.
  const named = productCategories.all().filter(({ data }) => coupon._item_uuids_display.includes(data.name));
  if (!named.length) return groups;
  const covered = named.flatMap(({ uuid }) => branchOf(productCategories, uuid));
  const isCovered = ({ data }: CartRow) =>
    covered.includes(products.get(data.product_uuid).data.category_uuid);
  // The groups are copied, so the caller's own keep all their rows. A group without covered goods
  // stays in the list with empty `cartitems`.
  return groups.map((group) => ({ ...group, cartitems: group.cartitems.filter(isCovered) }));
}

/** Why the member cannot have a coupon of this kind now, if so: each collects one, and may give it away. */
function obstacle(activity: StoredActivity, model_uuid: string, session: Session) {
  const { member, coupons, couponModels } = session;
  const { is_period, end_date } = couponModels.get(model_uuid).data;
  if (activity.state !== 'doing') return '活动不在进行中';
  if (activity.price) return '该活动的优惠券需要购买，不能领取';
  if (!activity.model_uuids.includes(model_uuid)) return '该活动没有这种优惠券';
  if (is_period && end_date < timeText()) return '该优惠券已过期';
  // Giving a coupon away changes `siteuser_id` but not `collector_id`, so whoever gave theirs away
  // still counts as having collected it. Without a member nothing counts as collected.
  const isCollected = member && coupons.where({ model_uuid, collector_id: member.id }).all().length > 0;
  return isCollected ? '您已经领取过了' : undefined;
}

/** Activities begin and end on their days. */
export function runActivities({ agenda, couponActivities }: Tables) {
  for (const { data } of couponActivities.all()) {
    // The stored dates name no time zone; the added `+08:00` keeps the moment the same on a
    // machine set to another zone. The callback changes the stored record itself, so `obstacle`
    // sees the new state at the next request.
    const enter = (state: CouponActivity['state'], date: string) =>
      agenda.at(Date.parse(`${date}+08:00`), () => {
        Object.assign(data, { state, _state_display: activityStates[state] });
      });
    enter('doing', data.start_date);
    enter('success', data.end_date);
  }
}

const offered = ({ data, ...record }: ServerRecord<StoredActivity>, session: Session) => ({
  ...record,
  data: {
    ...data,
    coupon_model_uuids__manytomany: data.model_uuids.map((uuid) => ({
      ...session.couponModels.get(uuid),
      can_get: !obstacle(data, uuid, session),
    })),
  },
});

export const couponOperations = {
  'zelcoupon_item_web.checkout_coupon_item_list': (_, session) => {
    const groups = groupsOf(rowsToBuy(session));
    // Usable coupons come first: if only `b` is usable, the comparison gives 1 - 0 = 1 and `b`
    // moves ahead. The sort is stable, so coupons that are alike in this keep their order.
    const objects = openCoupons(session)
      .map((coupon) => ({
        ...coupon,
        data: {
          ...coupon.data,
          _canuse: couponOff(coupon.data, coveredBy(coupon.data, groups, session)) > 0,
        },
      }))
      .toSorted((a, b) => Number(b.data._canuse) - Number(a.data._canuse));
    return pageOf(objects);
  },

  'zelcoupon_item_web.list': ({ status, ...query }, { member, coupons, couponModels }) => {
    const own = coupons.of(member);
    const found = own.all().filter(({ data }) => statusOf(data) === status);
    // The status is computed, so it cannot be passed on as a filter. The uuids of the matching
    // coupons stand in for it, and paging then counts only those.
    const uuid__in = found.map(({ uuid }) => uuid);
    const page = own.page({ ...query, filters: { uuid__in, ...query.filters } });
    const objects = page.objects.map(({ data, ...coupon }) => ({
      ...coupon,
      data: { ...data, coupon_model_uuid__toone: couponModels.get(data.model_uuid) },
    }));
    return { ...page, objects };
  },

  'zelcoupon_item_web.get_coupon_item': ({ coupon_model_uuid, coupon_activity_uuid }, session) => {
    const { member, coupons, couponModels, couponActivities } = session;
    const own = coupons.of(member);
    const reason = obstacle(couponActivities.get(coupon_activity_uuid).data, coupon_model_uuid, session);
    if (reason) throw new Refusal(reason);

    // The fields that describe the kind's validity are taken out here, and the coupon gets one
    // fixed `end_date` instead: the kind's own for a set period, otherwise `days` from the moment
    // of collecting.
    const { is_period, end_date, days, includeinfo, ...coupon } = couponModels.get(coupon_model_uuid).data;
    own.create({
      ...coupon,
      model_uuid: coupon_model_uuid,
      collector_id: member!.id,
      order_uuid: null,
      end_date: is_period ? end_date : inDays(days),
      source_type: 'activity',
      _item_uuids_display: includeinfo,
    });
    return {};
  },

  'zelcoupon_item_web.send_to_siteuser': ({ mobile, coupon_item_uuid }, session) => {
    const { member, accounts, coupons } = session;
    // Searching only the member's open coupons refuses used, expired and other members' coupons
    // with one and the same answer.
    const coupon = openCoupons(session).find(({ uuid }) => uuid === coupon_item_uuid);
    if (!coupon) throw new Refusal('优惠券不存在');
    if (coupon.data.source_type === 'share') throw new Refusal('收到的优惠券不能再赠送');
    const friend = accounts.byMobile(mobile);
    if (friend.id === member!.id) throw new Refusal('不能赠送给自己');
    // The 'share' mark is what the check above looks for, so a coupon can be given away once only.
    coupons.update(coupon.uuid, { siteuser_id: friend.id, source_type: 'share' });
    return {};
  },

  'zelcoupon_activity_web.get_activity_list': ({ uuid, ...query }, session) => {
    const { data__store_uuid = null } = query.filters ?? {};
    // A uuid asks for one activity in whatever state it is. Otherwise only running ones are
    // listed, for the store in the query or for a store uuid of null. These filters replace those
    // of the query.
    const chosen = uuid ? { uuid } : { data__state: 'doing', data__store_uuid };
    const { couponActivities } = session;
    const page = couponActivities.page({ ...query, filters: chosen });
    return { ...page, objects: page.objects.map((activity) => offered(activity, session)) };
  },

  'zelcoupon_activity_web.list': (query, { couponActivities }) => couponActivities.page(query),

  'zelcoupon_coupon.get_zel_item_type': () => couponItemTypes,
} satisfies Partial<Handlers>;
