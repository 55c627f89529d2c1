/*
 * Answers `config.get` with the same sample, whatever the request holds.
 */
import { tenantConfig } from '@/dev-server/samples/tenant-config';
import type { Handlers } from '@/dev-server/session';

export const tenantConfigOperations = {
  'config.get': () => ({ data: tenantConfig }),
} satisfies Partial<Handlers>;
