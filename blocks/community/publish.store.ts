import { toMediaEntry } from '@/blocks/components/field-values';
import type { PageName } from '@/config/pages';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { defineActions } from '@/frame/define-store';
import { leaveAfter, toast } from '@/frame/dialogs';
import { reloadTopPage } from '@/frame/page-life';
import type { Tap } from '@/frame/types';
import type { NoteForm, Scope } from '@/records/community';
import type { Reply } from '@/records/reply';
import type { UploadData } from '@/records/stored-file';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

import { denied } from './actions';

export interface PublishState {
  formData: NoteForm;
}

/** What a member has written so far: nothing. */
export const newForm = (type: NoteForm['type']): NoteForm => ({
  siteuser_id: null,
  name: '',
  image: NO_IMAGE,
  description: '',
  summary: '',
  images: [],
  comments_count: 0,
  stars_count: 0,
  likes_count: 0,
  location: '',
  location_name: '',
  scope: 'public',
  type,
  _resource_uri: 'db.dataset.data?table_name=notes',
});

/** Asks who may see it. Whoever leaves the question changes nothing. */
export async function pickScope(p: ZovurVuqProxy): Promise<Scope | undefined> {
  const itemList = ['公开可见', '仅自己可见', '取消'];
  const { tapIndex } = await p.showActionSheet({ itemList, alertText: '设置可见范围' });
  return (['public', 'self'] as const)[tapIndex];
}

/**
 * Publishes something and then opens the page that lists it in place of the form, unless the member has left meanwhile.
 * The request is one of `runCostly`.
 */
export async function publish(p: ZovurVuqProxy, request: Promise<Reply | undefined>, list: PageName) {
  const reply = await request;
  if (!reply || denied(p, reply, '发布失败')) return;
  toast(p, '发布成功');
  // Whoever has left before may look at a list that lacks it.
  if (!p.isFocused()) reloadTopPage();
  await leaveAfter(p, 1000, () => p.app.goToPappUrl(list, {}, { redirectTo: true }));
}

export const publishActions = (p: ZovurVuqProxy) =>
  defineActions<PublishState>()({
    /** The first picture stands for the note in lists. */
    handleUploadResponse({ state, commit }, { data: file }: Tap<undefined, UploadData>) {
      const images = [...state.formData.images, toMediaEntry(file)];
      commit('setState', { 'state.formData.images': images, 'state.formData.image': images[0]!.value });
    },

    async updateScope({ commit }) {
      const scope = await pickScope(p);
      if (scope) commit('setState', { 'state.formData.scope': scope });
    },
  });
