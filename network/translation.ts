import { useSyncExternalStore } from 'react';

import { getLang, GLOBAL_LOCALS, MMKVS } from '@/config/device-state';
import { Api, NoAnswer, Refusal } from '@/network/request';
import type { Reply } from '@/records/reply';
import { globalEvents } from '@/toolkit/events';
import { MMKV_KEYS_APP } from '@/toolkit/keys';
import { getIsSaveLog } from '@/toolkit/log-capture';

/** Translations by the display text as the app writes it. */
type CtransData = Record<string, string>;

declare module '@/toolkit/events' {
  interface GlobalEvents {
    SET_CTRANS_DATA_EVENT: [change: { data?: CtransData; lang: string }];
  }
}

/** The language that the app's texts are written in. */
const SOURCE_LANG = 'zh-cn';

let ctrans = ctransOf(undefined, getLang());
const missTexts: string[] = [];
/** Stays as it was when the app started. */
const collectsMissTexts = getIsSaveLog();

/** Texts that found no translation, in the order of their first miss. */
export const getMissTexts = () => missTexts;

/** The language that was asked for last, whose translations may still be on their way. */
let wanted = SOURCE_LANG;

/** Changes the language once its translations are there. Without them the old one stays, and this fails. */
export async function setLang(code?: string): Promise<string> {
  const lang = code || SOURCE_LANG;
  wanted = lang;
  if (lang === SOURCE_LANG) return keepLang(lang);
  const { data } = await Api.fetch<Reply & { ctrans_data?: CtransData }>(
    'get/ctransitem/get_ctransitem_data',
    { lang },
  );
  if (lang !== wanted) return lang;
  if (data.status === 'success' && data.ctrans_data) return keepLang(lang, data.ctrans_data);
  throw data.message && !data.unanswered ? new Refusal(data.message) : new NoAnswer();
}

function keepLang(lang: string, data?: CtransData) {
  GLOBAL_LOCALS.lang = lang;
  MMKVS.set(MMKV_KEYS_APP.lang, lang);
  setCtransData(data);
  return lang;
}

export function setCtransData(data?: CtransData) {
  console.log('setCtransData', Object.keys(data ?? {}).length);
  const lang = getLang();
  ctrans = ctransOf(data, lang);
  globalEvents.emit('SET_CTRANS_DATA_EVENT', { data, lang });
}

/** Gives `t`, through which a screen passes every text it shows. It changes only when the translations do. */
export const useCtrans = () => useSyncExternalStore(subscribe, () => ctrans);

function subscribe(onChange: () => void) {
  globalEvents.on('SET_CTRANS_DATA_EVENT', onChange);
  return () => globalEvents.removeListener('SET_CTRANS_DATA_EVENT', onChange);
}

function ctransOf(data: CtransData | undefined, lang: string) {
  const t = (shown: unknown): string => {
    const text = displayText(shown);
    if (!text || !data || lang === SOURCE_LANG) return text;
    const translation = Object.hasOwn(data, text) && data[text];
    if (!translation && collectsMissTexts && !missTexts.includes(text)) missTexts.push(text);
    return translation || text;
  };
  return { t, lang };
}

/** Screens also hand over numbers, and values still to come. */
function displayText(shown: unknown) {
  if (typeof shown === 'number') return String(shown);
  return typeof shown === 'string' ? shown : '';
}
