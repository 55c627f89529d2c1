import { loadMember } from '@/blocks/shared/member/member';
import { amountOf } from '@/blocks/shared/values/amount';
import { fenOf, yuanShort } from '@/blocks/shared/values/money';
import { defineStore } from '@/frame/define-store';
import { leaveAfter, refused } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { runCostly } from '@/frame/run-costly';
import type {
  PayoutAccount,
  PshopSettings,
  PshopSummary,
  WithdrawalRecord,
  WithdrawRequest,
  WithdrawType,
} from '@/records/distribution';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';

import { loadSummary } from './distributor';

export interface State {
  member?: ServerRecord<Customer>;
  summary?: PshopSummary;
  settings?: PshopSettings;
  last_withdraw?: WithdrawalRecord | null;
  /** The sum is in yuan, as it was typed. */
  formData?: Omit<WithdrawRequest, 'money'> & { money: string };
}

const channels: { value: WithdrawType; label: string }[] = [
  { value: 'offline', label: '线下处理' },
  { value: 'wechat', label: '微信零钱(需关注公众号)' },
  { value: 'alipay', label: '支付宝提现' },
  { value: 'bank', label: '提现到银行卡' },
];

export const permittedChannels = ({ withdraw_types }: PshopSettings) =>
  channels.filter(({ value }) => withdraw_types.includes(value));

interface AccountForm {
  fields: { field: keyof PayoutAccount; label: string; placeholder: string }[];
  /** Said when one of them is empty. */
  missing: string;
}

/** What must be known of the member's account, for the ways that need one. */
export const accountForms: Partial<Record<WithdrawType, AccountForm>> = {
  alipay: {
    fields: [
      { field: 'alipay_account', label: '支付宝账号', placeholder: '请输入支付宝账号' },
      { field: 'alipay_name', label: '支付宝名称', placeholder: '请输入支付宝名称' },
    ],
    missing: '请填写支付宝账号和名称',
  },
  bank: {
    fields: [
      { field: 'account_bank', label: '开户银行', placeholder: '请输入开户银行' },
      { field: 'account_name', label: '户名', placeholder: '请输入银行账户名称' },
      { field: 'account_number', label: '卡号', placeholder: '请输入银行账户卡号' },
    ],
    missing: '请填写开户行户号银行卡',
  },
};

/** Begins with the account that was used last. */
function newForm(settings: PshopSettings, last?: WithdrawalRecord | null): State['formData'] {
  const permitted = permittedChannels(settings).map(({ value }) => value);
  const usual = settings.withdraw_type;
  const lastFields = (last && accountForms[last.data.withdraw_type]?.fields) ?? [];
  return {
    money: '',
    remark: '',
    withdraw_type: permitted.includes(usual) ? usual : (permitted[0] ?? usual),
    alipay_account: '',
    alipay_name: '',
    account_bank: '',
    account_name: '',
    account_number: '',
    ...Object.fromEntries(lastFields.map(({ field }) => [field, last!.data[field]])),
  };
}

/** What keeps the request from being filed. */
function complaint({ member, summary, settings, formData }: Required<State>) {
  const { withdraw_min, withdraw_max } = settings;
  const least = Math.max(withdraw_min ?? 0, 1);
  const money = fenOf(formData.money);
  const balance = member.data.siteuser_id__toone?.pshop_money ?? 0;
  // Commission that is still held back may have been spent already.
  const available = Math.max(balance - (summary.hot_money ?? 0), 0);
  const account = accountForms[formData.withdraw_type];

  if (!formData.remark) return '请填写提现说明';
  // Of "2,000" only the 2 would count.
  if (money && amountOf(formData.money) === null) return '请填写正确的提现金额';
  if (money < least) return `提现不能小于${yuanShort(least)}元`;
  if (withdraw_max != null && money > withdraw_max) return `提现不能超过${yuanShort(withdraw_max)}元`;
  if (money > available) return `提现金额不能大于可提现余额${yuanShort(available)}元`;
  if (account?.fields.some(({ field }) => !formData[field])) return account.missing;
  return undefined;
}

const load = loadInto<State>();

export const withdrawStore = defineStore<State>()((p) => ({
  actions: {
    onCreateState: (): State => ({}),

    onShow: gatedShow(p, ({ dispatch }) => dispatch('init')),

    /** The form is made once: members leave it to look up an account, and return to what they have typed. */
    async init({ state, commit, dispatch }) {
      const loads = ['loadMember', 'loadSummary', 'loadSettings', 'loadLast'];
      await Promise.all(loads.map((name) => dispatch(name)));
      const { settings, last_withdraw, formData } = state;
      if (settings && !formData) commit('setState', { 'state.formData': newForm(settings, last_withdraw) });
    },

    loadMember: load('member', async () => (await loadMember(p, 'zeluser_member_web')) ?? undefined),
    loadSummary: load('summary', () => loadSummary(p)),
    loadLast: load('last_withdraw', async () => (await p.app.run('zelpsp_withdraw_user.last_record')).object),
    loadSettings: load('settings', async () => {
      const { status, data } = await p.app.run('zelpsp_admin.get_settings');
      if (status === 'error') p.alert('提示', '加载错误！');
      return data;
    }),

    submit: busyGuard(async ({ state, commit, dispatch }) => {
      const missing = complaint(state as Required<State>);
      if (missing) return p.alert('提示', missing);
      const formData = { ...state.formData!, money: fenOf(state.formData!.money) };
      const request = runCostly(p, 'zelpsp_withdraw_user.apply', formData);
      // It may have arrived: the balance tells.
      request.catch(() => dispatch('init'));
      const reply = await request;
      if (!reply || refused(p, reply)) return void dispatch('init');
      // Whoever has gone on to another page meanwhile may come back: the same sum must not be ready to be sent again.
      commit('setState', { 'state.formData.money': '' });
      await p.alert('提示', '申请提交成功，请等待管理员处理');
      return leaveAfter(p, 0, () => p.app.goToPappUrl('zelpsp_withdrawlist', {}, { redirectTo: true }));
    }),
  },
}));
