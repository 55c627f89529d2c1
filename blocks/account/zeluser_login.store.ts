import { memberKind } from '@/blocks/shared/member/member';
import { defineStore } from '@/frame/define-store';
import { refused, tellNoAnswer, toast, withLoading } from '@/frame/dialogs';
import { busyGuard } from '@/frame/guards';
import { reloadTopPage } from '@/frame/page-life';
import type { Tap } from '@/frame/types';
import type { LoginTokenReply } from '@/records/account';
import type { Reply } from '@/records/reply';
import type { TenantConfig } from '@/records/tenant-config';

import { codeTimer, codeTimerState, isMobile, type CodeTimerState } from './code-timer';

export interface State extends CodeTimerState {
  activeTab: 'code' | 'login';
  /** The phone number on both tabs; for the password it may be a user name. */
  username: string;
  code: string;
  password: string;
  agree: boolean;
  /** 1 is the form, 2 the choice of a role. */
  step: 1 | 2;
  config: TenantConfig | null;
  /** It has been asked what the tenant offers. Without an answer members can still sign in by password. */
  ready: boolean;
  showWxLoginConfirm: boolean;
}

/** Not every tenant offers the sign-in by code; while its settings are unknown, it does not. */
export const tabOf = ({ config, activeTab }: State) => (config?.is_charge ? activeTab : 'login');

/** What keeps the form from being sent. */
function complaint(state: State) {
  const { agree, username, code, password } = state;
  if (!agree) return '请先阅读并同意协议';
  if (tabOf(state) === 'code') {
    if (!isMobile(username)) return '请输入11位手机号';
    if (!code) return '请填写验证码';
  } else {
    if (!username) return '请填写用户名/手机号';
    if (!password) return '请填写密码';
  }
  return undefined;
}

/** Nobody is told it: who signs up by code signs in by code, or resets the password. */
function randomPassword() {
  const numbers = [...crypto.getRandomValues(new Uint32Array(3))];
  return `a1${numbers.map((number) => number.toString(36)).join('')}`;
}

export const loginStore = defineStore<State>()((p) => {
  /** A number without an account is signed up on the way. */
  async function loginByCode({ username: mobile, code }: State) {
    const check = await p.app.run('member_web.is_mobile_regist', { mobile });
    if (check.status === 'error') return { data: check };
    if (check.is_regist) return p.fetch('post/capi_company_account/login_with_mobile', { code, mobile });
    const password = randomPassword();
    const account = { mobile, code, password1: password, password2: password };
    return p.fetch('post/capi_company_account/signup_with_mobile', account);
  }

  const loginByPassword = ({ username, password }: State) =>
    p.fetch('post/capi_company_account/login', { password, username });

  /** Signs in on this device; a refusal is shown. */
  async function isSignedIn(login: Promise<{ data: Reply }>) {
    const { data } = await login;
    if (refused(p, data)) return false;
    return !refused(p, await p.loginByToken((data as LoginTokenReply).siteuser_token));
  }

  const tell = (title: string, content: string, styleType?: 'wechat') =>
    p.showModal({ title, content, confirmText: '确定', showCancel: false, styleType });

  return {
    actions: {
      onCreateState: (): State => ({
        ...codeTimerState,
        activeTab: 'code',
        username: '',
        code: '',
        password: '',
        agree: false,
        step: 1,
        config: null,
        ready: false,
        showWxLoginConfirm: false,
      }),

      ...codeTimer<State>(p, {
        onShow: ({ dispatch }) => {
          void dispatch('getSiteuser');
          return dispatch('loadConfig');
        },
        mobile: ({ username }) => username,
        badMobile: '请输入11位手机号',
        send: (mobile) => p.fetch('post/verification_code/send_verify_code', { mobile, remark: null }),
        failed: '验证码发送错误',
      }),

      /** The server expects this with every show of the page, which does not need the reply. */
      getSiteuser: () => p.app.run('member_web.get_siteuser_id'),

      async loadConfig({ commit }) {
        try {
          const reply = await p.app.run('config.get');
          if (!refused(p, reply)) commit('setState', { 'state.config': reply.data });
        } finally {
          commit('setState', { 'state.ready': true });
        }
      },

      login: busyGuard(async ({ state, commit }) => {
        const missing = complaint(state);
        if (missing) return p.alert('提示', missing);
        const login = tabOf(state) === 'code' ? loginByCode : loginByPassword;
        if (!(await withLoading(p, () => isSignedIn(login(state)), { mask: true }))) return;
        commit('setState', { 'state.step': 2 });
        // Whoever did not wait for it sees a page that still takes them for a visitor.
        if (!p.isFocused()) reloadTopPage();
      }),

      openTerms(_, { context }: Tap<'member' | 'privacy'>) {
        p.app.goToPappUrl('mergetermsdetail', { type: context.eventData });
      },

      /** Certified members go back to where they came from, the others on to their application. */
      chooseRole: busyGuard((_, { context }: Tap<'personal' | 'enterprise'>) =>
        withLoading(p, async () => {
          const { object: member, ...reply } = await p.app.run('member_web.get_create_member');
          if (!member) return void refused(p, { ...reply, status: 'error' });
          const hasEnterprise = memberKind(member).enterprise;
          const asEnterprise = context.eventData === 'enterprise';
          if (hasEnterprise && !asEnterprise) return void p.alert('提示', '企业请选择企业登录');
          if (asEnterprise && !hasEnterprise) {
            if (member.is_overtime) return void p.alert('提示', '您是个人用户，请选择个人登录');
            await p.app.run('enterprise_glance.get_create_store');
          }
          const isCertified = member.data.is_certified === true && hasEnterprise === asEnterprise;
          if (!p.isFocused()) return;
          if (isCertified) p.navigateBack();
          else p.app.goToPappUrl(asEnterprise ? 'enterpriseapply' : 'userapply', {}, { redirectTo: true });
        }),
      ),

      async askWxLogin({ state, commit }) {
        if (state.agree) commit('setState', { 'state.showWxLoginConfirm': true });
        else await tell('提示', '请先阅读并同意协议', 'wechat');
      },

      closeWxLogin({ commit }) {
        commit('setState', { 'state.showWxLoginConfirm': false });
      },

      /** Goes back without a choice of a role. */
      wxLogin: busyGuard(async ({ dispatch }) => {
        const reply: Reply & { installation?: { siteuser_id?: number | null } } =
          await p.app.ZovurBridge.getAppUser();
        if (reply.unanswered) return tellNoAnswer(p);
        if (reply.status !== 'success') return tell('提示', `授权登录失败${reply.message ?? ''}`);
        if (!reply.installation?.siteuser_id)
          return tell('授权登录提示', '首次微信授权，请先使用验证码或密码登录以绑定身份');
        toast(p, '授权登录成功');
        void dispatch('getSiteuser');
        if (p.isFocused()) p.navigateBack();
        else reloadTopPage();
      }),
    },
  };
});
