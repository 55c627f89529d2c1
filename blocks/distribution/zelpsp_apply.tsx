/*
 * Lets a member who has not applied yet fill in the tenant's form and ask to become a distributor.
 * Showing the page runs init, which loads the member and the settings side by side and then works
 * out the state that the frame goes by. Sending ends in init again, so the form gives way to the
 * panel of the new state.
 */
import { FormEditor } from '@/blocks/components/form-editor';
import { SendButton } from '@/blocks/shared/form/form-page';
import { lastMissingLabel } from '@/blocks/shared/form/missing-answers';
import { ListCard, TextCard } from '@/blocks/shared/page/cards';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { confirm, sendChange } from '@/frame/dialogs';
import { busyGuard, loadInto } from '@/frame/guards';
import { NotLoaded } from '@/frame/not-loaded';
import type { PshopSettings } from '@/records/distribution';
import type { FormValues } from '@/records/forms';

import { pshopActions, pshopState, type PshopState } from './distributor';
import { noBar, PshopStateFrame } from './pshop-state-frame';

interface State extends PshopState {
  settings?: PshopSettings;
  formData: FormValues;
}

/**
 * Null when the tenant asks for no form, even if apply_pform is filled. The editor and the check
 * for missing answers both go by this result, so nothing is required that is not shown.
 */
const formOf = ({ apply_need_pform, apply_pform }: PshopSettings) => (apply_need_pform ? apply_pform : null);

export const ScreenAppkelvorazelpspapply = defineScreen<State>()({
  navBar: noBar,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ...pshopState, formData: {} }),

      ...pshopActions(p, 'loadSettings'),

      loadSettings: loadInto<State>()(
        'settings',
        async () => (await p.app.run('zelpsp_admin.get_settings')).data,
      ),

      submitApply: busyGuard(async ({ state, dispatch }) => {
        // settings! holds below because the send button is drawn only once the settings are there.
        const { settings, formData } = state;
        const missing = lastMissingLabel(formOf(settings!), formData);
        if (missing) return p.alert('提示', `字段 ${missing} 必须填写`);
        // The label is joined to the message before sendChange sees the reply.
        const send = async () => {
          const { status, message } = await p.app.run('zelpsp_user.apply', { formdata: formData });
          return { status, message: labelled('申请失败: ', message) };
        };
        // show runs init after a failure too: when only the reply was lost, the application may
        // have arrived, and the page has to find that out.
        return sendChange(p, send, {
          mask: true,
          done: () => confirm(p, '申请成功'),
          show: () => dispatch('init'),
        });
      }),
    },
  }),

  createStyles: (pm) => ({
    form: { paddingVertical: pm(15), gap: pm(15) },
  }),

  render: (view) => {
    const { state, on, set, s } = view;
    return (
      <PshopStateFrame view={view} shownWhen="未申请">
        <TextCard title="申请说明">在下面申请分销之后，等待管理员通过审核之后即可成为分销员。</TextCard>
        {state.settings ? (
          <ListCard style={s.form}>
            <FormEditor form={formOf(state.settings)} value={state.formData} onChange={set('formData')} />
            <SendButton width={280} onClick={on('submitApply')}>
              申请成为分销员
            </SendButton>
          </ListCard>
        ) : (
          <NotLoaded />
        )}
      </PshopStateFrame>
    );
  },
});
