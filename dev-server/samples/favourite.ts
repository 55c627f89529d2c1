/*
 * Builds what 林晓 has marked as a favourite, both products and stores. Each mark is made from a
 * name alone, from which the uuid of the item is derived and then used twice, as a field and
 * within the link. The owner is added last, when the table is built.
 */
import { createTable, sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import { storeUuid, type StoreName } from '@/dev-server/samples/store';
import type { Favourite } from '@/records/favourite';

/**
 * Only the uuid is filled into the link: {pappSlug} has no dollar sign before it, so it stays in
 * the text as a placeholder. The constant assertion keeps item_type a literal rather than any
 * string.
 */
const productMark = (name: string) => {
  const item_uuid = sampleUuid('zelprod_product', name);
  return {
    name: `收藏产品[${name}]`,
    item_type: 'zelprod_product',
    item_uuid,
    vuqhref: `app_{pappSlug}-zelprod_detail?uuid=${item_uuid}`,
  } as const;
};

/**
 * Takes its uuid from the store samples, and a misspelt name fails to compile because only a
 * StoreName is accepted.
 */
const storeMark = (name: StoreName) => {
  const item_uuid = storeUuid(name);
  return {
    name,
    item_type: 'zelstore_store',
    item_uuid,
    vuqhref: `app_{pappSlug}-zelstore_detail?uuid=${item_uuid}`,
  } as const;
};

/**
 * An override has to follow the spread, as in the last mark, or the made link would win over the
 * empty one.
 */
const marks = [
  productMark('紫砂西施壶'),
  productMark('景德镇陶瓷三日研学（含食宿）'),
  // Has no picture.
  productMark('花梨木镇纸'),
  storeMark('绣娘工坊'),
  storeMark('云水间·宋代点茶与香道体验馆（西湖店）'),
  // Is being checked anew, and gone for all but its merchant.
  storeMark('青禾小院'),
  // From the time before marks had links.
  { ...storeMark('纸间书房'), vuqhref: '' },
];

export const favouriteTables = () => ({
  favourites: createTable(
    'zelstar_star',
    marks.map((mark): Favourite => ({ ...mark, siteuser_id: siteuserId('林晓') })),
  ),
});
