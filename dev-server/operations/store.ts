import type { Handlers } from '@/dev-server/session';

export const storeOperations = {
  'zelstore_web.list': (query, { stores }) => stores.page(query),
} satisfies Partial<Handlers>;
