import type { OrderRecord } from '@/records/order';
import type { HrefOptions } from '@/runtime/href';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** What a list of orders can be narrowed to; "default" is all of them. Pages differ in what they call cancelled ones. */
export const orderTabs = (cancelled: string) =>
  [
    { id: 'default', name: '全部' },
    { id: 'topay', name: '待付款' },
    { id: 'tosend', name: '待发货' },
    { id: 'send', name: '已发货' },
    { id: 'success', name: '已完成' },
    { id: 'cancel', name: cancelled },
  ] as const;

/** What ways to pay are called, unless the tenant names them. */
export const PAY_NAMES: Partial<Record<string, string>> = {
  CODPAY: '货到付款',
  WXPAY: '微信支付',
  ALIPAY: '支付宝支付',
  BANK: '银行转账',
  MONEY: '余额支付',
  SPLIT: '分批支付',
};

/** Opens the page that shows an order: its own, when it names one. */
export function openOrderDetail(
  p: ZovurVuqProxy,
  { uuid, data }: Pick<OrderRecord, 'uuid' | 'data'>,
  options?: HrefOptions,
) {
  const { vuqhref_orderdetail: ownPage } = data;
  if (ownPage) p.goToHref(`${ownPage}?uuid=${uuid}`, options);
  else p.app.goToPappUrl('zelorder_orderdetail', { uuid }, options);
}
