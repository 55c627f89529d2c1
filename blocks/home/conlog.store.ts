/*
 * Keeps the contribution log and carries out the exchange of contribution value for a red packet.
 * Showing the page loads log, member and config side by side; exchange then opens the dialog, and
 * conform checks, confirms and sends what was typed. The same redPacket function serves the dialog
 * and the confirmation, so both name the same amount. After an attempt to send, log and member are
 * loaded anew.
 */
import { loadMember } from '@/blocks/shared/member/member';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineStore } from '@/frame/define-store';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { runCostly } from '@/frame/run-costly';
import type { MemberRecord, ValueChange } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import type { TenantConfig } from '@/records/tenant-config';

export interface State {
  /** Null until the log has come. */
  items: ServerRecord<ValueChange>[] | null;
  member: MemberRecord | null;
  config: TenantConfig | null;
  showexchange: boolean;
  /** The contribution value to exchange, as it is typed. */
  con: number | string;
}

/** What the typed contribution value brings in yuan; nothing while it is no whole number, or the rate is not known. */
export function redPacket({ con, config }: Pick<State, 'con' | 'config'>) {
  // Text that is no number counts as 0 and so brings nothing.
  const value = wholeNumber(con) ?? 0;
  // With a conp of 10, a typed 12.9 counts as 12 and brings 12 * 10 / 100, shown as 1.20. A
  // missing or zero conp gives undefined.
  return value > 0 && config?.conp ? ((value * config.conp) / 100).toFixed(2) : undefined;
}

const load = loadInto<State>();

export const conlogStore = defineStore<State>()((p) => ({
  actions: {
    onCreateState: (): State => ({
      items: null,
      member: null,
      config: null,
      showexchange: false,
      con: 100,
    }),

    onShow: gatedShow(p, ({ dispatch }) =>
      withLoading(p, () =>
        Promise.all(['loadLog', 'loadMember', 'loadConfig'].map((name) => dispatch(name))),
      ),
    ),

    loadLog: load('items', async () => (await p.app.run('essay_con.get_conlog')).objects),
    loadMember: load('member', () => loadMember(p, 'member_web')),
    loadConfig: load('config', () => loadConfig(p)),

    exchange: ({ commit }) => commit('setState', { 'state.showexchange': true }),
    closeexchange: ({ commit }) => commit('setState', { 'state.showexchange': false }),

    conform: busyGuard(async ({ state, dispatch }) => {
      const con = wholeNumber(state.con) ?? 0;
      if (con < 1) return p.alert('提示', '请填写正确的贡献值');
      // The rate is part of the config; if that failed to load on show, this is its second chance
      // before redPacket reads the state.
      if (!state.config) await dispatch('loadConfig');
      const amount = redPacket(state);
      if (!amount) return p.alert('提示', '暂时不能兑换红包，请稍后再试');
      // Names the whole number that will be sent, not the raw text in the field.
      if (!(await confirm(p, `确认消耗${con}贡献值兑换${amount}元红包`))) return undefined;
      try {
        const reply = await runCostly(p, 'con_web.apply', { con });
        // Leaves the dialog open with the typed value, so the member can change it and try again.
        if (!reply || refused(p, reply, '操作错误(action97)')) return undefined;
        await dispatch('closeexchange');
        return toast(p, '申请兑换成功');
      } finally {
        // Runs after success, refusal and failure alike, as the balance may have changed even when
        // no good reply came. Neither load is awaited, so the busy guard is not held up by them.
        void dispatch('loadLog');
        void dispatch('loadMember');
      }
    }),
  },
}));
