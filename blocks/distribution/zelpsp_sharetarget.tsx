import { loadMember } from '@/blocks/shared/member/member';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow } from '@/frame/guards';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';

/** Where an invitation leads inside the app: it signs the guest in, and goes on to the home page. */
export const ScreenAppkelvorazelpspsharetarget = defineScreen<{ member: ServerRecord<Customer> | null }>()({
  navBar: null,
  needs: ['member'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ member: null }),

      onShow: gatedShow(p, async ({ commit }) => {
        // The server makes the record of a new member here.
        const member = await loadMember(p, 'zeluser_member_web');
        if (!member || !p.isFocused()) return;
        commit('setState', { 'state.member': member });
        p.goToHome();
      }),
    },
  }),

  render: () => null,
});
