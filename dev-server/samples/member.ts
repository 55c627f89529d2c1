import { sampleMembers, type Member as Account } from '@/dev-server/members';
import { createTable, sampleUuid } from '@/dev-server/record-store';
import type { Customer, Member, MemberSummary, SiteUser, ValueChange } from '@/records/member';

/** One record serves both operations that give the member; each promises its part of it. */
type StoredMember = Member & Customer & { siteuser_id__toone: SiteUser };

/** What records show of an account itself. */
const accountFields = ({ id, mobile, nickname }: Pick<Account, 'id' | 'mobile' | 'nickname'>) => {
  const masked = mobile.replace(/^(...)....(....)$/, '$1****$2');
  return {
    id,
    username: mobile,
    nickname,
    _display_nickname: nickname,
    _hide_mobile_nickname: nickname || masked,
    mobile,
    _hide_mobile: masked,
  };
};

/** Someone who appears in records, with a picture that bears the name. */
export function sampleSiteUser(
  account: Pick<Account, 'id' | 'mobile' | 'nickname'>,
  more: Partial<SiteUser> = {},
): SiteUser {
  const { nickname } = account;
  const avatar = `sample/people/${nickname.length > 3 ? nickname.slice(0, 2) : nickname}.png`;
  return {
    ...accountFields(account),
    avatar,
    _display_avatar: avatar,
    pshop_money: 0,
    pshop_total_money: 0,
    pshop_open: false,
    pshop_state: 'created',
    ...more,
  };
}

/** How a member starts: an enterprise with its link, and everything else at nothing. */
export function newMember(account: Account): StoredMember {
  const { id, nickname, kind, is_certified } = account;
  const name = `${nickname}有限公司`;
  const enterprise = {
    id,
    uuid: sampleUuid('enterprise', name),
    created: '2024-03-18T09:30:00',
    data: { name },
  };
  const isEnterprise = kind === 'enterprise';
  return {
    siteuser_id: id,
    siteuser_id__toone: sampleSiteUser(account),
    name: `${isEnterprise ? 'E' : 'P'}2024${id}`,
    con: 0,
    exp: 0,
    is_certified,
    is_activegexing: true,
    tomany__enterprise__member_uuid: isEnterprise ? [enterprise] : [],
    enterprise_uuid__toone: isEnterprise ? enterprise : null,
    credit: 0,
    growth: 0,
    sex: 'default',
    birthday: null,
    role_uuid__toone: null,
  };
}

/** The certified ones have been here for long, the others are new. */
const histories: Record<number, { member?: Partial<StoredMember>; siteUser?: Partial<SiteUser> }> = {
  1001: {
    member: {
      con: 2680,
      exp: 536,
      credit: 1280,
      growth: 860,
      sex: 'female',
      birthday: '1996-08-21T00:00:00',
      role_uuid__toone: {
        id: 1,
        uuid: sampleUuid('role', '管理员'),
        created: '2024-01-02T10:00:00',
        data: { permissions_keys: ['adminconsole'] },
      },
    },
    siteUser: { pshop_money: 128650, pshop_total_money: 356800, pshop_open: true, pshop_state: 'open' },
  },
  1002: { member: { exp: 12, credit: 20 }, siteUser: { pshop_money: 250 } },
  1003: { member: { credit: 5600, growth: 3200 }, siteUser: { pshop_money: 2088000 } },
};

const summaries: Record<number, MemberSummary> = {
  1001: { message_count: 3, like_count: 286, share_count: 52, favorite_count: 134 },
  1002: { message_count: 1, like_count: 2, share_count: 0, favorite_count: 1 },
  1003: { message_count: 12, leavemessage_count: 5, like_count: 1024, share_count: 318, favorite_count: 97 },
};

/** A new member's summary has no counts yet. */
export const sampleSummary = (account: Account | null): MemberSummary => summaries[account?.id ?? 0] ?? {};

/** The account decides on the name, the number and the certification that a record shows. */
export const withAccount = (data: StoredMember, account: Account): Partial<StoredMember> => ({
  is_certified: account.is_certified,
  siteuser_id__toone: { ...data.siteuser_id__toone, ...accountFields(account) },
});

const samples = () =>
  sampleMembers().map((account): StoredMember => {
    const { member, siteUser } = histories[account.id] ?? {};
    return {
      ...newMember(account),
      ...member,
      siteuser_id__toone: sampleSiteUser(account, siteUser),
    };
  });

/** How 林晓 has come to her skill value, newest first. */
const skillChanges = Object.entries({
  作品被收藏: 36,
  作品被点赞: 120,
  作品下架: -40,
  发布作品: 200,
  完成个人认证: 100,
  完善个人资料: 20,
  注册奖励: 100,
}).map(([_type_display, credit]) => ({ siteuser_id: 1001, _type_display, credit }));

export const memberTables = () => ({
  members: createTable('member', samples()),
  skillChanges: createTable<ValueChange & { siteuser_id: number }>('essay_exp', skillChanges),
});
