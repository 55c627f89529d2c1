import { numberFor, sampleUuid } from '@/dev-server/record-store';
import type { StoredMember } from '@/dev-server/samples/member';
import type { AccountSummary } from '@/records/account';
import type { MemberSummary, SiteUser } from '@/records/member';

interface Person {
  id: number;
  /** None for those who came through WeChat: they sign in by nickname. */
  mobile?: string;
  /** The firm of an enterprise member. */
  enterprise?: string;
  is_certified?: true;
  /** In fen. */
  balance?: number;
  siteUser?: Partial<SiteUser>;
  member?: Partial<StoredMember>;
  /** How often others have passed on the works; without one, nothing has been counted yet. */
  summary?: Pick<MemberSummary, 'share_count'>;
  account?: Pick<AccountSummary, 'member_card_count' | 'store_staff'>;
}

/**
 * Those who serve to try the app, each for what the comment says. All have the same password, and tests sign them in by
 * number or nickname. Who needs another kind of member adds one here and leaves these as they are.
 */
const members = {
  // A certified person who has some of everything: works, orders, addresses, messages. May use the console.
  林晓: {
    id: 1001,
    mobile: '13800000001',
    is_certified: true,
    balance: 128650,
    siteUser: { pshop_total_money: 356800, pshop_open: true, pshop_state: 'open' },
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
    summary: { share_count: 52 },
    account: { member_card_count: 2, store_staff: { name: '林晓' } },
  },
  // A person who is not certified and has next to nothing. The birthday was never set.
  王思远: {
    id: 1002,
    mobile: '13800000002',
    balance: 250,
    member: { exp: 12, credit: 20, birthday: '1970-01-01T00:00:00' },
    summary: { share_count: 0 },
  },
  // A certified enterprise with much money.
  绿源科技: {
    id: 1003,
    mobile: '13800000003',
    enterprise: '绿源科技有限公司',
    is_certified: true,
    balance: 2088000,
    member: { credit: 5600, growth: 3200 },
    summary: { share_count: 318 },
  },
  // An enterprise that is not certified any more, and has nothing.
  云帆文化传播: { id: 1004, mobile: '13800000004', enterprise: '云帆文化传播有限公司' },
  // Certified enterprises whose balance is just enough for one contact, and too small.
  青禾农业: {
    id: 1005,
    mobile: '13800000005',
    enterprise: '青禾农业有限公司',
    is_certified: true,
    balance: 1000,
  },
  拾光影像: {
    id: 1006,
    mobile: '13800000006',
    enterprise: '拾光影像有限公司',
    is_certified: true,
    balance: 500,
  },
  // A person without a number.
  青山: { id: 1007 },
  // Distributors: one waits for the approval, one was shut out, one has three customers and no order yet.
  陈静: { id: 1008, mobile: '13800000008', siteUser: { pshop_open: true, pshop_state: 'created' } },
  何伟: { id: 1009, mobile: '13800000009', siteUser: { pshop_open: true, pshop_state: 'deactive' } },
  程心: { id: 1010, mobile: '13800000010', siteUser: { pshop_open: true, pshop_state: 'open' } },
} satisfies Record<string, Person>;

/** Those who only appear: as authors, buyers, fans. They could sign in too. */
const others = [
  '周子轩',
  '云水谣国画工作室（杭州）',
  '吴若水',
  '徐怀远',
  '沈墨',
  '欧阳静怡',
  '高翔',
  '许志强',
  '曹雨桐',
  '罗文博',
  '唐小雨',
  '赵雪',
  '梁晨',
  '沈亦舟',
  '周小满',
  '老陈喝茶',
  '许南乔',
  '顾清和',
  '林间有鹿',
  '阿布都热依木·买买提',
  '苏禾',
  '方知有',
  '江晚',
  '孟川',
  '陆知微',
  '宋词',
  '何时归',
  '温一壶',
  '秦朗',
  '唐一诺',
  '温故',
  '叶知秋',
  '司南',
  '阮小满',
  // Has chosen no nickname.
  '',
  // Has put a number into it.
  '老王13700001234',
] as const;

const sexes = ['default', 'male', 'female'] as const;

export type PersonName = keyof typeof members | (typeof others)[number];

/** Everybody whom a record can be about or from, by nickname. */
export const people: ReadonlyMap<string, Person> = new Map<string, Person>([
  ...Object.entries(members),
  ...others.map((name, index): [string, Person] => [
    name,
    { id: 2001 + index, mobile: `1390000${2001 + index}`, member: { sex: sexes[numberFor(name, 3)] } },
  ]),
]);

export const personOf = (member: { id: number } | null) =>
  [...people.values()].find(({ id }) => id === member?.id);

/** What a record names its owner or author by. */
export const siteuserId = (name: PersonName) => people.get(name)!.id;
