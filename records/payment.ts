import type { MediaEntry } from '@/records/media';
import type { OrderRecord } from '@/records/order';
import type { Page, Reply, ServerRecord } from '@/records/reply';

/** A way to pay. */
export interface PaymentChannel {
  /** "WXPAY", "ALIPAY", "CODPAY", "BANK", "MONEY" and others. */
  code: string;
  name: string;
  /** Stored file key of its icon. */
  image: string;
  /** The runtimes that offer it; empty for all. */
  platforms: string[];
  /** Where a bank transfer goes. */
  account_name: string;
  account_number: string;
  account_bank: string;
}

/** What the app needs to pay online: `app_pay_url` with Alipay, `app_pay_params` with WeChat. */
export interface ChargeData {
  charge: {
    /** In fen. */
    amount: number;
    paid: boolean;
    /** The page that follows, with its query. */
    vuqapp_return_url?: string;
  };
  app_pay_url?: string;
  app_pay_params?: {
    partnerid: string;
    prepayid: string;
    noncestr: string;
    timestamp: string;
    package: string;
    sign: string;
  };
}

/** What "zovur/get_zovur_charge_data" answers. */
export interface ChargeReply extends Reply {
  message_data?: unknown;
  object?: ChargeData;
}

/** How far an order is paid whose buyer pays in parts; sums are in fen. */
export interface SplitPayment {
  order: OrderRecord;
  /** Each part is an order of its own, of the type "zelsplit"; the first one comes first. */
  parts: OrderRecord[];
  paid: number;
  due: number;
  /** What the next part costs; 0 when there is nothing to pay now. */
  next: number;
}

declare module '@/records/operations' {
  interface Operations {
    /** `related_url` is the page of a group purchase. */
    'zelorder_order.get_payment_data': (kwargs: {
      uuid: string;
    }) => Reply & { object?: OrderRecord; related_url?: string };
    /** `uuid` is that of the order, or of one of its parts. */
    'zelsplit_order.get_payment_data': (kwargs: { uuid: string }) => Reply & { object?: SplitPayment };
    /** Gives the next part to be paid. */
    'zelsplit_order.submit': (kwargs: { uuid: string }) => Reply & { order?: { uuid: string } };
    'zelorder_payment.list': () => Page<ServerRecord<PaymentChannel>>;
    /** Says how an order is about to be paid, and from where. */
    'zelorder_payment.update_return_url': (kwargs: {
      channel: string;
      order_id: string;
      return_url: string;
      paymethod_code: string;
    }) => Reply;
    'zelorder_user.submit_codpay': (kwargs: { uuid: string }) => Reply;
    'zelorder_user.submit_bank_data': (kwargs: {
      uuid: string;
      bank_images: MediaEntry[];
      bank_remark: string;
    }) => Reply;
    'zelorder_user.submit_money_pay': (kwargs: { uuid: string }) => Reply;
  }
}
