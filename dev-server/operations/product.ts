/*
 * Serves the product pages: shop settings, category trees, lists, details and search by picture.
 * Lists and details both run each product through complete, which turns root-relative picture
 * sources in the description into absolute ones and joins the category, prices and offers to it.
 * The stored product is copied there and not changed.
 */
import { branchOf, treeOf } from '@/dev-server/category-tree';
import { numberFor, sampleUuid } from '@/dev-server/record-store';
import { shopConfig } from '@/dev-server/samples/product';
import { offersFor } from '@/dev-server/samples/product-about';
import type { Handlers, Session } from '@/dev-server/session';
import type { PictureHit, Product, ProductRecord } from '@/records/product';
import type { ServerRecord } from '@/records/reply';

/** A product with what the server adds to it. */
const complete = (
  { data, ...product }: ServerRecord<Product>,
  { origin, productCategories, couponActivities }: Session,
): ProductRecord => ({
  ...product,
  data: {
    ...data,
    description: data.description.replaceAll('src="/', `src="${origin}/`),
    category_uuid__toone: productCategories.get(data.category_uuid),
  },
  _priceBundle: { price_property_range: data._price_range, price_member_range_full: data._price_range },
  extraData: offersFor(data, couponActivities),
});

export const productOperations = {
  'zelprod_config.get': () => ({ data: shopConfig }),

  'zelprod_category_admin.get_category_tree': (_, { productCategories }) => ({
    objects: treeOf(productCategories),
  }),

  'zelprod_store_product_category_admin.get_category_tree': ({ store_uuid }, { storeShelves }) => ({
    objects: treeOf(storeShelves.where({ store_uuid })),
  }),

  'zelprod_product_web.list': ({ filters = {}, ...query }, session) => {
    const {
      data__category_uuid: category,
      data__store_product_category_uuid: shelf,
      ...others
    } = filters as Partial<Record<string, string>>;
    // The two category filters are taken out above and come back as lists, because a product may
    // hang on any category that branchOf yields for the chosen one. Without a chosen category the
    // value stays undefined, which page has to take as no filter.
    const branches = {
      data__category_uuid__in: category && branchOf(session.productCategories, category),
      data__store_product_category_uuid__in: shelf && branchOf(session.storeShelves, shelf),
    };
    return session.products.page({ ...query, filters: { ...others, ...branches } }, (product) =>
      complete(product, session),
    );
  },

  'zelprod_product_web.detail': ({ uuid }, session) => ({
    object: complete(session.products.get(uuid), session),
  }),

  'zelbaidu_product_image.search': ({ image }, { products }) => {
    // The same picture scores 1; any other gets a derived number divided by 100, so 45 becomes
    // 0.45.
    const hits = products.all().map(({ uuid, data }): PictureHit => ({
      brief: uuid,
      score: data.image === image ? 1 : numberFor(image + data.name, 90) / 100,
    }));
    const result = hits.toSorted((a, b) => b.score - a.score).slice(0, 39);
    // The index of pictures still holds a product that is no more.
    const gone = { brief: sampleUuid('zelprod_product', '已下架'), score: result[2]!.score };
    // The missing product goes in at index 3 with the score of the third hit, so the list stays
    // sorted: 1, 0.8, 0.7, 0.7, 0.6. This needs at least three products, and the 39 hits kept
    // above make 40 at most.
    return { object: { result: result.toSpliced(3, 0, gone) } };
  },
} satisfies Partial<Handlers>;
