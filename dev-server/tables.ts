import { addressTables } from '@/dev-server/samples/address';
import { Uploads } from '@/dev-server/uploads';

/** All that the server keeps about its tenant, as it stands after a start. */
export const sampleTables = () => ({
  ...addressTables(),
  uploads: new Uploads(),
});

export type Tables = ReturnType<typeof sampleTables>;
