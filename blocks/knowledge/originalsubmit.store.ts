/*
 * Keeps the form for filing a new work and sends it. The state starts from a blank form with three
 * rows each for knowledge and authors. The shared essay actions are spread in beside the ones
 * written here, which deal with model links, attachments, sending and emptying. Sending works on a
 * copy with converted amounts, so the form itself changes only once the reply has been accepted.
 */
import { amountOf } from '@/blocks/shared/values/amount';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineStore } from '@/frame/define-store';
import { confirm, refused, toast } from '@/frame/dialogs';
import { busyGuard, gatedShow } from '@/frame/guards';
import { runCostly } from '@/frame/run-costly';
import type { Tap } from '@/frame/types';
import type { EssayForm } from '@/records/knowledge';
import type { UploadData } from '@/records/stored-file';

import {
  essayFormActions,
  essayFormState,
  essayTypeOf,
  priceComplaint,
  type EssayFormState,
} from './essay-form';
import { sizeText } from './file-size';

const newEssay: EssayForm = {
  con: 0,
  models: ['', '', ''],
  is_onsale: true,
  essay_list: [],
  urllist: [],
  video: [],
  url: '',
  essayp_uuid_uuid: null,
  list: [],
  essayc: null,
  essayp: null,
  name: '',
  member_uuid: null,
  code: '',
  description: '',
  siteuser_id: null,
  price: null,
  essay_category_uuid: null,
  is_active: true,
  essay_uuids: [],
  type: 'video',
  images: [],
  image: NO_IMAGE,
  order: 0,
  member_uuids: [],
  summary: '',
  essaytype: 'user',
  enterprise_uuid: null,
  _resource_uri: 'db.dataset.data?table_name=essay',
};

/** What was suggested goes too: it belongs to a row that is gone. */
const emptied = { 'state.formData': newEssay, 'state.index': null };

/**
 * Builds new row objects on each call, so the two lists share none. Emptying does not use this: it
 * puts newEssay in as it stands, which has no rows at all.
 */
const emptyRows = () => Array.from({ length: 3 }, () => ({ name: '', proportion: 0 }));

/** Attachments of new works are stored with a text for their size. */
function withSizeText(file: UploadData): UploadData {
  // A size that gives no whole number leaves the file as it came.
  const bytes = wholeNumber(file.size);
  return bytes === null ? file : { ...file, size: sizeText(bytes) };
}

export const originalSubmitStore = defineStore<EssayFormState>()((p) => ({
  actions: {
    onCreateState: () => ({
      ...essayFormState(),
      formData: { ...newEssay, list: emptyRows(), essay_list: emptyRows() },
    }),

    ...essayFormActions(p, { isNew: true }),

    /** The kind of member decides about the categories. */
    onShow: gatedShow(p, async ({ dispatch }) => {
      // Started but not awaited yet, so that products and config load alongside it. The categories
      // wait for its answer and are not asked for when that is falsy.
      const known = dispatch('loadMember');
      await Promise.all([dispatch('loadProducts'), dispatch('loadConfig')]);
      if (await known) await dispatch('loadCategorys');
    }),

    typeLink({ state, commit }, { data }: Tap<undefined, { index: number; text: string }>) {
      const models = state.formData!.models!.map((link, index) => (index === data.index ? data.text : link));
      commit('setState', { 'state.formData.models': models });
    },

    addAttachment({ state, commit }, { data: files }: Tap<undefined, UploadData[]>) {
      commit('setState', {
        'state.formData.urllist': [...state.formData!.urllist, ...files.map(withSizeText)],
      });
    },

    removeAttachments: ({ commit }) => commit('setState', { 'state.formData.urllist': [] }),

    submit: busyGuard(async ({ state, commit }) => {
      const form = state.formData!;
      const con = amountOf(form.con);
      // The price is checked first, so with both amounts wrong only its complaint shows. A
      // contribution of 0 passes, since only null counts as wrong.
      const complaint = priceComplaint(form) ?? (con === null && '请填写正确的贡献值！');
      if (complaint) return p.alert('提示', complaint);
      // A price that raised no complaint but gives no amount is sent as 0.
      const formData = { ...form, essaytype: essayTypeOf(state), price: amountOf(form.price) ?? 0, con };
      // Nobody can take a work back that was filed twice.
      const reply = await runCostly(p, 'essay_web.submit', { formData });
      if (!reply || refused(p, reply)) return undefined;
      // Comes after the check of the reply: emptying any earlier would lose what was typed when
      // the request fails or is refused.
      commit('setState', emptied);
      return toast(p, '上传成功，请您等待或联系客服');
    }),

    async clear({ commit }) {
      if (await confirm(p, '确认清空数据?清空后不可撤回')) commit('setState', emptied);
    },
  },
}));
