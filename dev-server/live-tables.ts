/*
 * Builds the server's tables from the samples and passes that one set to the operations modules in
 * turn, so that what the samples show as under way is picked up again before the caller gets the
 * tables.
 */
import { resumeCertifications } from '@/dev-server/operations/certification';
import { runActivities } from '@/dev-server/operations/coupon';
import { resumeWithdrawals } from '@/dev-server/operations/distribution';
import { resumeExchanges } from '@/dev-server/operations/exchange';
import { resumePosts } from '@/dev-server/operations/feed';
import { resumeInvoices } from '@/dev-server/operations/invoice';
import { resumeOrders } from '@/dev-server/operations/order';
import { resumeProjects } from '@/dev-server/operations/project';
import { resumeRefunds } from '@/dev-server/operations/refund';
import { sampleTables } from '@/dev-server/tables';

/** The samples, and what is under way among them goes on. */
export function liveTables() {
  // The calls below work on this same object; their results are not used.
  const tables = sampleTables();
  resumeOrders(tables);
  resumeRefunds(tables);
  resumeInvoices(tables);
  resumeCertifications(tables);
  resumeWithdrawals(tables);
  resumeExchanges(tables);
  resumeProjects(tables);
  resumePosts(tables);
  runActivities(tables);
  return tables;
}
