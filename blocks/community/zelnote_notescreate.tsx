/*
 * Builds the form for a picture note and sends it off. Pictures, title, body and scope sit in one
 * formData object, which the inputs write by path and the shared publish actions change through
 * their handlers. Submitting checks for a picture, starts the request and passes it to the shared
 * publish step along with the name of the notes list.
 */
import { defineScreen } from '@/frame/define-screen';
import { busyGuard, loginGate } from '@/frame/guards';
import { runCostly } from '@/frame/run-costly';
import { theme } from '@/toolkit/theme';
import { Input } from '@/toolkit/views/input';
import { Scroll } from '@/toolkit/views/scroll';

import { PictureStrip, PublishBar, ScopeRow } from './publish';
import { newForm, publish, publishActions, type PublishState } from './publish.store';

export const ScreenAppkelvorazelnotenotescreate = defineScreen<PublishState>()({
  type: '539408',
  navBar: null,
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // Render reads formData.images and the text fields straight away, so the form has to exist
      // from the first state on.
      onCreateState: () => ({ formData: newForm('notes') }),

      ...publishActions(p),

      submit: busyGuard(
        loginGate(p, async ({ state: { formData } }) => {
          // An empty picture list ends here with an alert, before a request is made. Title and
          // body are not checked.
          if (!formData.images.length) return p.alert('提示', '请至少上传1张图片');
          // The result is handed on without an await, so its outcome is left to publish.
          const request = runCostly(p, 'zelnote_notes_web.submit_notes', { formData });
          return publish(p, request, 'zelnote_noteslist');
        }),
      ),
    },
  }),

  createStyles: (pm) => ({
    name: { height: pm(32), marginHorizontal: pm(10), fontSize: pm(14), fontWeight: 'bold' },
    text: { height: pm(110), marginHorizontal: pm(10), marginVertical: pm(8), fontSize: pm(13) },
  }),

  render: ({ state: { formData }, on, set, s, t }) => (
    <>
      <PublishBar label="发布笔记" onClick={on('submit')} />
      <Scroll>
        <PictureStrip pictures={formData.images} onUpload={on('handleUploadResponse')} />
        <Input
          value={formData.name}
          placeholder={t('填写标题会有更多赞哦～')}
          style={s.name}
          onChange={set('formData.name')}
        />
        <Input
          multiline
          rows={4}
          value={formData.description}
          placeholder={t('添加正文')}
          style={s.text}
          onChange={set('formData.description')}
        />
        <ScopeRow scope={formData.scope} onClick={on('updateScope')} />
      </Scroll>
    </>
  ),
});
