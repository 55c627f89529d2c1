import { BalanceBand, BAND_COLOR } from '@/blocks/shared/member/balance-band';
import { friendNumber, GiftField, GiftPage } from '@/blocks/shared/member/gift-page';
import { loadMember } from '@/blocks/shared/member/member';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineScreen } from '@/frame/define-screen';
import { confirm, refused, toast } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { sentOnce } from '@/frame/sent-once';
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
    title: '赠送积分给好友',
    headerBackgroundColor: BAND_COLOR,
  },
  needs: ['ready'],

  workflowStoreOptionsFactory: (p) => {
    /** The newest entries show the last gift, also when others give something meanwhile. */
    const gifts = sentOnce(p, async () => {
      const page = await p.app.run('zelcredit_user.list', { limit: 16, offset: 0 });
      return { ...page, objects: page.objects?.filter(({ data }) => data.credit < 0) };
    });
    return {
      actions: {
        onCreateState: () => ({ member: null, mobile: null, credit: 0, ready: false }),

        onShow: gatedShow(p, async ({ commit, dispatch }) => {
          await dispatch('loadUserInfo');
          commit('setState', { 'state.ready': true });
        }),

        loadUserInfo: loadInto<State>()('member', () => loadMember(p, 'zeluser_member_web')),

        save: busyGuard(async ({ state, dispatch }) => {
          const gift = [state.mobile, state.credit];
          if (await gifts.hasArrived(gift, () => dispatch('tellGiven'))) return undefined;
          const mobile = friendNumber(p, state.mobile);
          if (!mobile) return undefined;
          const credit = wholeNumber(state.credit) ?? 0;
          if (credit < 1) return p.alert('提示', '请填写正确的积分');
          if (!(await confirm(p, '是否确认赠送积分？'))) return undefined;
          const reply = await gifts.send(
            () => p.app.run('zelcredit_user.send_to_siteuser', { credit, mobile }),
            () => ({}),
          );
          return refused(p, reply) ? undefined : dispatch('tellGiven');
        }),

        async tellGiven({ commit, dispatch }) {
          toast(p, '赠送成功');
          commit('setState', { 'state.mobile': null, 'state.credit': 0 });
          await dispatch('loadUserInfo');
        },
      },
    };
  },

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
