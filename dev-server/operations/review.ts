/*
 * Lists and counts product reviews, and lets members review what they have received. The items
 * open to review are not stored: receivedItems works them out afresh from finished orders, refunds
 * and existing reviews. The member's list, the single item and the submission all rely on it, so
 * they agree on what may be reviewed.
 */
import { withAuthor } from '@/dev-server/operations/member';
import { bringsMoney } from '@/dev-server/operations/refund';
import { Refusal } from '@/dev-server/protocol';
import { pageOf } from '@/dev-server/record-store';
import { reviewConfigs, scoreType } from '@/dev-server/samples/review';
import type { Handlers, Session } from '@/dev-server/session';
import type { Product } from '@/records/product';
import type { ReviewableItem } from '@/records/review';

const kinds: Partial<Record<string, string>> = { 研学课程: 'zelcourse', 版权服务: 'zelsvc' };

/** What a product is, by the category that its own one lies in. */
function kindOf({ category_uuid }: Product, { productCategories }: Session) {
  // Climbs to the topmost category, overwriting the name at each step, so the name left over is
  // the root's. A product deep below 研学课程 becomes 'zelcourse', and one under a root not listed in
  // kinds becomes 'zelprod'. The loop ends at a category without a parent, so parents must not
  // form a circle.
  let { name, parent_uuid } = productCategories.get(category_uuid).data;
  while (parent_uuid) ({ name, parent_uuid } = productCategories.get(parent_uuid).data);
  return kinds[name] ?? 'zelprod';
}

/** All that the member has received and not been paid back, each with the review of it if there is one. */
function receivedItems(session: Session): ReviewableItem[] {
  const { member, reviews, products, refunds } = session;
  // Only settled refunds of money count; an exchanged item can still be reviewed. An item paid
  // back is dropped at the end unless it already has a review, which stays visible.
  const paidBack = refunds.of(member).where({ state: 'done' }).all().filter(bringsMoney);
  return session.orders
    .of(member)
    .where({ type: 'zelprod', state: 'success' })
    .all()
    .flatMap((order) =>
      (order.data.tomany__zelorder_orderitem__order_uuid ?? []).map(
        ({ uuid, created, data }, index): ReviewableItem => {
          const [_review] = reviews.of(member).where({ item_uuid: uuid }).all();
          // The id is made up from the order and the position: the third item of order 7 gets 702.
          // It stays unique as long as an order has at most 100 items.
          return {
            id: order.id * 100 + index,
            uuid,
            created,
            data: { ...data, product_type: kindOf(products.get(data.product_uuid).data, session) },
            _type: _review ? 'reviewed' : 'toreview',
            _review,
          };
        },
      ),
    )
    .filter(({ uuid, _review }) => _review || !paidBack.some(({ data }) => data.orderitem_uuid === uuid));
}

function receivedItem(uuid: string, session: Session) {
  // Searching the worked-out list applies the same rules to a single item: one from an unfinished
  // order, or paid back without a review, is refused.
  const item = receivedItems(session).find((one) => one.uuid === uuid);
  if (!item) throw new Refusal('订单商品不存在');
  return item;
}

export const reviewOperations = {
  'zelreview_web.list': (query, session) =>
    session.reviews.page(query, (review) => withAuthor(review, session)),

  'zelreview_web.get_review_count': ({ filters }, { reviews }) => {
    // The groups overlap, so their values need not add up to the total: a good review with
    // pictures counts under both.
    const found = reviews.all(filters).map(({ data }) => data);
    const scored = (type: string) => found.filter(({ score_type }) => score_type === type).length;
    // Gathers the tags of every kind of product; those that no found review carries are dropped
    // below.
    const tags = Object.values(reviewConfigs).flatMap((config) => config!.tags);
    return {
      reviewcount: [
        { id: null, name: '全部', value: found.length },
        { id: 'is_images', name: '图/视频', value: found.filter(({ is_images }) => is_images).length },
        { id: 'good', name: '好评', value: scored('good') },
        { id: 'mid', name: '中评', value: scored('mid') },
        { id: 'bad', name: '差评', value: scored('bad') },
      ],
      zelreview_tags: tags
        .map((tag) => ({
          ...tag,
          value: found.filter(({ tag_uuids }) => tag_uuids.includes(tag.uuid)).length,
        }))
        .filter(({ value }) => value > 0),
    };
  },

  'zelreview_web.list_review': ({ type, ...query }, session) =>
    pageOf(
      receivedItems(session).filter(({ _type }) => _type === type),
      query,
    ),

  'zelreview_web.get_toreview_item': ({ item_uuid }, session) => ({
    object: receivedItem(item_uuid, session),
  }),

  'zelreview_web.get_tag_andi_tem': ({ item_type }) => ({
    review_config: reviewConfigs[item_type] ?? { items: [], tags: [] },
  }),

  'zelreview_web.submit_comment': ({ name, score, images, item_uuid, tag_uuids }, session) => {
    const { member, reviews, products } = session;
    const item = receivedItem(item_uuid, session);
    // One review for each item: _review was looked up by receivedItem just now, so a second
    // submission stops here.
    if (item._review) throw new Refusal('该商品已经评价过了');
    if (!name) throw new Refusal('请先填写评价');
    const { product_uuid, product_name, product_image } = item.data;
    // score_type and is_images are derived once and stored, because the counts above read them
    // from the record. The shop is taken from the product, as the ordered item does not hand it
    // over here.
    reviews.of(member).create({
      name,
      score,
      score_type: scoreType(score),
      images,
      is_images: images.length > 0,
      tag_uuids,
      product_uuid,
      store_uuid: products.get(product_uuid).data.store_uuid,
      item_uuid,
      item_uuid__toone: { ...item, data: { product_name, product_image } },
      tomany__zelreview_review__parent_uuid: [],
    });
    return {};
  },
} satisfies Partial<Handlers>;
