/*
 * Builds the form for a short video and publishes it. A picked clip goes through processVideo,
 * which yields the video's details and a cover; the cover then fills the picture list that the
 * strip shows and submit checks. Submitting follows the same path as for a picture note, with its
 * own endpoint and target list.
 */
import type { FileChoice } from '@/blocks/components/choose-files';
import { toMediaEntry } from '@/blocks/components/field-values';
import { defineScreen } from '@/frame/define-screen';
import { busyGuard, loginGate } from '@/frame/guards';
import { runCostly } from '@/frame/run-costly';
import type { Tap } from '@/frame/types';
import type { UploadData } from '@/records/stored-file';
import { theme } from '@/toolkit/theme';
import { Input } from '@/toolkit/views/input';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { processVideo } from './process-video';
import { PictureStrip, PublishBar, ScopeRow } from './publish';
import { newForm, publish, publishActions, type PublishState } from './publish.store';

export const ScreenAppkelvorazelnoteshortvideoscreate = defineScreen<PublishState>()({
  type: '539414',
  navBar: null,
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The video fields are added to the notes form, empty until a clip has been processed.
      onCreateState: () => ({ formData: { ...newForm('notes'), video: '', video_info: {} } }),

      ...publishActions(p),

      /** The cover stands for the video in lists. */
      async handleUploadResponse({ commit }, { data: file }: Tap<undefined, UploadData>) {
        // This handler has to stand after the spread of publishActions, so that it takes the place
        // of the shared one with the same name. Without a result the form keeps what it had, an
        // earlier clip included.
        const processed = await processVideo(p, file, '正在处理...');
        if (!processed) return;
        const { video, cover } = processed;
        // One commit sets all four, so cover and clip cannot come apart. The list is replaced, not
        // extended: a second clip takes the place of the first. The cover's entry carries the
        // video's name.
        commit('setState', {
          'state.formData.images': [{ ...toMediaEntry(cover), name: video.name }],
          'state.formData.image': cover.key,
          'state.formData.video': file.key,
          'state.formData.video_info': video,
        });
      },

      submit: busyGuard(
        loginGate(p, async ({ state: { formData } }) => {
          // The list holds nothing but the cover here, so an empty one means that no clip has been
          // processed yet.
          if (!formData.images.length) return p.alert('提示', '请至少上传1张图片');
          const request = runCostly(p, 'zelnote_notes_web.submit_shortvideos', { formData });
          return publish(p, request, 'zelnote_shortvideoslist');
        }),
      ),
    },
  }),

  createStyles: (pm) => ({
    hint: { paddingHorizontal: pm(10), paddingTop: pm(10), fontSize: pm(11), color: theme.colors.quiet },
    name: { height: pm(40), marginHorizontal: pm(10), fontSize: pm(14) },
  }),

  render: ({ state: { formData }, on, set, s, t }) => (
    <>
      <PublishBar label="发布短视频" onClick={on('submit')} />
      <Scroll>
        <Txt style={s.hint}>{t('建议拍摄或者上传 20M 以内 MP4 格式的视频')}</Txt>
        <PictureStrip
          pictures={formData.images}
          choice={clip}
          height={160}
          fop="g,200,600"
          onUpload={on('handleUploadResponse')}
        />
        <Input
          value={formData.name}
          placeholder={t('填写标题会有更多赞哦～')}
          style={s.name}
          onChange={set('formData.name')}
        />
        <ScopeRow scope={formData.scope} onClick={on('updateScope')} />
      </Scroll>
    </>
  ),
});

/**
 * Declared below the screen that uses it, which works because render runs after the module has
 * been evaluated.
 */
const clip: FileChoice = { zovurAccept: 'ActionSheet:Videos', multiple: true, zovurExtension: 'video/mp4' };
