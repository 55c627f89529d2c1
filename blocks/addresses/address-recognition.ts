import { defineActions } from '@/frame/define-store';
import { refused, toast } from '@/frame/dialogs';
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
  showPasteText: boolean;
}

const FEMALE = /[女姐妹英妈婶姨奶]/;

/** What the member has typed stays; only the region is replaced, and by a known one. */
function filledIn(form: Address, found: Partial<RecognisedAddress>): Address {
  const { person, phonenum = '', detail = '', county_code: adcode = '' } = found;
  const name = form.name || person || '';
  const address = REGION_CODE_NAMES.get(adcode);
  return {
    ...form,
    name,
    mobile: form.mobile || phonenum,
    detail: form.detail || detail,
    ...(person && { sex: FEMALE.test(name) ? 'female' : 'male' }),
    ...(address && { address, adcode }),
  };
}

/** The actions behind the box that fills the form from a text. */
export const recognitionActions = (p: ZovurVuqProxy) => {
  const newest = latest();
  return defineActions<RecognitionState>()({
    async checkBaiduConfig({ commit }) {
      const { zelbaidu } = await p.app.run('zeluser_base.get_all_brellixs');
      if (!zelbaidu) return;
      const { status } = await p.app.run('zelbaidu_secret._baidu_aip_config');
      if (status !== 'error') commit('setState', { 'state.showPasteText': true });
    },

    async handleTextChange({ commit, dispatch }, { data }: Typed) {
      commit('setState', { 'state.text': data.detail.value });
      await dispatch('matchAddress');
    },

    /** Waits until nobody types. A text that changes while its reply is awaited is recognised anew, as a whole. */
    async matchAddress({ state, commit }) {
      const isNewest = newest();
      await wait(500);
      if (!isNewest() || !state.text) return;
      const reply = await p.app.run('zelbaidu_nlp.address_identify', { text: state.text });
      if (!isNewest() || refused(p, reply, '操作错误(action283)')) return;
      const found = reply.object;
      const isAddress = found?.city || found?.detail;
      commit('setState', {
        'state.text': '',
        ...(isAddress && { 'state.formData': filledIn(state.formData!, found) }),
      });
      toast(p, isAddress ? '识别成功自动填写' : '地址解析失败');
    },
  });
};
