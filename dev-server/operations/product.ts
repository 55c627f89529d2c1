import type { RecordStore } from '@/dev-server/record-store';
import { shopConfig } from '@/dev-server/samples/product';
import { offersFor } from '@/dev-server/samples/product-about';
import type { Handlers, Session } from '@/dev-server/session';
import type { CategoryNode, Product, ProductCategory, ProductRecord } from '@/records/product';
import type { ServerRecord } from '@/records/reply';

const nodesBelow = (categories: RecordStore<ProductCategory>, parent_uuid: string | null): CategoryNode[] =>
  categories
    .where({ parent_uuid })
    .all()
    .map((category) => ({ ...category, nodes: nodesBelow(categories, category.uuid) }));

/** A category and all below it. */
const branchOf = (categories: RecordStore<ProductCategory>, uuid: string): string[] => [
  uuid,
  ...categories
    .where({ parent_uuid: uuid })
    .all()
    .flatMap((child) => branchOf(categories, child.uuid)),
];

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
    objects: nodesBelow(productCategories, null),
  }),

  'zelprod_product_web.list': ({ filters = {}, ...query }, session) => {
    const { data__category_uuid: category, ...others } = filters;
    const data__category_uuid__in = category
      ? branchOf(session.productCategories, category as string)
      : undefined;
    return session.products.page({ ...query, filters: { ...others, data__category_uuid__in } }, (product) =>
      complete(product, session),
    );
  },

  'zelprod_product_web.detail': ({ uuid }, session) => ({
    object: complete(session.products.get(uuid), session),
  }),
} satisfies Partial<Handlers>;
