/*
 * Pays through `payInBrowser` and turns its outcome into a status code, such as "9000" for a paid
 * order.
 */
import type { AlipaySdk } from '@/platform/alipay';
import { payInBrowser } from '@/platform/pay-in-browser';

const resultStatus = { paid: '9000', refused: '6001', failed: '4000' };

export const payWithAlipay: AlipaySdk['pay'] = async (order) => ({
  resultStatus: resultStatus[await payInBrowser('支付宝', order)],
});

export const Alipay: AlipaySdk = { pay: payWithAlipay };
