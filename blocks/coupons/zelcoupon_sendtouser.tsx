/*
 * Gives one of the member's unused coupons to a friend, who is named by a phone number. Showing
 * the page loads the member and the coupon side by side, and `ready`, which the screen needs,
 * waits for both. `save` then goes step by step, and each check can end it early: the number, the
 * member's consent, the server's answer. Only after the last of them is the number cleared and the
 * page left.
 */
import { BalanceBand, BAND_COLOR } from '@/blocks/shared/member/balance-band';
import { friendNumber, GiftPage } from '@/blocks/shared/member/gift-page';
import { loadMember } from '@/blocks/shared/member/member';
import { defineScreen } from '@/frame/define-screen';
import { confirm, leaveAfter, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { NothingHere } from '@/frame/notices';
import type { CouponItem } from '@/records/coupon';
import type { SiteUser } from '@/records/member';
import type { ServerRecord } from '@/records/reply';

interface State {
  /** What is given away: undefined until that is known, null when there is no such coupon. */
  coupon: ServerRecord<CouponItem> | null | undefined;
  siteuser: SiteUser | null;
  /** The friend's number, as the field reports it. */
  mobile: number | string | null;
  /** The coupon is known, and the member is too, or will not be. */
  ready: boolean;
}

export const ScreenAppkelvorazelcouponsendtouser = defineScreen<State>()({
  type: '538512',
  navBar: {
    headerBackgroundColor: BAND_COLOR,
  },
  needs: ['ready'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ coupon: undefined, siteuser: null, mobile: null, ready: false }),

      onShow: gatedShow(p, async ({ state, commit, dispatch }) => {
        await Promise.all([dispatch('loadUserInfo'), dispatch('loadCoupon')]);
        // `null` counts as known and leads to the empty page; `undefined` means that the coupon
        // did not load, and `ready` is then left as it was.
        if (state.coupon !== undefined) commit('setState', { 'state.ready': true });
      }),

      loadUserInfo: loadInto<State>()('siteuser', async () => {
        const member = await loadMember(p, 'zeluser_member_web');
        // Without a member the band is left out, but the form is still drawn.
        return member?.data.siteuser_id__toone ?? null;
      }),

      async loadCoupon({ state, commit }) {
        const { uuid } = p.query;
        if (!uuid) return commit('setState', { 'state.coupon': null });
        // Asking for unused ones only makes a coupon that is used or expired count as one that
        // does not exist.
        const query = { limit: 1, offset: 0, status: 'unused' as const, filters: { uuid } };
        const [coupon] = (await p.app.run('zelcoupon_item_web.list', query)).objects;
        if (!coupon) p.alert('提示', '优惠券不存在');
        // An empty reply does not take away a coupon that was loaded earlier; `null` is set only
        // when there was none.
        commit('setState', { 'state.coupon': coupon ?? state.coupon ?? null });
      },

      save: busyGuard(async ({ state, commit }) => {
        const mobile = friendNumber(p, state.mobile);
        if (!mobile) return undefined;
        if (!(await confirm(p, '是否确认赠送优惠券？'))) return undefined;
        // The form with its button is drawn only when there is a coupon, which is why it can be
        // taken as set here.
        const gift = { mobile, coupon_item_uuid: state.coupon!.uuid };
        const send = () => p.app.run('zelcoupon_item_web.send_to_siteuser', gift);
        // A refusal ends here with the number still in the field, so the member can correct it and
        // send again.
        if (refused(p, await withLoading(p, send, { mask: true }))) return undefined;
        toast(p, '赠送成功');
        commit('setState', { 'state.mobile': null });
        return leaveAfter(p, 500);
      }),
    },
  }),

  render: ({ state: { coupon, siteuser, mobile }, on, set }) => {
    if (!coupon) return <NothingHere text="暂无数据" />;
    return (
      <GiftPage
        band={
          siteuser && (
            <BalanceBand
              value={coupon.data.coupon_model_uuid__toone?.data.summary ?? coupon.data.summary}
              label="赠送优惠券"
              avatar={siteuser._display_avatar}
            />
          )
        }
        mobile={mobile}
        onMobile={set('mobile')}
        hint="提示：此功能可以将自己的优惠券赠送给好友，请填写正确的好友的手机号，优惠券赠送之后无法撤销，好友收到优惠券后无法赠送给别人"
        submit="赠送优惠券给好友"
        onSubmit={on('save')}
      />
    );
  },
});
