/*
 * Answers the app's requests about accounts: signing in by password or by a code sent to a mobile
 * number, signing up, resetting a password, and changing the member's own data. The fields arrive
 * untyped and are mostly turned into strings first. The result of useCode is never looked at, so
 * only an exception from it can stop a handler; its place among the steps decides what has
 * happened by then.
 */
import { installationState } from '@/dev-server/endpoints/installation';
import { thisDevice } from '@/dev-server/operations/account';
import { noteCustomer } from '@/dev-server/operations/distribution';
import { Refusal, signedIn } from '@/dev-server/protocol';
import { namesOf } from '@/dev-server/samples/member';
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

  'capi_company_account/signup_with_mobile': ({ mobile, code, password1 }, session) => {
    const { accounts } = session;
    // The code comes before signUp, so a code that is refused leaves no new member behind.
    accounts.useCode(String(mobile), String(code));
    const member = accounts.signUp(String(mobile), String(password1));
    noteCustomer(member, session);
    return { siteuser_token: accounts.signIn(member) };
  },

  'capi_company_account/send_siteuser_reset_token': ({ mobile }, { accounts }) => {
    // Looks the member up first, so the code goes to the number stored with an account.
    accounts.sendCode(accounts.byMobile(String(mobile)).mobile);
    return {};
  },

  'capi_company_account/reset_password_by_mobile': ({ mobile, code, password1, password2 }, { accounts }) => {
    const member = accounts.byMobile(String(mobile));
    // A slip in the passwords does not use up the code.
    if (String(password1).length < 6) throw new Refusal('密码至少需要 6 位');
    if (password1 !== password2) throw new Refusal('两次输入的密码不一致');
    accounts.useCode(member.mobile, String(code));
    accounts.choosePassword(member, String(password1));
    return {};
  },

  'psiteuser/set_userinfo': ({ nickname, avatar }, session) => {
    const member = signedIn(session.member);
    const name = String(nickname);
    if (!name) throw new Refusal('请填写昵称');
    // Writes into the member in place. namesOf gets the whole member with the new nickname laid
    // over it, so names that depend on other fields can be worked out again too.
    Object.assign(member, namesOf({ ...member, nickname: name }), { avatar, _display_avatar: avatar });
    return {};
  },

  'psiteuser/bind_mobile': ({ mobile, code }, session) => {
    const member = signedIn(session.member);
    const number = String(mobile);
    // Stands before useCode, so a number that is already taken does not cost the member the code.
    if (session.accounts.isRegistered(number)) throw new Refusal('该手机号已绑定其他账号');
    session.accounts.useCode(number, String(code));
    Object.assign(member, namesOf({ ...member, mobile: number }));
    return {};
  },

  'psiteuser/unbind_mobile': ({ code }, session) => {
    const member = signedIn(session.member);
    // This code belongs to the number being given up, so it must be used before the next line
    // empties member.mobile.
    session.accounts.useCode(member.mobile, String(code));
    Object.assign(member, namesOf({ ...member, mobile: '' }));
    return {};
  },

  'wechat_app/update_or_create_appuser': (_, session) => {
    const member = session.accounts.byWeChat(session.installationId, session.member);
    // The member found here may differ from session.member, so thisDevice gets a copy of the
    // session that names the right one.
    thisDevice({ ...session, member });
    const { installation, nimbra_state } = installationState(session, member);
    return {
      installation_store: installation,
      installation: { siteuser_id: member?.id ?? null },
      nimbra_state,
    };
  },
};
