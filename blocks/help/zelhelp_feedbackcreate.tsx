/*
 * Form for sending feedback of a chosen kind, with a description and optional pictures. State and
 * loadReasons come from reasonForm, given the feedback reasons as its list. submit checks the
 * form, makes sure of a sign-in, sends the report and leaves the page.
 */
import { ChoicePills } from '@/blocks/shared/form/choice-pills';
import { FormPage } from '@/blocks/shared/form/form-page';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { TextBox } from '@/blocks/shared/form/text-box';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { leaveAfter, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard } from '@/frame/guards';
import { theme } from '@/toolkit/theme';

import { reasonForm, reportOf, type ReasonFormState } from './reason-form';

export const ScreenAppkelvorazelhelpfeedbackcreate = defineScreen<ReasonFormState>()({
  type: '541257',
  navBar: {
    headerBackgroundColor: theme.colors.page,
  },
  needs: ['reasons'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      ...reasonForm((query) => p.app.run('zelhelp_feedback_reason_web.list', query)),

      // Reloading replaces the reasons but keeps text and pictures. A chosen reason stays chosen
      // while the new list still has it: with A and B listed and B chosen, B remains; if B is
      // gone, A takes its place.
      onShow: ({ dispatch }) => dispatch('loadReasons'),

      submit: busyGuard(async ({ state }) => {
        const { activeReasonUUID, formData } = state;
        if (!activeReasonUUID) return p.alert('提示', '请选择反馈类型');
        if (!formData.name) return p.alert('提示', '请填写举详细述');
        // Comes after the checks, so that nobody is asked to sign in for an incomplete form.
        // Without a sign-in nothing is sent and the input stays.
        if (!(await p.app.wxLogin())) return undefined;
        const report = { ...reportOf(state), feedback_reason_uuid: activeReasonUUID };
        const submit = () => p.app.run('zelhelp_feedback.submit_feedback', report);
        if (refused(p, await withLoading(p, submit, { mask: true }))) return undefined;
        // Not awaited, so the message shows while the second before leaving runs.
        toast(p, '反馈成功');
        return leaveAfter(p, 1000);
      }),
    },
  }),

  render: ({ state: { reasons, activeReasonUUID, formData, images }, on, set }) => (
    <FormPage submit="提交意见反馈" onSubmit={on('submit')}>
      <ListCard required title="反馈类型">
        <ChoicePills
          choices={reasons.map(({ uuid, data }) => ({ id: uuid, name: data.name }))}
          chosen={activeReasonUUID ?? ''}
          onChange={set('activeReasonUUID')}
        />
      </ListCard>
      <ListCard required title="详细描述">
        <TextBox
          rows={5}
          value={formData.name}
          placeholder="说说您的建议或问题，以便我们提供更好的服务"
          onChange={set('formData.name')}
        />
        <PictureGrid value={images} onChange={set('images')} />
      </ListCard>
    </FormPage>
  ),
});
