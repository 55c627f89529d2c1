import { randomUUID } from 'node:crypto';
import { Refusal } from '@/dev-server/protocol';
import type { RecordStore } from '@/dev-server/record-store';
import { newMember, type StoredMember } from '@/dev-server/samples/member';
import type { SiteUser } from '@/records/member';

/** Every text message brings this code. */
export const SMS_CODE = '123456';
/** Every sample member has this password. */
export const PASSWORD = 'abc12345';

/** How members sign in, and the tokens that name them until they sign out. */
export class Accounts {
  private ids = new Map<string, number>();
  private staleTokens = new Set<string>();
  /** The numbers whose code has not been used yet. */
  private codesSentTo = new Set<string>();
  /** Of those who have chosen one. */
  private passwords = new Map<number, string>();

  constructor(private members: () => RecordStore<StoredMember>) {}

  /** Forgets what has happened. Who is signed in stays so. */
  reset() {
    this.staleTokens.clear();
    this.codesSentTo.clear();
    this.passwords.clear();
  }

  private find(isMeant: (siteUser: SiteUser) => boolean): SiteUser | undefined {
    const siteUsers = this.members()
      .all()
      .map(({ data }) => data.siteuser_id__toone);
    return siteUsers.find(isMeant);
  }

  /** By number or nickname, which some have not. */
  byName(name: string): SiteUser | undefined {
    return this.find(({ mobile, nickname }) => Boolean(name) && [mobile, nickname].includes(name));
  }

  isRegistered(number: string): boolean {
    return this.byName(number)?.mobile === number;
  }

  byMobile(number: string): SiteUser {
    const member = this.byName(number);
    if (member?.mobile !== number) throw new Refusal('该手机号未注册');
    return member;
  }

  byPassword(name: string, password: string): SiteUser {
    const member = this.byName(name);
    if (!member || password !== (this.passwords.get(member.id) ?? PASSWORD))
      throw new Refusal('账号或密码错误');
    return member;
  }

  byToken(token: string): SiteUser | null {
    return this.find(({ id }) => id === this.ids.get(token)) ?? null;
  }

  sendCode(mobile: string) {
    this.codesSentTo.add(mobile);
  }

  /** A code is good for one use. */
  useCode(mobile: string, code: string) {
    if (code !== SMS_CODE || !this.codesSentTo.delete(mobile)) throw new Refusal('验证码错误或已失效');
  }

  signUp(mobile: string, password: string): SiteUser {
    const members = this.members();
    const id = Math.max(...members.all().map(({ data }) => data.siteuser_id)) + 1;
    this.passwords.set(id, password);
    return members.create(newMember(id, `用户${mobile.slice(-4)}`, mobile)).data.siteuser_id__toone;
  }

  signIn({ id }: SiteUser): string {
    const token = randomUUID();
    this.ids.set(token, id);
    return token;
  }

  signOut(token: string) {
    this.ids.delete(token);
  }

  /** The tokens handed out so far go on working, but ask to be exchanged for new ones. */
  makeTokensStale() {
    this.staleTokens = new Set(this.ids.keys());
  }

  isStale(token: string): boolean {
    return this.staleTokens.has(token);
  }
}
