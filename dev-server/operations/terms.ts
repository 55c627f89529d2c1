/*
 * Lists the terms by the query's own filters, order and page.
 */
import type { Handlers } from '@/dev-server/session';

export const termsOperations = {
  'zelterms_terms_web.list': (query, { terms }) => terms.page(query),
} satisfies Partial<Handlers>;
