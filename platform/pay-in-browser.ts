import { showAlert } from '@/platform/alert';
import { standInUrl } from '@/platform/stand-in-url';

const server = process.env.EXPO_PUBLIC_ROOT_URL || standInUrl;

/** Browsers reach no payment app: whoever tries this one decides how the payment ends. */
const askEnd = (service: string) =>
  new Promise<'paid' | 'refused' | 'failed'>((resolve) =>
    showAlert(service, '浏览器中的模拟支付，请选择结果', [
      { text: '确认支付', onPress: () => resolve('paid') },
      { text: '支付失败', onPress: () => resolve('failed') },
      { text: '取消支付', style: 'cancel', onPress: () => resolve('refused') },
    ]),
  );

/**
 * The development server learns of a payment from here, as the tenant's server does from the payment service.
 * `reference` is what the server gave the app to pay with.
 */
export async function payInBrowser(service: string, reference: string) {
  const end = await askEnd(service);
  if (end !== 'paid') return end;
  const { ok } = await fetch(`${server}/_dev/pay`, { method: 'POST', body: JSON.stringify({ reference }) });
  return ok ? end : 'failed';
}
