/*
 * Turns a flat list of categories, each naming its parent by uuid, into nested nodes or into the
 * uuids of one branch. Both walks recurse through the same filter over all records.
 */
import type { RecordStore } from '@/dev-server/record-store';
import type { Category, CategoryNode } from '@/records/category';

type Categories<C extends Category> = Pick<RecordStore<C>, 'all'>;

/**
 * A parent of null gives the roots. A category without children gives an empty list, which is what
 * ends both recursions.
 */
const childrenOf = <C extends Category>(categories: Categories<C>, uuid: string | null) =>
  categories.all().filter(({ data }) => data.parent_uuid === uuid);

/** The root categories, each with those below it. */
export const treeOf = <C extends Category>(
  categories: Categories<C>,
  root: string | null = null,
): CategoryNode<C>[] =>
  childrenOf(categories, root).map((category) => ({
    ...category,
    nodes: treeOf(categories, category.uuid),
  }));

/** A category and all below it. */
export const branchOf = (categories: Categories<Category>, uuid: string): string[] => [
  uuid,
  ...childrenOf(categories, uuid).flatMap((child) => branchOf(categories, child.uuid)),
];
