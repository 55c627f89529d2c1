import { addressTables } from '@/dev-server/samples/address';
import { enterpriseTables } from '@/dev-server/samples/enterprise';
import { knowledgeTables } from '@/dev-server/samples/knowledge';
import { memberTables } from '@/dev-server/samples/member';
import { productTables } from '@/dev-server/samples/product';
import { Uploads } from '@/dev-server/uploads';

/** All that the server keeps about its tenant, as it stands after a start. */
export const sampleTables = () => ({
  ...addressTables(),
  ...enterpriseTables(),
  ...knowledgeTables(),
  ...memberTables(),
  ...productTables(),
  uploads: new Uploads(),
});

export type Tables = ReturnType<typeof sampleTables>;
