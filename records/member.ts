import type { Page, Reply, ServerRecord } from '@/records/reply';

/** Whoever can sign in, as records show them. */
export interface SiteUser {
  id: number;
  username: string;
  nickname: string;
  _display_nickname: string;
  /** The nickname, or the number of a person who has none; any number in it is masked. */
  _hide_mobile_nickname: string;
  /** Empty when no number is bound. */
  mobile: string;
  _hide_mobile: string;
  /** Stored file key. */
  avatar: string | null;
  /** Stored file key or full address of the picture to show. */
  _display_avatar: string | null;
  /** Balance in fen. */
  pshop_money: number;
  /** All that was ever earned by distribution, in fen. */
  pshop_total_money: number;
  /** Whether the person has applied for a distributor's shop. */
  pshop_open: boolean;
  pshop_state: 'created' | 'open' | 'deactive';
}

interface MemberBase {
  siteuser_id: number;
  siteuser_id__toone?: SiteUser | null;
}

/** What others see of somebody: neither the number, which may be the user name too, nor the balance. */
export type PublicPerson = Pick<SiteUser, 'id' | '_display_avatar' | '_hide_mobile_nickname'>;

/** A member of the knowledge business: certification, enterprise and contribution. */
export interface Member extends MemberBase {
  /** The member's code. */
  name: string;
  /** Contribution value. */
  con: number;
  /** Skill value. */
  exp: number;
  is_certified: boolean;
  /** Wants personalised push messages. */
  is_activegexing: boolean;
  /** The enterprises that the member owns; one or more make an enterprise member. */
  tomany__enterprise__member_uuid?: ServerRecord<{ name: string }>[] | null;
  enterprise_uuid__toone?: ServerRecord<{ name: string }> | null;
}

export interface MemberRecord extends ServerRecord<Member> {
  /** Too late to become an enterprise member. */
  is_overtime: boolean;
}

/** The same person as a customer of the shop: points, growth, personal details and role. */
export interface Customer extends MemberBase {
  credit: number;
  growth: number;
  sex: 'default' | 'male' | 'female';
  /** Date and time; one that begins with "1970-01-01" was never set. */
  birthday: string | null;
  /** Has proved who they are. */
  zelbaidu_is_identify: boolean;
  role_uuid__toone?: ServerRecord<{ permissions_keys: string[] }> | null;
}

/** A change of a member's contribution or skill value. */
export interface ValueChange {
  /** What came; negative for what went. */
  credit: number;
  _type_display: string;
}

/** What waits for the member, and what others did with the member's works. Any count may be missing. */
export interface MemberSummary extends Reply {
  message_count?: number;
  leavemessage_count?: number;
  like_count?: number;
  share_count?: number;
  favorite_count?: number;
}

declare module '@/records/operations' {
  interface Operations {
    'member_web.get_create_member': () => Reply & { object?: MemberRecord };
    'zeluser_member_web.get_create_member': () => Reply & { object?: ServerRecord<Customer> };
    'member_web.member_summary': () => MemberSummary;
    /** Of the skill value, newest first. */
    'essay_exp.get_explog': () => Page<ServerRecord<ValueChange>>;
    /** The same of the contribution value. */
    'essay_con.get_conlog': () => Page<ServerRecord<ValueChange>>;
  }
}
