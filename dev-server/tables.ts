/*
 * Builds one set of sample tables and merges it into a single flat object, whose inferred type is
 * what a session offers to handlers. Tables that others depend on are built first and handed to
 * the builders that need them; the rest are built in place. The result carries the very objects
 * that were handed on, so a handler and a dependent table can meet in the same store.
 */
import { Agenda } from '@/dev-server/agenda';
import { accountTables } from '@/dev-server/samples/account';
import { addressTables } from '@/dev-server/samples/address';
import { cartTables } from '@/dev-server/samples/cart';
import { certificationTables } from '@/dev-server/samples/certification';
import { communityTables } from '@/dev-server/samples/community';
import { couponTables } from '@/dev-server/samples/coupon';
import { creditTables } from '@/dev-server/samples/credit';
import { distributionTables } from '@/dev-server/samples/distribution';
import { enterpriseTables } from '@/dev-server/samples/enterprise';
import { exchangeTables } from '@/dev-server/samples/exchange';
import { favouriteTables } from '@/dev-server/samples/favourite';
import { feedbackTables } from '@/dev-server/samples/feedback';
import { helpTables } from '@/dev-server/samples/help';
import { homeTables } from '@/dev-server/samples/home';
import { invoiceTables } from '@/dev-server/samples/invoice';
import { knowledgeTables } from '@/dev-server/samples/knowledge';
import { leaveMessageTables } from '@/dev-server/samples/leave-message';
import { memberTables } from '@/dev-server/samples/member';
import { memberConfigTables } from '@/dev-server/samples/member-config';
import { messageTables } from '@/dev-server/samples/message';
import { orderTables } from '@/dev-server/samples/order';
import { paymentTables } from '@/dev-server/samples/payment';
import { productTables } from '@/dev-server/samples/product';
import { projectTables } from '@/dev-server/samples/project';
import { receiptTables } from '@/dev-server/samples/receipt';
import { refundTables } from '@/dev-server/samples/refund';
import { rechargeTables } from '@/dev-server/samples/recharge';
import { reviewTables } from '@/dev-server/samples/review';
import { storeTables } from '@/dev-server/samples/store';
import { termsTables } from '@/dev-server/samples/terms';
import { walletTables } from '@/dev-server/samples/wallet';
import { Uploads } from '@/dev-server/uploads';

/** All that the server keeps about its tenant, as it stands after a start. */
export function sampleTables() {
  // These come first because later builders take them as arguments: the shop goes into carts, and
  // addresses, shop, carts and recharges go into orders. Calling a builder a second time in the
  // list below would put another set of tables in the result than the one its dependents were
  // given.
  const addresses = addressTables();
  const shop = { ...productTables(), ...storeTables() };
  const carts = cartTables(shop);
  const enterprises = enterpriseTables();
  const members = memberTables(enterprises);
  const recharges = rechargeTables();
  const orders = orderTables({ ...addresses, ...shop, ...carts, ...recharges });
  const receipts = receiptTables();
  const distribution = distributionTables();
  // All names share one level, so a table whose name repeats an earlier one would silently replace
  // it.
  return {
    ...accountTables(),
    ...addresses,
    ...shop,
    ...carts,
    ...orders,
    ...certificationTables(),
    ...communityTables(),
    ...couponTables(),
    ...creditTables(),
    ...distribution,
    ...exchangeTables(members),
    ...favouriteTables(),
    ...feedbackTables(),
    ...helpTables(),
    ...homeTables(),
    ...knowledgeTables(),
    ...leaveMessageTables(),
    ...enterprises,
    ...members,
    ...memberConfigTables(),
    ...messageTables(),
    ...paymentTables(),
    ...receipts,
    ...invoiceTables({ ...orders, ...receipts }),
    ...projectTables(),
    ...refundTables(orders),
    ...recharges,
    ...reviewTables(shop),
    ...termsTables(),
    ...walletTables({ ...orders, ...recharges, ...distribution }),
    uploads: new Uploads(),
    agenda: new Agenda(),
  };
}

/**
 * Derived from the function, so a table added above reaches `Session` with no further declaration.
 */
export type Tables = ReturnType<typeof sampleTables>;
