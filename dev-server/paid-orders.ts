import { raiseBalance } from '@/dev-server/operations/recharge';
import type { StoredOrder } from '@/dev-server/order-course';
import type { Tables } from '@/dev-server/tables';

/**
 * What the payment of an order brings about, by the type of the order. These are the orders without goods: once paid,
 * they are done. Each area adds its types here.
 */
export const afterPayment: Partial<Record<string, (order: StoredOrder, tables: Tables) => void>> = {
  zelcharge: raiseBalance,
};
