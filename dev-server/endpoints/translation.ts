/*
 * Gives the texts of the language that the app names, and refuses a language for which the samples
 * have no entry.
 */
import { Refusal } from '@/dev-server/protocol';
import { translations } from '@/dev-server/samples/translations';
import type { Endpoints } from '@/dev-server/session';

export const translationEndpoints: Endpoints = {
  'ctransitem/get_ctransitem_data': ({ lang }) => {
    const ctrans_data = translations.get(String(lang));
    if (!ctrans_data) throw new Refusal('暂不支持该语言');
    return { ctrans_data };
  },
};
