/*
 * The form for writing an article: title, pictures, formatted body and who may see it. The inputs
 * write into `formData`, from which the form and the preview are drawn again. `submit` reads the
 * same object, checks it, adds a plain summary and hands the request to `publish`. Pictures, scope
 * and the form's first values come from the shared publishing code.
 */
import { View } from 'react-native';

import { DisplayRichtext } from '@/api/richtext';
import { TolvanecLexicalEditor } from '@/blocks/components/rich-text-field';
import { Button } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { busyGuard, loginGate } from '@/frame/guards';
import { runCostly } from '@/frame/run-costly';
import type { Tap } from '@/frame/types';
import { theme } from '@/toolkit/theme';
import { Input } from '@/toolkit/views/input';
import { Scroll } from '@/toolkit/views/scroll';

import { PictureStrip, PublishBar, ScopeRow } from './publish';
import { newForm, publish, publishActions, type PublishState } from './publish.store';

export const ScreenAppkelvorazelnotearticlescreate = defineScreen<PublishState>()({
  type: '539411',
  navBar: null,
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => {
    /** The text without its format; nothing when the editor's document cannot be read. */
    const plainText = (description: string) => {
      // Reading throws on a broken document. Caught here, it becomes an answer that `submit` can
      // turn into a message, where it would otherwise end the action without a word to the member.
      try {
        return p.richtextToText(description);
      } catch {
        return undefined;
      }
    };
    return {
      actions: {
        onCreateState: () => ({ formData: newForm('articles') }),

        ...publishActions(p),

        // The editor gives the whole document each time, so it replaces the old one and nothing is
        // merged.
        handleValueChange({ commit }, { data: { detail } }: Tap<undefined, { detail: string }>) {
          commit('setState', { 'state.formData.description': detail });
        },

        submit: busyGuard(
          loginGate(p, async ({ state: { formData } }) => {
            const { name, description } = formData;
            // Title before body: one message at a time, and the first gap ends the attempt before
            // anything is sent.
            if (!name) return p.alert('提示', '请先编辑文章标题');
            // Only text that begins with a brace can be the editor's document. An empty body fails
            // this and so gets the same message as an unreadable one.
            const summary = description.startsWith('{') ? plainText(description) : undefined;
            if (summary == null) return p.alert('提示', '请先编辑文章正文');
            // A copy: the summary goes to the server, while the form's state stays as the member
            // left it.
            const article = { ...formData, summary };
            // Not awaited here; `publish` gets the running request together with the name of the
            // list page.
            const request = runCostly(p, 'zelnote_notes_web.submit_notes', { formData: article });
            return publish(p, request, 'zelnote_articleslist');
          }),
        ),
      },
    };
  },

  createStyles: (pm) => ({
    name: { height: pm(32), marginHorizontal: pm(10), fontSize: pm(14), fontWeight: 'bold' },
    edit: { alignItems: 'flex-start', margin: pm(10) },
    preview: {
      marginHorizontal: pm(10),
      paddingBottom: pm(10),
    },
  }),

  // The button has no handler of its own, as the editor around it takes the tap. The preview waits
  // for a body, since an empty one has no document to draw.
  render: ({ state: { formData }, on, set, s, t, pm }) => (
    <>
      <PublishBar label="发布文章" onClick={on('submit')} />
      <Scroll showScrollbar bounces>
        <Input
          value={formData.name}
          placeholder={t('编辑文章标题')}
          style={s.name}
          onChange={set('formData.name')}
        />
        <PictureStrip pictures={formData.images} onUpload={on('handleUploadResponse')} />
        <TolvanecLexicalEditor value={formData.description} onValueChange={on('handleValueChange')}>
          <View style={s.edit}>
            <Button look="soft" height={28}>
              编辑文章内容
            </Button>
          </View>
        </TolvanecLexicalEditor>
        {Boolean(formData.description) && (
          <DisplayRichtext
            value={formData.description}
            contentWidth={pm(300)}
            fontSize={pm(12)}
            style={s.preview}
          />
        )}
        <ScopeRow scope={formData.scope} onClick={on('updateScope')} />
      </Scroll>
    </>
  ),
});
