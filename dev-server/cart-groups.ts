/*
 * Turns the stored lines of a cart into what the cart shows. `rowOf` joins a line with its
 * product, SKU, store and offer, so a new price shows without touching the line. `groupsOf` takes
 * such rows and asks `promotionsOf` which steps their store offers, which decides the group.
 * Prices are in fen throughout.
 */
import { publicStore } from '@/dev-server/operations/store';
import { sampleUuid, type RecordStore } from '@/dev-server/record-store';
import { offers, type CartLine } from '@/dev-server/samples/cart';
import type { CartGroup, CartRow, Promotion } from '@/records/cart';
import type { Product } from '@/records/product';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';

export interface Shop {
  products: RecordStore<Product>;
  stores: RecordStore<Store>;
}

/** What is left of a product, or of one of its SKUs. */
export const stockOf = ({ data }: CartRow) => data.sku?.config.stock ?? data.product_uuid__toone!.data.stock;

/** A row as the shop sells it now. */
export function rowOf({ data, ...record }: ServerRecord<CartLine>, { products, stores }: Shop): CartRow {
  const { data: product, ...productRecord } = products.get(data.product_uuid);
  const { name, image, stock, store_uuid, is_property, property } = product;
  // A key that fits no SKU gives null, and price and stock are then those of the product.
  const sku = property.sku?.find(({ key }) => key === data.sku) ?? null;
  const product_price = sku?.config.price ?? product.price;
  const { rate, packing, notice = null } = offers.get(store_uuid) ?? {};
  // The rate is in tenths, and the price of one piece is rounded before it is multiplied: 1,999
  // fen at rate 9 become 1,799, so three pieces cost 5,397. Without a rate this stays undefined.
  const displayAfterPromotionPrice = rate && Math.round((product_price * rate) / 10);
  const left = sku?.config.stock ?? stock;
  // Shown for five pieces or fewer, in place of the notice of the store.
  const scarcity = left ? `仅剩${left}件` : '已售罄';
  return {
    ...record,
    data: {
      selected: data.selected,
      product_uuid: data.product_uuid,
      product_uuid__toone: {
        ...productRecord,
        data: {
          name,
          image,
          stock,
          shipment_uuid: packing ? store_uuid : '',
          shipment_uuid__toone: packing ? { ...record, data: { name: packing } } : null,
        },
      },
      product_quantity: data.quantity,
      product_price,
      is_property,
      sku,
      store_uuid__toone: store_uuid ? publicStore(stores.get(store_uuid)) : null,
      _cart_notice: left > 5 ? notice : scarcity,
    },
    _selfPromotionsResults: rate ? [{ summary: `限时${rate}折` }] : [],
    _maxPromotionResult: displayAfterPromotionPrice
      ? {
          price: product_price * data.quantity,
          afterPromotionPrice: displayAfterPromotionPrice * data.quantity,
          displayAfterPromotionPrice,
        }
      : null,
  };
}

/**
 * A step from 10,000 fen with 1,000 off reads 满100减10. Its uuid is made from the store's name and
 * `from`, so two steps of a store must not begin at the same sum.
 */
export const promotionsOf = ({ uuid, created, data }: ServerRecord<Store>): Promotion[] =>
  (offers.get(uuid)?.steps ?? []).map(({ from, off }, index) => ({
    id: index + 1,
    uuid: sampleUuid('promotion', `${data.name}${from}`),
    created,
    data: { promotion_item: { data: { summary: `满${from / 100}减${off / 100}` } } },
    _display_summary: `${data.name}满${from / 100}元立减${off / 100}元`,
    _display_name: `满${from / 100}元立减${off / 100}元`,
  }));

/** Rows whose store has a promotion stand together, the others after them. */
export function groupsOf(rows: CartRow[]): CartGroup[] {
  const groups = new Map<string, CartGroup>();
  for (const row of rows) {
    const store = row.data.store_uuid__toone;
    const promotions = store ? promotionsOf(store) : [];
    // A store with a rate but no steps falls under 'default' too, as do rows without a store.
    const [id, groupName] = promotions.length ? [store!.uuid, store!.data.name] : ['default', 'default'];
    const group = groups.get(id) ?? { id, groupName, promotions, cartitems: [] };
    group.cartitems.push(row);
    groups.set(id, group);
  }
  // The sort is stable, so groups with a promotion stay in the order of their first rows.
  return [...groups.values()].toSorted((a, b) => Number(a.id === 'default') - Number(b.id === 'default'));
}
