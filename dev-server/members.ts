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
  private signedIn = new Map<string, { id: number; installationId?: string }>();
  private staleTokens = new Set<string>();
  /** The numbers whose code has not been used yet. */
  private codesSentTo = new Set<string>();
  /** Of those who have chosen one. */
  private passwords = new Map<number, string>();
  /** Whose account the WeChat user of an installation has; null until somebody signs in there. */
  private weChatUsers = new Map<string, number | null>();

  constructor(private members: () => RecordStore<StoredMember>) {}

  /** Forgets what has happened. Who is signed in stays so. */
  reset() {
    this.staleTokens.clear();
    this.codesSentTo.clear();
    this.passwords.clear();
    this.weChatUsers.clear();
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
    return this.find(({ id }) => id === this.signedIn.get(token)?.id) ?? null;
  }

  /** The WeChat user of an installation gets the account that is signed in there, or is signed in next. */
  byWeChat(installationId: string, signedIn: SiteUser | null): SiteUser | null {
    const id = signedIn?.id ?? this.weChatUsers.get(installationId) ?? null;
    this.weChatUsers.set(installationId, id);
    return this.find((siteUser) => siteUser.id === id) ?? null;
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

  choosePassword({ id }: SiteUser, password: string) {
    this.passwords.set(id, password);
  }

  /** On a device, once it is known. */
  signIn({ id }: SiteUser, installationId?: string): string {
    if (installationId && this.weChatUsers.get(installationId) === null)
      this.weChatUsers.set(installationId, id);
    const token = randomUUID();
    this.signedIn.set(token, { id, installationId });
    return token;
  }

  signOut(token: string) {
    this.signedIn.delete(token);
  }

  signOutOn(device: string) {
    for (const [token, { installationId }] of this.signedIn)
      if (installationId === device) this.signOut(token);
  }

  /** The tokens handed out so far go on working, but ask to be exchanged for new ones. */
  makeTokensStale() {
    this.staleTokens = new Set(this.signedIn.keys());
  }

  /** So are the tokens of those who have been signed out. */
  isStale(token: string): boolean {
    return this.staleTokens.has(token) || (Boolean(token) && !this.signedIn.has(token));
  }
}
