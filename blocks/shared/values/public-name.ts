import type { SiteUser } from '@/records/member';

type Names = Pick<SiteUser, '_hide_mobile_nickname' | 'nickname' | '_display_nickname'>;

/** The name under which others see somebody. Some records bring the plain nickname only, which may hold a number. */
export const publicName = (person: Partial<Names> | null | undefined) =>
  person?._hide_mobile_nickname ||
  (person?.nickname || person?._display_nickname)?.replace(/(1\d\d)\d{4}(\d{4})/g, '$1****$2');
