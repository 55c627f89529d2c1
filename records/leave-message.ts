import type { SiteUser } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

type Caller = Pick<SiteUser, '_hide_mobile_nickname' | '_display_avatar' | '_hide_mobile'> & {
  /** Comes only once it is paid for. */
  mobile?: string;
};

/** Somebody has left their number with an enterprise, which pays to get it. */
export interface LeaveMessage {
  /** The enterprise has paid. */
  is_onsale: boolean;
  siteuser_id__toone?: Caller | null;
}

export interface LeaveMessageFilters {
  data__enterprise_uuid: string | null;
  /** A number, or what can be seen of it. */
  data__seacher: string | null;
}

declare module '@/records/operations' {
  interface Operations {
    /** Those of the signed-in member's enterprise. */
    'enterprise_glance.levemessagelist': (
      query: Pick<ListQuery, 'limit' | 'offset'> & { filters: LeaveMessageFilters },
    ) => Page<ServerRecord<LeaveMessage>>;
    /** Takes the price from the member's balance. */
    'enterprise_glance.unluck': (kwargs: { uuid: string }) => Reply;
  }
}
