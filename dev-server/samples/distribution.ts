/*
 * Supplies the samples for selling through others: the settings, who brought in whom, the
 * commissions earned and the withdrawals. Short rows are expanded into full records when the
 * module loads, with display texts looked up from the exported label maps. Order times are worked
 * out first, because both the order numbers and the commission table use them. distributionTables
 * then creates the three tables from the results.
 */
import { createTable, inDays, timeText } from '@/dev-server/record-store';
import { siteuserId, type PersonName } from '@/dev-server/samples/people';
import type { CommissionOrder, PshopSettings, Withdrawal, WithdrawType } from '@/records/distribution';

/**
 * The limits are in fen and are repeated in yuan in the description: 150 is the 1.5 yuan and
 * 500000 the 5000 yuan there. Change them together.
 */
export const pshopSettings: PshopSettings = {
  apply_need_pform: true,
  apply_pform: {
    fields: [
      { key: 'name', label: '真实姓名', type: 'text', required: true },
      { key: 'mobile', label: '联系电话', type: 'text', required: true },
      {
        key: 'channel',
        label: '推广渠道',
        type: 'select',
        choices: [
          { key: 'friends', name: '亲友推荐' },
          { key: 'group', name: '社群分享' },
          { key: 'shop', name: '线下门店' },
        ],
      },
      { key: 'images', label: '资质图片', type: 'images' },
    ],
  },
  withdraw_type: 'alipay',
  withdraw_types: ['bank', 'alipay', 'offline'],
  withdraw_min: 150,
  withdraw_max: 500000,
  withdraw_description:
    '佣金在订单完成七天后可以提现，单笔不少于 1.5 元、不超过 5000 元。申请提交后，管理员会在三个工作日内处理，请核对收款账号，以免延误。',
};

export interface StoredCustomer {
  siteuser_id: number;
  /** The distributor through whom they came. */
  parent_siteuser_id: number;
}

/** In the order in which they have registered, the newest first. */
const customersOf: Partial<Record<PersonName, PersonName[]>> = {
  林晓: [
    '陈静',
    '何伟',
    '程心',
    '周子轩',
    '云水谣国画工作室（杭州）',
    '唐小雨',
    '赵雪',
    '梁晨',
    '沈亦舟',
    '老陈喝茶',
    '阿布都热依木·买买提',
    '',
  ],
  程心: ['江晚', '孟川', '叶知秋'],
};

export interface StoredCommission extends CommissionOrder {
  siteuser_id: number;
  /** The order that it follows. */
  order_uuid: string | null;
  /**
   * The direct customer of the distributor, through whom a second-level buyer came. It is set at
   * both levels.
   */
  child_siteuser_id: number;
  /**
   * The buyer at the second level, and null at the first, where the direct customer is the buyer.
   */
  child_child_siteuser_id: number | null;
}

export const orderStates = {
  topay: '待付款',
  tosend: '待发货',
  send: '已发货',
  success: '已完成',
  cancel: '已关闭',
};

export const levelNames = { first: '一级佣金', second: '二级佣金' };

interface CommissionRow {
  state: CommissionOrder['state'];
  /**
   * Also the key of the record and of its order time, so no two rows may share a product name.
   */
  product: string;
  picture?: string;
  /**
   * In fen: the four unfinished rows are 390, 500, 260 and 840, together 1990.
   */
  money: number;
  /** The first of them is 林晓's own customer, the second a customer of that one. */
  buyers: [PersonName, PersonName?];
  /**
   * Gives the record a wallet item. It is set apart from the state, as a cancelled order may have
   * been paid out before.
   */
  paid?: true;
  takenBack?: true;
}

/** Of 林晓. What is not finished comes to 19.90 yuan. */
const commissionRows: CommissionRow[] = [
  { state: 'topay', product: '建窑油滴天目茶盏', picture: '天目盏', money: 390, buyers: ['周子轩'] },
  { state: 'tosend', product: '苏绣团扇', picture: '团扇', money: 500, buyers: ['程心', '江晚'] },
  {
    state: 'tosend',
    product: '天青釉手拉坯品茗杯（单只礼盒装，附收藏证书），可刻字，可代写贺卡，节日期间照常发货',
    picture: '品茗杯',
    money: 260,
    buyers: ['阿布都热依木·买买提'],
  },
  { state: 'send', product: '敦煌藻井真丝方巾', picture: '方巾', money: 840, buyers: ['唐小雨'] },
  {
    state: 'success',
    product: '双面绣台屏《荷塘清趣》',
    picture: '台屏',
    money: 26800,
    buyers: ['云水谣国画工作室（杭州）'],
    paid: true,
  },
  {
    state: 'success',
    product: '紫砂西施壶',
    picture: '西施壶',
    money: 6800,
    buyers: ['程心', '孟川'],
    paid: true,
  },
  { state: 'success', product: '花梨木镇纸', money: 5, buyers: ['赵雪'], paid: true },
  { state: 'cancel', product: '景泰蓝胸针', picture: '胸针', money: 1360, buyers: ['梁晨'] },
  {
    state: 'cancel',
    product: '竹丝扣瓷茶具',
    picture: '扣瓷',
    money: 5600,
    buyers: ['程心', '叶知秋'],
    paid: true,
    takenBack: true,
  },
  {
    state: 'cancel',
    product: '鲁班锁六件套',
    picture: '鲁班锁',
    money: 990,
    buyers: ['沈亦舟'],
    takenBack: true,
  },
];

