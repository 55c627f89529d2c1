import { COMPANY_NAME } from '@/config/build';
import { createTable } from '@/dev-server/record-store';
import type { PaymentChannel } from '@/records/payment';

type Row = [code: string, name: string, account?: [name: string, number: string, bank: string]];

const rows: Row[] = [
  ['WXPAY', '微信支付'],
  ['ALIPAY', '支付宝'],
  ['MONEY', '余额支付'],
  ['BANK', '银行转账', [COMPANY_NAME, '5719 0888 6610 301', '西湖银行营业部']],
  ['CODPAY', '货到付款'],
];

const channels = rows.map(
  ([code, name, [account_name, account_number, account_bank] = ['', '', '']]): PaymentChannel => ({
    code,
    name,
    image: `sample/payment/${code}.png`,
    platforms: [],
    account_name,
    account_number,
    account_bank,
  }),
);

export const paymentTables = () => ({ paymentChannels: createTable('zelorder_payment', channels) });
