/*
 * Answers the requests by which an installation registers, launches, signs in or out and learns
 * its state. Most replies are built from installationState, which also signs the member in for
 * that installation to get a token; without a member the token is null. Handlers that change who
 * is signed in pass the new member on themselves, because the session still holds the one from the
 * start of the request.
 */
import { randomUUID } from 'node:crypto';
import { APPLICATION_ID } from '@/config/build';
import { PageDataRecord } from '@/config/page-data';
import { thisDevice } from '@/dev-server/operations/account';
import { Refusal } from '@/dev-server/protocol';
import { translations } from '@/dev-server/samples/translations';
import type { Endpoints, Session } from '@/dev-server/session';
import type { NimbraState } from '@/records/device';
import type { SiteUser } from '@/records/member';

const tenant = PageDataRecord.nimbra_state;

/**
 * Lays the server's own address and the member over the tenant's page data, which itself stays
 * unchanged. With nobody signed in, siteuser is an empty object, not null.
 */
const tenantState = (member: SiteUser | null, origin: string): NimbraState => ({
  ...tenant,
  qiniu_url: `${origin}/files/`,
  siteuser: member ? { id: member.id, nickname: member.nickname, mobile: member.mobile } : {},
});

/** What an installation of the app keeps: who it is, and who is signed in on it. */
export const installationState = (
  { accounts, installationId, origin }: Pick<Session, 'accounts' | 'installationId' | 'origin'>,
  member: SiteUser | null,
) => ({
  installation: {
    company_id: tenant.company.id,
    installation_id: installationId,
    siteuser_token: member && accounts.signIn(member, installationId),
  },
  nimbra_state: tenantState(member, origin),
});

export const installationEndpoints: Endpoints = {
  'zovur/register': () => ({
    installation: { company_id: tenant.company.id, installation_id: randomUUID() },
  }),

  'zovur/register_push': () => ({}),

  'zovur/launch': (_, session) => {
    thisDevice(session);
    return {
      nimbra_state: tenantState(session.member, session.origin),
      ctrans_data: translations.get(session.lang),
    };
  },

  'zovur/login_by_token': ({ siteuser_token }, session) => {
    const member = session.accounts.byToken(String(siteuser_token));
    if (!member) throw new Refusal('登录已失效，请重新登录');
    // The device is noted for the member whom the token names, so the session is copied with that
    // member in it.
    thisDevice({ ...session, member });
    return installationState(session, member);
  },

  'zovur/logout': (_, session) => {
    session.accounts.signOut(session.token);
    // Null is passed because session.member still names whoever has just signed out.
    return installationState(session, null);
  },

  'zovur/get_installation_detail': (_, session) => {
    const { installation, nimbra_state } = installationState(session, session.member);
    return {
      installation_store: installation,
      installation: thisDevice(session),
      nimbra_state,
      update_version: '',
      appsettings: { package_name: APPLICATION_ID },
      release: { channel: 'self' },
    };
  },
};
