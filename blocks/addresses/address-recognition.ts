import { defineActions } from '@/frame/define-store';
import { refused, toast } from '@/frame/dialogs';
import { changesIn } from '@/frame/form-actions';
import { latest, wait } from '@/frame/guards';
import type { Typed } from '@/frame/types';
import type { Address } from '@/records/address';
import type { RecognisedAddress } from '@/records/old-shop';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

import { REGION_CODE_NAMES } from './region-codes';

export interface RecognitionState {
  formData: Address | null;
  /** Pasted or typed: anything that may hold an address. */
  text: string;
  /** Also until it is known: a box that came late would push down what stands below it. */
  showPasteText: boolean;
}

const FEMALE = /[女姐妹英妈婶姨奶]/;

/**
 * What the text holds takes the place of what stood in the form before; what the member has changed since then stays.
 * Region and street belong together: a region that nobody knows has to be chosen, and the street of another one goes.
 */
function filledIn(form: Address, before: Address, found: Partial<RecognisedAddress>): Address {
  const { person, phonenum, city, detail, county_code: adcode = '' } = found;
  const address = REGION_CODE_NAMES.get(adcode);
  const isElsewhere = city && form.adcode && form.adcode !== adcode;
  const filled = {
    ...form,
    ...(person && { name: person }),
    ...(phonenum && { mobile: phonenum }),
    ...(isElsewhere && { detail: '' }),
    ...(detail && { detail }),
    ...(city && { address: '', adcode: '' }),
    ...(address && { address, adcode }),
    ...changesIn(form, before),
  };
  return person ? { ...filled, sex: FEMALE.test(filled.name) ? 'female' : 'male' } : filled;
}

/** The actions behind the box that fills the form from a text. */
export const recognitionActions = (p: ZovurVuqProxy) => {
  const newest = latest();
  /** The text that is being read; resolves to true when it has filled the form. */
  let reading: Promise<unknown> | undefined;
  return defineActions<RecognitionState>()({
    async checkBaiduConfig({ commit }) {
      const { zelbaidu } = await p.app.run('zeluser_base.get_all_brellixs');
      const config = zelbaidu ? await p.app.run('zelbaidu_secret._baidu_aip_config') : undefined;
      if (!config || config.status === 'error') commit('setState', { 'state.showPasteText': false });
    },

    async handleTextChange({ commit, dispatch }, { data }: Typed) {
      commit('setState', { 'state.text': data.detail.value });
      const run = dispatch('matchAddress');
      reading = run;
      await run;
      if (reading === run) reading = undefined;
    },

    /** Tells whether the form may be saved: not when the text has not filled it, which the member has been told. */
    awaitReading: async () => !reading || Boolean(await reading),

    /** Waits until nobody types. A text that changes while its reply is awaited is recognised anew, as a whole. */
    async matchAddress({ state, commit }) {
      const isNewest = newest();
      const before = state.formData!;
      await wait(500);
      if (!isNewest()) return false;
      if (!state.text) return true;
      const reply = await p.app.run('zelbaidu_nlp.address_identify', { text: state.text });
      // Who has left hears nothing.
      if (!isNewest() || !p.isFocused() || refused(p, reply, '操作错误(action283)')) return false;
      const found = reply.object;
      const isAddress = found?.city || found?.detail;
      commit('setState', {
        'state.text': '',
        ...(isAddress && { 'state.formData': filledIn(state.formData!, before, found) }),
      });
      toast(p, isAddress ? '识别成功自动填写' : '地址解析失败');
      return Boolean(isAddress);
    },
  });
};
