/*
 * Shows an enterprise the contacts that were left with it and sells their phone numbers one at a
 * time. `leftWith` limits both operations to the enterprise of the signed-in member. The flag
 * `is_onsale` links them: unlocking sets it, and the list then includes the full number.
 */
import { changeBalance } from '@/dev-server/books';
import { leftWith, ownMember, withSiteUser } from '@/dev-server/operations/member';
import { Refusal } from '@/dev-server/protocol';
import { pageOf } from '@/dev-server/record-store';
import { tenantConfig } from '@/dev-server/samples/tenant-config';
import type { Handlers } from '@/dev-server/session';

export const leaveMessageOperations = {
  'enterprise_glance.levemessagelist': ({ filters, ...query }, session) => {
    const wanted = filters.data__seacher ?? '';
    const found = leftWith(session)
      .all()
      .flatMap((message) => {
        const { data, ...record } = withSiteUser(message, session);
        // Each message must name an existing member, as taking fields out of null would throw.
        const { _hide_mobile_nickname, _display_avatar, _hide_mobile, mobile } = data.siteuser_id__toone!;
        // What is hidden must not be found out by a search for parts of it.
        const known = data.is_onsale ? mobile : _hide_mobile;
        // The complete number finds a locked entry too, since whoever types it knows it already.
        if (!known.includes(wanted) && mobile !== wanted) return [];
        const siteuser_id__toone = {
          _hide_mobile_nickname,
          _display_avatar,
          _hide_mobile,
          ...(data.is_onsale && { mobile }),
        };
        return [{ ...record, data: { is_onsale: data.is_onsale, siteuser_id__toone } }];
      });
    // Paging comes last because the search looks at the joined member, not at the message.
    return pageOf(found, query);
  },

  'enterprise_glance.unluck': ({ uuid }, session) => {
    const { data } = leftWith(session).get(uuid);
    const { siteuser_id, siteuser_id__toone: account } = ownMember(session).data;
    const price = tenantConfig.ts_price!;
    if (data.is_onsale) throw new Refusal('该用户已解锁，无需重复支付');
    if (account.pshop_money < price) throw new Refusal('余额不足');
    // The flag is set after both checks, so a second request is refused before it can charge
    // again. A balance equal to the price is enough.
    data.is_onsale = true;
    changeBalance(session, siteuser_id, { type: 'system_deduct', money: price, remark: '解锁用户联系方式' });
    return {};
  },
} satisfies Partial<Handlers>;
