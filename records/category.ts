/*
 * Describes categories as flat records that name their parent, and as nested tree nodes.
 */
import type { ServerRecord } from '@/records/reply';

export interface Category {
  name: string;
  /** Null for a root. */
  parent_uuid: string | null;
}

export interface CategoryNode<C extends Category = Category> extends ServerRecord<C> {
  nodes: CategoryNode<C>[];
}
