import { installationState } from '@/dev-server/endpoints/installation';
import type { Endpoints } from '@/dev-server/session';

export const accountEndpoints: Endpoints = {
  'verification_code/send_verify_code': ({ mobile }, { accounts }) => {
    accounts.sendCode(String(mobile));
    return {};
  },

  'capi_company_account/login': ({ username, password }, { accounts }) => ({
    siteuser_token: accounts.signIn(accounts.byPassword(String(username), String(password))),
  }),

  'capi_company_account/login_with_mobile': ({ mobile, code }, { accounts }) => {
    const member = accounts.byMobile(String(mobile));
    accounts.useCode(member.mobile, String(code));
    return { siteuser_token: accounts.signIn(member) };
  },

  'capi_company_account/signup_with_mobile': ({ mobile, code, password1 }, { accounts }) => {
    accounts.useCode(String(mobile), String(code));
    return { siteuser_token: accounts.signIn(accounts.signUp(String(mobile), String(password1))) };
  },

  /** Whoever is signed in on the phone is the site user of its WeChat user. */
  'wechat_app/update_or_create_appuser': (_, session) => {
    const { installation, nimbra_state } = installationState(session, session.member);
    return {
      installation_store: installation,
      installation: { siteuser_id: session.member?.id ?? null },
      nimbra_state,
    };
  },
};
