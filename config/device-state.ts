import type { Installation, NimbraState } from '@/records/device';
import { MMKV } from '@/toolkit/key-value-store';
import { MMKV_KEYS_APP, MMKV_KEYS_LOGIN } from '@/toolkit/keys';

export const MMKVS = new MMKV();

/** What native pages hand to each other in this run; `lang` is the language chosen in it. */
export const GLOBAL_LOCALS: { lang?: string; [key: string]: unknown } = {};

let installationWrites = 0;

/** Stays when the server ends a login: the same member may come back to what they were writing. */
let lastMember: number | undefined;
let holderChanges = 0;

/** Grows when the phone passes to somebody else: what pages hold by then is not for them. */
export const getHolderChanges = () => holderChanges;

/** To nobody when the member has signed out. */
export function passPhoneTo(member?: number) {
  if (lastMember && lastMember !== member) holderChanges += 1;
  lastMember = member;
}

/** The stored installation, or null when the device has to be registered (anew). */
export function getInstallation(): Installation | null {
  const installation = readRecord<Installation>(MMKV_KEYS_LOGIN.installation, 'getInstallation:error');
  return installation?.company_id && installation.installation_id ? installation : null;
}

/** Tells whether the record was stored. */
export function setInstallation(installation: Installation | null | undefined): boolean {
  try {
    writeRecord(MMKV_KEYS_LOGIN.installation, installation);
  } catch (error) {
    // The record holds the sign-in token, so it stays out of the log.
    console.log('setInstallation:error', 'error', error);
    return false;
  }
  console.log('setInstallation', 'success');
  installationWrites += 1;
  console.log('updateNimbraStateVersion', installationWrites);
  return true;
}

/** Despite its name it counts the installations stored in this run. */
export const getNimbraStateVersion = () => installationWrites;

export const getNimbraState = () =>
  readRecord<NimbraState>(MMKV_KEYS_LOGIN.nimbraState, 'getNimbraState:Error');

/** Throws when the state cannot be stored. */
export function setNimbraState(state: NimbraState | null | undefined) {
  writeRecord(MMKV_KEYS_LOGIN.nimbraState, state);
  if (state?.siteuser?.id) passPhoneTo(state.siteuser.id);
}

export const getLang = (fallback = 'zh-cn') =>
  GLOBAL_LOCALS.lang || MMKVS.getString(MMKV_KEYS_APP.lang) || fallback;

function readRecord<T>(key: string, failure: string): T | null {
  const text = MMKVS.getString(key);
  if (!text) return null;
  try {
    return JSON.parse(text) as T;
  } catch (error) {
    console.log(failure, error);
    return null;
  }
}

function writeRecord(key: string, record: object | null | undefined) {
  if (!record) throw new Error(`Nothing to store under ${key}`);
  MMKVS.set(key, JSON.stringify(record));
}
