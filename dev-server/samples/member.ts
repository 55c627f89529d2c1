/*
 * Turns the list of sample people into member records and keeps two logs of how values of one
 * member changed. The logs are built when the module loads, the members only when memberTables is
 * called, since enterprise members need the enterprises table filled first. Each member starts
 * from the empty state of newMember and is then overlaid step by step, so a later spread wins over
 * an earlier one.
 */
import { createTable, type RecordStore } from '@/dev-server/record-store';
import { exchanges } from '@/dev-server/samples/exchange';
import { people, siteuserId } from '@/dev-server/samples/people';
import type { Enterprise } from '@/records/enterprise';
import type { Customer, Member, SiteUser, ValueChange } from '@/records/member';
import type { ServerRecord } from '@/records/reply';

/** One record serves both operations that give the member; each promises its part of it. */
export type StoredMember = Member & Customer & { siteuser_id__toone: SiteUser };

/** All that shows somebody's name or number. */
export function namesOf({ nickname, mobile }: Pick<SiteUser, 'nickname' | 'mobile'>) {
  // Hides the middle four of eleven digits that start with 1, wherever they stand in the text:
  // 13800000001 becomes 138****0001, and a nickname such as 老王13700001234 becomes 老王137****1234.
  // Text without such a run comes back unchanged.
  const mask = (text: string) => text.replace(/(1\d\d)\d{4}(\d{4})/g, '$1****$2');
  return {
    username: mobile,
    nickname,
    _display_nickname: nickname,
    _hide_mobile_nickname: mask(nickname || mobile),
    mobile,
    _hide_mobile: mask(mobile),
  };
}

/**
 * A nickname of more than three characters is cut to its first two for the picture, so 欧阳静怡 gets
 * 欧阳.png while 周子轩 keeps the whole name. An empty nickname leaves avatar empty, which ends up as
 * null in both avatar fields.
 */
function newSiteUser(id: number, nickname: string, mobile: string): SiteUser {
  // The picture bears the name.
  const avatar = nickname && `sample/people/${nickname.length > 3 ? nickname.slice(0, 2) : nickname}.png`;
  return {
    id,
    ...namesOf({ nickname, mobile }),
    avatar: avatar || null,
    _display_avatar: avatar || null,
    pshop_money: 0,
    pshop_total_money: 0,
    pshop_open: false,
    pshop_state: 'created',
  };
}

/** How a member starts: with nothing. */
export const newMember = (id: number, nickname: string, mobile: string): StoredMember => ({
  siteuser_id: id,
  siteuser_id__toone: newSiteUser(id, nickname, mobile),
  name: `P2024${id}`,
  con: 0,
  exp: 0,
  is_certified: false,
  is_activegexing: true,
  tomany__enterprise__member_uuid: [],
  enterprise_uuid__toone: null,
  credit: 0,
  growth: 0,
  sex: 'default',
  birthday: null,
  zelbaidu_is_identify: false,
  role_uuid__toone: null,
});

/** What makes a member that of an enterprise. */
export const enterpriseFields = (
  enterprise: ServerRecord<Enterprise>,
  id: number,
): Partial<StoredMember> => ({
  name: `E2024${id}`,
  tomany__enterprise__member_uuid: [enterprise],
  enterprise_uuid__toone: enterprise,
});

type StoredChange = ValueChange & { siteuser_id: number };

/** How 林晓 has come to a value of hers, newest first. */
const changesOf = (changes: Record<string, number>) =>
  Object.entries(changes).map(([_type_display, credit]): StoredChange => ({
    siteuser_id: siteuserId('林晓'),
    _type_display,
    credit,
  }));

const skillChanges = changesOf({
  作品被收藏: 36,
  作品被点赞: 120,
  作品下架: -40,
  发布作品: 200,
  完成个人认证: 100,
  完善个人资料: 20,
  注册奖励: 100,
});

/**
 * Labels are object keys and can occur only once in a call of changesOf, so each exchange gets
 * calls of its own. As newer entries come first, the return precedes the payment: a refused
 * exchange of 100 gives +100, then -100.
 */
const contributionChanges = [
  ...changesOf({ 平台发放: 50, 撤销购买: -20, 平台更正: 0 }),
  // An exchange that was refused has given back what it took.
  ...exchanges.flatMap(({ state, credit }) => [
    ...(state === 'nopass' ? changesOf({ 兑换退回: credit }) : []),
    ...changesOf({ 兑换红包: -credit }),
  ]),
  ...changesOf({ 购买知识: 650, '购买《百鸟朝凤》等八位作者共同创作的原创作品': 6040 }),
];

export const memberTables = ({ enterprises }: { enterprises: RecordStore<Enterprise> }) => {
  const members: Record<string, StoredMember> = {};
  for (const [nickname, person] of people) {
    const { id, mobile = '', is_certified = false, balance = 0 } = person;
    // Without a firm, or with one that the table does not hold, enterprise is undefined and the
    // spread below adds nothing: the person becomes a plain member.
    const [enterprise] = person.enterprise ? enterprises.all({ data__name: person.enterprise }) : [];
    const member = newMember(id, nickname, mobile);
    // Writes into the nested site user before the member is spread, because the spread copies only
    // the reference to it. Values in person.siteUser come last and override the balance.
    Object.assign(member.siteuser_id__toone, { pshop_money: balance }, person.siteUser);
    members[nickname] = {
      ...member,
      ...(enterprise && enterpriseFields(enterprise, id)),
      is_certified,
      ...person.member,
    };
  }
  return {
    members: createTable('member', members),
    skillChanges: createTable('essay_exp', skillChanges),
    contributionChanges: createTable('essay_con', contributionChanges),
  };
};
