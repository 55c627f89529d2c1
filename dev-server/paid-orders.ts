import { lodgeDeposit } from '@/dev-server/operations/deposit';
import { raiseBalance } from '@/dev-server/operations/recharge';
import { payPart } from '@/dev-server/operations/split';
import type { StoredOrder } from '@/dev-server/order-course';
import type { Tables } from '@/dev-server/tables';
import type { ServerRecord } from '@/records/reply';

/** By `settle` it may take the payment of another order. */
type AfterPayment = (
  order: StoredOrder,
  tables: Tables,
  settle: (order: ServerRecord<StoredOrder>, payment_code: string, tables: Tables) => void,
) => void;

/**
 * What the payment of an order brings about, by the type of the order. These are the orders without goods: once paid,
 * they are done. Each area adds its types here.
 */
export const afterPayment: Partial<Record<string, AfterPayment>> = {
  deposit: lodgeDeposit,
  zelcharge: raiseBalance,
  zelsplit: payPart,
};
