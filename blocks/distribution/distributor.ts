import { loadMember } from '@/blocks/shared/member/member';
import { defineActions } from '@/frame/define-store';
import { loadInto } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import type { Customer, SiteUser } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

export type PshopStateDisplay = '未申请' | '审核中' | '正常运行' | '禁用';

/** How far the member has come as a distributor: what the pages of distribution begin with. */
export interface PshopState {
  /** Null for a visitor; missing until the server has told. */
  member?: ServerRecord<Customer> | null;
  /** Missing until all that the page shows has been asked for; empty for a state that no page knows. */
  pshopStateDisplay?: PshopStateDisplay | '';
  refresherTriggered: boolean;
}

export const pshopState: PshopState = { refresherTriggered: false };

const displays: Partial<Record<string, PshopStateDisplay>> = {
  created: '审核中',
  open: '正常运行',
  deactive: '禁用',
};
const displayOf = ({ pshop_open, pshop_state }: SiteUser) =>
  pshop_open ? (displays[pshop_state] ?? '') : '未申请';

/** The page's own loads are named by their actions. */
export const pshopActions = (p: ZovurVuqProxy, ...loads: string[]) =>
  defineActions<PshopState>()({
    onShow: ({ dispatch }) => dispatch('init'),

    async init({ state, commit, dispatch }) {
      await Promise.all(['loadMember', ...loads].map((load) => dispatch(load)));
      const siteuser = state.member?.data.siteuser_id__toone;
      if (siteuser) commit('setState', { 'state.pshopStateDisplay': displayOf(siteuser) });
    },

    loadMember: loadInto<PshopState>()('member', () => loadMember(p, 'zeluser_member_web')),

    /** Whoever is signed in already sees this page as a visitor because the server has refused to tell who it is. */
    async login({ dispatch }) {
      if (await p.app.wxLogin()) await dispatch('init');
    },

    handlePullRefresh: pullRefresh('init'),
  });

/** What the member's customers have brought. Nothing when the server refuses, so that a page keeps what it has. */
export async function loadSummary(p: ZovurVuqProxy) {
  const summary = await p.app.run('zelpsp_user.get_pshop_summary');
  return summary.status === 'error' ? undefined : summary;
}
