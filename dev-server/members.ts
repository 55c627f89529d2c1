import { randomUUID } from 'node:crypto';
import { Refusal } from '@/dev-server/protocol';

/** A person or a firm with a login. */
export interface Member {
  id: number;
  mobile: string;
  nickname: string;
  kind: 'personal' | 'enterprise';
  is_certified: boolean;
  password: string;
}

/** Every text message brings this code. */
export const SMS_CODE = '123456';
/** Every sample member has this password. */
export const PASSWORD = 'abc12345';

export const sampleMembers = (): Member[] => [
  member(1001, '13800000001', '林晓', 'personal', true),
  member(1002, '13800000002', '王思远', 'personal', false),
  member(1003, '13800000003', '绿源科技', 'enterprise', true),
  member(1004, '13800000004', '云帆文化传播', 'enterprise', false),
];

function member(
  id: number,
  mobile: string,
  nickname: string,
  kind: Member['kind'],
  is_certified: boolean,
  password = PASSWORD,
): Member {
  return { id, mobile, nickname, kind, is_certified, password };
}

/** The members, and the tokens that name them until they sign out. */
export class Accounts {
  private members = sampleMembers();
  private memberIds = new Map<string, number>();
  private staleTokens = new Set<string>();
  /** The numbers whose code has not been used yet. */
  private codesSentTo = new Set<string>();

  /** Gives back the samples. Who is signed in stays so. */
  reset() {
    this.members = sampleMembers();
    this.staleTokens.clear();
    this.codesSentTo.clear();
  }

  isRegistered(mobile: string): boolean {
    return this.members.some((one) => one.mobile === mobile);
  }

  byMobile(mobile: string): Member {
    const member = this.members.find((one) => one.mobile === mobile);
    if (!member) throw new Refusal('该手机号未注册');
    return member;
  }

  /** By nickname or number. */
  byPassword(username: string, password: string): Member {
    const member = this.members.find(({ mobile, nickname }) => [mobile, nickname].includes(username));
    if (member?.password !== password) throw new Refusal('账号或密码错误');
    return member;
  }

  byToken(token: string): Member | null {
    return this.members.find(({ id }) => id === this.memberIds.get(token)) ?? null;
  }

  sendCode(mobile: string) {
    this.codesSentTo.add(mobile);
  }

  /** A code is good for one use. */
  useCode(mobile: string, code: string) {
    if (code !== SMS_CODE || !this.codesSentTo.delete(mobile)) throw new Refusal('验证码错误或已失效');
  }

  signUp(mobile: string, password: string): Member {
    const id = Math.max(...this.members.map((one) => one.id)) + 1;
    const newcomer = member(id, mobile, `用户${mobile.slice(-4)}`, 'personal', false, password);
    this.members.push(newcomer);
    return newcomer;
  }

  signIn(member: Member): string {
    const token = randomUUID();
    this.memberIds.set(token, member.id);
    return token;
  }

  signOut(token: string) {
    this.memberIds.delete(token);
  }

  /** The tokens handed out so far go on working, but ask to be exchanged for new ones. */
  makeTokensStale() {
    this.staleTokens = new Set(this.memberIds.keys());
  }

  isStale(token: string): boolean {
    return this.staleTokens.has(token);
  }
}
