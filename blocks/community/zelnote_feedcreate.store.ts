import { toMediaEntry } from '@/blocks/components/field-values';
import { defineStore } from '@/frame/define-store';
import { busyGuard, gatedShow, loadInto, loginGate } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { runCostly } from '@/frame/run-costly';
import type { ActionContext, Tap } from '@/frame/types';
import type { NoteForm, Topic } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import type { UploadData } from '@/records/stored-file';

import { processVideo } from './process-video';
import { newForm, publish, publishActions, type PublishState } from './publish.store';
import { userPosition } from './user-position';

type TopicRecord = ServerRecord<Topic>;

/** The list is that of all topics, in the popup. */
export interface FeedFormState extends PublishState, PagedListState<TopicRecord> {
  /** Null until they have come. */
  hotItems: TopicRecord[] | null;
  /** What the post is about. */
  selectTopic: TopicRecord | null;
  showPopup: boolean;
}

export const isBegun = ({ description, images }: NoteForm) => Boolean(description.trim() || images.length);

export const feedFormStore = defineStore<FeedFormState>()((p) => {
  /** Once the member has chosen a topic, or none, the page's own one is no longer wanted. */
  let isTopicSettled = false;

  const show = ({ state, dispatch }: ActionContext<FeedFormState>) =>
    Promise.all([
      state.outdated && dispatch('reloadItems'),
      dispatch('loadHotTopic'),
      dispatch('getTopicDetail'),
    ]);
  const showMember = gatedShow(p, show);

  return {
    actions: {
      onCreateState: () => ({
        ...pagedListState(16),
        formData: {
          ...newForm('feeds'),
          video: '',
          video_info: {},
          // The page of a topic leads here to have a post written about it.
          topic_uuid: p.query.topic_uuid ?? null,
          state: 'audit',
          fail_remark: '',
          _resource_uri: 'db.dataset.data?table_name=zelnote_notes',
        },
        hotItems: null,
        selectTopic: null,
        showPopup: false,
      }),

      ...pagedListActions<FeedFormState>()(async ({ query }) => {
        // Each load mixes them anew, and a second page would leave some out: all others follow the first one.
        const isFirst = query.offset === 0;
        const page = await p.app.run('zelnote_topic_web.list', {
          ...(isFirst ? query : { limit: 0, offset: 0 }),
          filters: {},
          order_by: ['order_by_random'],
        });
        return isFirst ? page : { ...page, reachBottom: true };
      }),

      /** What was begun outlasts a login that ends: who publishes it signs in again. */
      onShow: (context, event) => (isBegun(context.state.formData) ? show : showMember)(context, event),

      loadHotTopic: loadInto<FeedFormState>()('hotItems', async () => {
        const { objects } = await p.app.run('zelnote_topic_web.list', {
          limit: 6,
          offset: 0,
          filters: {},
          order_by: ['-data__is_hot', '-id'],
        });
        return objects;
      }),

      showTopic: ({ commit }) => commit('setState', { 'state.showPopup': true }),
      closeTopic: ({ commit }) => commit('setState', { 'state.showPopup': false }),

      /** Shows the topic that the page was opened for. */
      async getTopicDetail({ commit }) {
        const { topic_uuid } = p.query;
        if (!topic_uuid || isTopicSettled) return;
        const { object, message } = await p.app.run('zelnote_topic_web.detail', { uuid: topic_uuid });
        if (isTopicSettled) return;
        isTopicSettled = true;
        commit('setState', {
          'state.selectTopic': object ?? null,
          'state.formData.topic_uuid': object?.uuid ?? null,
        });
        if (!object) await p.alert('提示', message || '操作错误(action390)');
      },

      selectTopic({ commit }, { context: { eventData: topic } }: Tap<TopicRecord>) {
        isTopicSettled = true;
        commit('setState', {
          'state.selectTopic': topic,
          'state.formData.topic_uuid': topic.uuid,
          'state.showPopup': false,
        });
      },

      handleDeleteTopic({ commit }) {
        isTopicSettled = true;
        commit('setState', { 'state.selectTopic': null, 'state.formData.topic_uuid': null });
      },

      ...publishActions(p),

      /** The newest picture comes first. A video takes the place of all there is. */
      async handleUploadResponse(
        { state, commit },
        { context: { eventData: type }, data: file }: Tap<'image' | 'video', UploadData>,
      ) {
        if (type === 'image') {
          commit('setState', { 'state.formData.images': [toMediaEntry(file), ...state.formData.images] });
          return;
        }
        const processed = await processVideo(p, file, '正在上传中...');
        if (!processed) return;
        const { video, cover } = processed;
        commit('setState', { 'state.formData.images': [{ ...video, poster: cover.key }] });
      },

      submit: busyGuard(
        loginGate(p, async ({ state: { formData } }) => {
          if (!isBegun(formData)) return p.alert('提示', '至少输入内容或上传一张图片');
          const post = { ...formData, image: formData.images[0]?.value ?? '' };
          const request = runCostly(p, 'zelnote_feeds_web.submit', { formData: post });
          return publish(p, request, 'zelnote_userfeedslist');
        }),
      ),

      /** For a page that lets the member tell the place; this one does not yet. */
      loadUserPosition: busyGuard(async ({ commit }) => {
        const position = await userPosition(p);
        commit('setState', {
          'state.formData.location': position?.longitude_latitude ?? '',
          'state.formData.location_name': position?.city ?? '',
        });
      }),
    },
  };
});
