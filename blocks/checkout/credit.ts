import type { CheckoutCart, CheckoutConfig } from '@/records/cart';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';

/** What points can do for an order; sums are in fen. */

export interface CreditOrder {
  config: CheckoutConfig | null;
  cartData: CheckoutCart | null;
  member: ServerRecord<Customer> | null;
  /** The points to use: typed, or as the server has applied them. */
  use_credit: string | number | null;
}

/** To the machine, 0.29 × 100 is 28.999999999999996. */
const floor = (amount: number) => Math.floor(Number(amount.toFixed(6)));

export const wantedCredit = ({ use_credit }: Pick<CreditOrder, 'use_credit'>) =>
  Number.parseFloat(String(use_credit)) || 0;

/** The total before points are taken off. */
const dueWithoutCredit = ({ totalPrice, creditPrice }: CheckoutCart) => totalPrice + creditPrice;

export function creditTips({ config, cartData, member }: CreditOrder) {
  if (!config || !cartData || !member) return { exchange: false, summary: '', ratio: '', maxCredit: 0 };
  const { credit_exchange_ratio, credit_min_exchange: least, credit_max_exchange: most } = config;
  const fen = credit_exchange_ratio * 100;
  const coverable = floor(Math.min(dueWithoutCredit(cartData), most * fen));
  const maxCredit = Math.min(member.data.credit, floor(coverable / fen));
  const exchange = maxCredit > 0 && maxCredit >= least;
  return {
    exchange,
    summary: exchange ? `本单可使用${least}-${maxCredit}积分` : '无法使用积分抵扣',
    ratio: `100积分抵${floor(fen)}元`,
    maxCredit,
  };
}

/** What the wanted points would take off. */
export function clacCreditPrice(order: CreditOrder) {
  const { config, cartData } = order;
  if (!config || !cartData) return 0;
  const worth = wantedCredit(order) * config.credit_exchange_ratio * 100;
  return floor(Math.min(dueWithoutCredit(cartData), worth));
}
