import type { SiteUser } from '@/records/member';

/** The name under which others see somebody. Some records bring the plain nickname only, which may hold a number. */
export const publicName = (
  person: Partial<Pick<SiteUser, 'nickname' | '_hide_mobile_nickname'>> | null | undefined,
) => person?._hide_mobile_nickname || person?.nickname?.replace(/(1\d\d)\d{4}(\d{4})/g, '$1****$2');