/**
 * States not listed here fall back to a date in 1970, which stands for no payout date.
 */
const payoutDates: Partial<Record<CommissionOrder['state'], string>> = {
  send: inDays(9),
  success: inDays(-1),
};

const HOUR = 3_600_000;
/**
 * Rows lie 40 hours apart, the first being 2 hours old, the second 42 and the tenth 362. This
 * keeps the newest first.
 */
const orderTimes = Object.fromEntries(
  commissionRows.map(({ product }, index) => [product, Date.now() - (index * 40 + 2) * HOUR]),
);

const commissions = commissionRows.map((row, index): [string, StoredCommission] => {
  // A second name is what makes a commission second-level. Such a pair should agree with
  // customersOf, where the second is listed under the first; nothing here checks it.
  const [child, customer] = row.buyers;
  // Wallet item numbers follow the position, in separate ranges for payout and return: the row at
  // index 8, both paid and taken back, gets 3008 and 4008. The order number is the order time with
  // all but its digits removed.
  return [
    row.product,
    {
      siteuser_id: siteuserId('林晓'),
      order_uuid: null,
      order_id: timeText(orderTimes[row.product]).replace(/\D/g, ''),
      state: row.state,
      _state_display: orderStates[row.state],
      product_name: row.product,
      product_image: row.picture ? `sample/products/${row.picture}.png` : null,
      money_type: customer === undefined ? 'first' : 'second',
      _money_type_display: levelNames[customer === undefined ? 'first' : 'second'],
      money: row.money,
      pshopwalletitem_id: row.paid ? 3000 + index : null,
      cancel_pshopwalletitem_id: row.takenBack ? 4000 + index : null,
      pshop_confirm_date: payoutDates[row.state] ?? '1970-01-01T08:00:00',
      child_siteuser_id: siteuserId(child),
      child_child_siteuser_id: customer === undefined ? null : siteuserId(customer),
    },
  ];
});

export interface StoredWithdrawal extends Withdrawal {
  siteuser_id: number;
}

export const withdrawStates = { open: '处理中', done: '已处理', closed: '已拒绝' };
/**
 * The Record type demands a label for each WithdrawType, so a new type does not compile until it
 * is named here.
 */
export const withdrawTypes: Record<WithdrawType, string> = {
  offline: '线下处理',
  wechat: '微信零钱',
  alipay: '支付宝',
  bank: '银行卡',
};

type WithdrawalRow = [
  state: Withdrawal['state'],
  type: WithdrawType,
  money: number,
  remark: string,
  answer?: string,
];

/** Of 林晓, newest first. */
const withdrawalRows: WithdrawalRow[] = [
  ['open', 'bank', 120000, '十月佣金'],
  ['open', 'alipay', 990, '试一下提现到支付宝'],
  [
    'closed',
    'bank',
    480000,
    '三季度佣金，请一次结清，并在转账附言里注明“推广佣金”，方便我这边对账。',
    '户名与实名信息不一致，请核对后重新申请。',
  ],
  ...Array.from({ length: 18 }, (_, index): WithdrawalRow => {
    const types = ['alipay', 'offline', 'bank'] as const;
    // Makes 18 older withdrawals, numbered from 18 down to 1, with sums falling from 10000 to 4050
    // fen. Indexes 5, 11 and 17 are closed, and by the cycle of three types these are all bank
    // transfers. They carry no answer, so response_remark ends up empty.
    return [
      index % 6 === 5 ? 'closed' : 'done',
      types[index % 3]!,
      10000 - 350 * index,
      `第${18 - index}次提现`,
    ];
  }),
];

/**
 * Types without an entry, such as offline, keep the blank account fields.
 */
const accounts: Partial<Record<WithdrawType, Partial<Withdrawal>>> = {
  alipay: { alipay_account: 'linxiao@example.com', alipay_name: '林晓' },
  bank: { account_bank: '杭州银行西湖支行', account_name: '林晓', account_number: '6222020000001234567' },
};

/**
 * The account details are spread last so that they replace the blanks. Placed earlier, they would
 * be overwritten with empty strings.
 */
const withdrawals = withdrawalRows.map(
  ([state, withdraw_type, money, remark, response_remark = '']): StoredWithdrawal => ({
    siteuser_id: siteuserId('林晓'),
    withdraw_type,
    _withdraw_type_display: withdrawTypes[withdraw_type],
    state,
    _state_display: withdrawStates[state],
    money,
    remark,
    response_remark,
    alipay_account: '',
    alipay_name: '',
    account_bank: '',
    account_name: '',
    account_number: '',
    ...accounts[withdraw_type],
  }),
);

/**
 * orderTimes has the same product names as keys as the commissions, which lets createTable match a
 * time to each record.
 */
export const distributionTables = () => ({
  customers: createTable<StoredCustomer>(
    'zelpsp_user',
    Object.entries(customersOf).flatMap(([parent, names]) =>
      names.map((name) => ({
        siteuser_id: siteuserId(name),
        parent_siteuser_id: siteuserId(parent as PersonName),
      })),
    ),
  ),
  commissions: createTable('zelpsp_order', Object.fromEntries(commissions), orderTimes),
  withdrawals: createTable('zelpsp_withdraw', withdrawals),
});
