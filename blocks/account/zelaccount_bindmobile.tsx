/*
 * Lets one form serve two opposite tasks, chosen by whether the loaded siteuser has a mobile.
 * Title, button, editable number and the request sent on confirm follow that one test. Along with
 * the request, finish is given a check that reads the siteuser again to tell whether the change
 * took hold.
 */
import { defineScreen } from '@/frame/define-screen';
import { busyGuard } from '@/frame/guards';
import { theme } from '@/toolkit/theme';

import {
  finish,
  loadSiteuser,
  numberActions,
  NumberForm,
  numberState,
  type NumberState,
} from './bound-number';

/** Binds a number, or unbinds the one that is bound. */
export const ScreenAppkelvorazelaccountbindmobile = defineScreen<NumberState>()({
  type: '538567',
  navBar: ({ state }) => ({ title: actionOf(state) }),
  ground: theme.colors.card,
  needs: ['siteuser'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => numberState,

      ...numberActions(p, (mobile) => p.fetch('post/verification_code/send_verify_code', { mobile })),

      confirm: busyGuard(({ state: { siteuser, mobile, code } }) => {
        // If no siteuser comes back, undefined equals neither '' nor a number, so nothing counts
        // as confirmed.
        const isBound = async (number: string) => (await loadSiteuser(p))?.mobile === number;
        if (siteuser?.mobile) {
          const unbinding = p.fetch('post/psiteuser/unbind_mobile', { code });
          return finish(p, unbinding, '解绑成功', () => isBound(''));
        }
        const binding = p.fetch('post/psiteuser/bind_mobile', { code, mobile });
        // Without the first test an empty mobile would match a siteuser with no number, '' === '',
        // and look like a successful binding.
        return finish(p, binding, '绑定成功', async () => mobile !== '' && isBound(mobile));
      }),
    },
  }),

  render: ({ state, on, set }) => (
    <NumberForm
      state={state}
      onMobile={state.siteuser.mobile ? undefined : set('mobile')}
      onCode={set('code')}
      onSend={on('sendCode')}
      action={actionOf(state)}
      onConfirm={on('confirm')}
    />
  ),
});

const actionOf = ({ siteuser }: NumberState) => (siteuser?.mobile ? '解绑手机号' : '绑定手机号');
