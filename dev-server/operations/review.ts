import type { Handlers } from '@/dev-server/session';

export const reviewOperations = {
  'zelreview_web.list': (query, { reviews }) => reviews.page(query),
} satisfies Partial<Handlers>;
