/*
 * Loads a stored work into the form, lets it be changed and sends it back for review. The form
 * starts as null and is filled from the detail request, with blanks put in for lists the work
 * lacks. Sending first writes the derived fields into the form and then sends that form with the
 * id kept beside it. Emptying here means going back to the stored work.
 */
import { isDownloadable } from '@/blocks/shared/values/downloadable';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { defineStore } from '@/frame/define-store';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { formActions } from '@/frame/form-actions';
import { busyGuard, gatedShow } from '@/frame/guards';
import type { Tap } from '@/frame/types';
import type { UploadData } from '@/records/stored-file';

import {
  essayFormActions,
  essayFormState,
  essayTypeOf,
  priceComplaint,
  type EssayFormState,
} from './essay-form';

export interface UpdateOriginalState extends EssayFormState {
  /** Of the stored work. */
  id: number | null;
}

/**
 * Comes to 104,857,600 bytes. The check uses >=, so a file of exactly this size is already
 * refused.
 */
const LARGEST_ATTACHMENT = 100 * 1024 * 1024;

export const updateOriginalStore = defineStore<UpdateOriginalState>()((p) => ({
  actions: {
    onCreateState: () => ({ ...essayFormState(), formData: null, id: null }),

    ...essayFormActions(p, { isNew: false }),

    onShow: gatedShow(p, async ({ dispatch }) => {
      if (!p.query.uuid) return;
      // All five run side by side, so none may count on the result of another.
      const loads = ['loadMember', 'loadProducts', 'loadCategorys', 'loadConfig', 'loadForm'];
      await Promise.all(loads.map((name) => dispatch(name)));
    }),

    ...formActions<UpdateOriginalState>()(async ({ commit }) => {
      const { object } = await p.app.run('essay_web.detail', { uuid: p.query.uuid! });
      if (!object) return undefined;
      // Kept outside the form, because submit sends it as an argument of its own.
      commit('setState', { 'state.id': object.id });
      // These may be null or absent in a stored work, while the page reads their length and maps
      // over them.
      const { image, images, video, urllist, list, essay_list } = object.data;
      return {
        ...object.data,
        image: image || NO_IMAGE,
        images: images ?? [],
        video: video ?? [],
        urllist: urllist ?? [],
        list: list ?? [],
        essay_list: essay_list ?? [],
        is_active: isDownloadable(object.data),
      };
    }),

    replaceAttachments({ commit }, { data: files }: Tap<undefined, UploadData[]>) {
      if ((files[0]?.fsize ?? 0) >= LARGEST_ATTACHMENT) p.alert('提示', '文件大小不能超过100MB');
      else commit('setState', { 'state.formData.urllist': files });
    },

    submit: busyGuard(async ({ state, commit, dispatch }) => {
      const complaint = priceComplaint(state.formData!);
      if (complaint) return p.alert('提示', complaint);
      // Written before the form is read again below, so that the request carries these values. The
      // page edits is_active, and is_onsale is made to follow it.
      commit('setState', {
        'state.formData.essaytype': essayTypeOf(state),
        'state.formData.state': 'review',
        'state.formData.is_onsale': state.formData!.is_active,
      });
      const formData = state.formData!;
      const kwargs = { formData, id: state.id! };
      const reply = await withLoading(p, () => p.app.run('essay_web.submit', kwargs), { mask: true });
      if (refused(p, reply)) return undefined;
      toast(p, '上传成功');
      // Hands over the form just as it was sent, to serve as the saved one from now on.
      return dispatch('formSaved', formData);
    }),

    /** The stored work itself stays as it is. */
    async clear({ dispatch }) {
      if (await confirm(p, '确认清空数据?清空后不可撤回')) await dispatch('restoreForm');
    },
  },
}));
