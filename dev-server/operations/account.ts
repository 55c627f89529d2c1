import type { Handlers } from '@/dev-server/session';

export const accountOperations = {
  'member_web.get_siteuser_id': (_, { member }) => member && member.id,

  'member_web.is_mobile_regist': ({ mobile }, { accounts }) => ({ is_regist: accounts.isRegistered(mobile) }),

  'enterprise_glance.get_create_store': () => ({}),
} satisfies Partial<Handlers>;
