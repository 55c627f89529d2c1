/*
 * Lists a member's credit records and books gifts of credit between members, as one entry for the
 * sender and one for the friend, after every check has passed.
 */
import { changeCredit } from '@/dev-server/books';
import { ownMember } from '@/dev-server/operations/member';
import { Refusal } from '@/dev-server/protocol';
import type { Handlers } from '@/dev-server/session';

export const creditOperations = {
  'zelcredit_user.list': (query, { member, creditRecords }) => creditRecords.of(member).page(query),

  'zelcredit_user.send_to_siteuser': ({ credit, mobile }, session) => {
    const own = ownMember(session).data;
    // Only whole numbers from 1 up: a negative amount would pass the balance check below and turn
    // the gift around.
    if (!Number.isInteger(credit) || credit < 1) throw new Refusal('请填写正确的积分');
    if (credit > own.credit) throw new Refusal('积分余额不足');
    const friend = session.accounts.byMobile(mobile);
    if (friend.id === own.siteuser_id) throw new Refusal('不能赠送给自己');
    // Each side's record names the other.
    const names = { to: friend._hide_mobile_nickname, from: own.siteuser_id__toone._hide_mobile_nickname };
    changeCredit(session, own.siteuser_id, {
      _type_display: '赠送好友',
      credit: -credit,
      remark: `赠送给${names.to}`,
    });
    changeCredit(session, friend.id, { _type_display: '好友赠送', credit, remark: `来自好友${names.from}` });
    return {};
  },
} satisfies Partial<Handlers>;
