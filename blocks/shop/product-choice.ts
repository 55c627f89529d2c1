import { yuan } from '@/blocks/shared/values/money';
import type { ProductRecord } from '@/records/product';
import type { Sku } from '@/records/sku';

/** A product, once loaded, and the options that the member has chosen so far. */
export interface ProductChoice {
  item: ProductRecord | null;
  sku: Sku | null;
}

const skusOf = ({ data }: ProductRecord) => data.property.sku ?? [];
const chosenSku = ({ item, sku }: ProductChoice) => (item?.data.is_property ? sku : null);

/** What it costs this member, ready to show. */
export function calPrice(choice: ProductChoice) {
  const sku = chosenSku(choice);
  const bundle = choice.item?._priceBundle;
  if (!sku) return bundle?.price_property_range ?? '0';
  const benefits = bundle?.memberBenefitProduct?.data.property.sku ?? [];
  const { config } = benefits.find(({ key }) => key === sku.key) ?? sku;
  return yuan(config.price);
}

/** The stock of its options, from the lowest to the highest. */
export function calStockRange({ item }: Pick<ProductChoice, 'item'>) {
  if (!item?.data.is_property) return String(item?.data.stock ?? 0);
  const stocks = skusOf(item).map(({ config }) => config.stock || 0);
  const [lowest, highest] = [Math.min(...stocks), Math.max(...stocks)];
  if (!stocks.length) return '0';
  return lowest === highest ? String(lowest) : `${lowest}-${highest}`;
}

export const calStock = (choice: ProductChoice) =>
  (chosenSku(choice)?.config ?? choice.item?.data)?.stock || 0;

export const calImage = (choice: ProductChoice) =>
  chosenSku(choice)?.property_details[0]?.image || choice.item?.data.image;

/** The pictures of the options, to leaf through. */
export const skuPictures = (item: ProductRecord) =>
  skusOf(item).map(({ key, description, property_details }) => ({
    key,
    description,
    image: property_details.find(({ image }) => image)?.image ?? item.data.image,
  }));
