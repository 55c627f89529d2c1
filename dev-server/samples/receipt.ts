/*
 * Supplies three sample billing records of one member: a person, a company with all its details
 * and an organisation with just a name and a code.
 */
import { createTable } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { Receipt } from '@/records/receipt';

/**
 * The base that each sample is spread over: one that sets no type is a unit, and the owner comes
 * from here.
 */
const blank: Receipt = {
  siteuser_id: siteuserId('林晓'),
  type: 'unit',
  name: '',
  code: '',
  address: '',
  mobile: '',
  bank: '',
  account: '',
  email: '',
  _resource_uri: 'db.dataset.data?table_name=receipt',
};

const samples: Receipt[] = [
  { ...blank, type: 'person', name: '林晓' },
  {
    ...blank,
    name: '杭州青禾文化创意有限公司',
    code: '91330106MA2B0ABC1X',
    address: '浙江省杭州市西湖区文三路478号华星时代广场A座1203室',
    mobile: '0571-88000001',
    bank: '西湖银行文三路支行',
    account: '1202020209900123456',
    email: 'invoice@example.com',
  },
  { ...blank, name: '良渚文化村公益图书馆（民办非企业单位）', code: '52330110MJ8765432K' },
];

export const receiptTables = () => ({
  receipts: createTable('receipt', samples),
});
