import { requireOptionalNativeModule } from 'expo';

export type AlipaySdk = {
  /** Takes the order text as the server signed it. "9000" means paid; cancelled payments are answered too. */
  pay(order: string): Promise<{ resultStatus: string }>;
};

/** Null in builds without Alipay's native module. */
export const Alipay = requireOptionalNativeModule<AlipaySdk>('AppAlipay');

export async function payWithAlipay(order: string) {
  if (!Alipay) throw new Error('支付宝不可用');
  return Alipay.pay(order);
}
