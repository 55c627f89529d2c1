/*
 * Lets a member give credits to a friend by phone number. The fields write straight into the state
 * as they are typed, and checking waits until `save`, which tests the number, then the amount,
 * then asks, and only then sends. The balance loads before the form is declared ready and again
 * after a gift was attempted.
 */
import { BalanceBand, BAND_COLOR } from '@/blocks/shared/member/balance-band';
import { friendNumber, GiftField, GiftPage } from '@/blocks/shared/member/gift-page';
import { loadMember } from '@/blocks/shared/member/member';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineScreen } from '@/frame/define-screen';
import { confirm, refused, toast } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { runCostly } from '@/frame/run-costly';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';

interface State {
  member: ServerRecord<Customer> | null;
  /** Both as the fields report them: a number, or the text while it is none. */
  mobile: number | string | null;
  credit: number | string;
  /** The balance has come, or will not: a gift can be made without it. */
  ready: boolean;
}

export const ScreenAppkelvorazelcreditsend = defineScreen<State>()({
  type: '538575',
  navBar: {
    headerBackgroundColor: BAND_COLOR,
  },
  needs: ['ready'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ member: null, mobile: null, credit: '', ready: false }),

      onShow: gatedShow(p, async ({ commit, dispatch }) => {
        // Awaited on purpose: `ready`, which the screen lists under `needs`, must not turn true
        // while the balance is still on its way.
        await dispatch('loadUserInfo');
        commit('setState', { 'state.ready': true });
      }),

      loadUserInfo: loadInto<State>()('member', () => loadMember(p, 'zeluser_member_web')),

      save: busyGuard(async ({ state, commit, dispatch }) => {
        // Checked before the amount, so with both fields empty the member first hears about the
        // number. `save` shows no message of its own for it.
        const mobile = friendNumber(p, state.mobile);
        if (!mobile) return undefined;
        // Text that is no number counts as 0 and fails the next check, together with -5, 0 and
        // 0.9. An input of 12.9 goes on as 12, and that is what the question names.
        const credit = wholeNumber(state.credit) ?? 0;
        if (credit < 1) return p.alert('提示', '请填写正确的积分');
        if (!(await confirm(p, `是否确认赠送${credit}积分？`))) return undefined;
        try {
          const reply = await runCostly(p, 'zelcredit_user.send_to_siteuser', { credit, mobile });
          // Both ways out leave the fields filled, so the member can try again without typing
          // anew.
          if (!reply || refused(p, reply)) return undefined;
          toast(p, '赠送成功');
          // Emptied so that another tap can't repeat the same gift.
          return commit('setState', { 'state.mobile': null, 'state.credit': '' });
        } finally {
          // Runs after success, refusal, a missing reply or an error alike, since the credits may
          // be gone even when no answer came. It isn't awaited, so the guard need not wait for the
          // balance. A "no" to the question returns before the `try` and loads nothing.
          void dispatch('loadUserInfo');
        }
      }),
    },
  }),

  // The band is left out while there is no member; the form works without it.
  render: ({ state: { member, mobile, credit }, on, set }) => (
    <GiftPage
      band={
        member && (
          <BalanceBand
            value={member.data.credit}
            label="我的积分"
            avatar={member.data.siteuser_id__toone?._display_avatar ?? null}
          />
        )
      }
      mobile={mobile}
      onMobile={set('mobile')}
      hint="提示：此功能可以将自己的积分赠送给好友，赠送之后会扣除自己的积分，请填写正确的好友的手机号，积分赠送之后无法撤销"
      submit="赠送积分"
      onSubmit={on('save')}
    >
      <GiftField label="积分数量" placeholder="请输入" value={credit} onChange={set('credit')} />
    </GiftPage>
  ),
});
