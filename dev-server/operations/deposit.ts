/*
 * Handles the deposit of an enterprise, from the order that pays for it to the refund into the
 * owner's balance. The enterprise carries `is_deposit` and `is_listed`, which change together
 * here, while the deposit record notes whether a refund was asked for and whether it was made. A
 * refund is only noted at first; a timer on the agenda carries it out.
 */
import { TENANT_DELAY } from '@/dev-server/agenda';
import { changeBalance } from '@/dev-server/books';
import { ownMember } from '@/dev-server/operations/member';
import { placeOrder, type StoredOrder } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { tenantConfig } from '@/dev-server/samples/tenant-config';
import type { Handlers, Session } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';

/**
 * The state of a deposit for which no refund was asked. It is both what a new record starts with
 * and the filter that finds a deposit to refund.
 */
const lodged = { is_apply: false, is_return: false };

export function lodgeDeposit({ item_uuid, price }: StoredOrder, { enterprises, deposits }: Tables) {
  enterprises.update(item_uuid, { is_deposit: true, is_listed: true });
  deposits.create({ enterprise_uuid: item_uuid, price, ...lodged });
}

function ownEnterprise(session: Session) {
  const link = ownMember(session).data.enterprise_uuid__toone;
  return link ? session.enterprises.get(link.uuid) : undefined;
}

export const depositOperations = {
  'enterprise_glance.get_siteuser_enterprise': (_, session) => {
    const enterprise = ownEnterprise(session);
    if (!enterprise) return {};
    const log = session.deposits.where({ enterprise_uuid: enterprise.uuid }).all();
    return {
      object: { ...enterprise, data: { ...enterprise.data, tomany__deposit_log__enterprise_uuid: log } },
    };
  },

  /** Whoever has not paid yet gets the same order again. */
  'deposit_web.submit': ({ uuid }, session) => {
    const enterprise = ownEnterprise(session);
    if (enterprise?.uuid !== uuid) throw new Refusal('只能为自己的企业缴纳保证金');
    if (enterprise.data.is_deposit) throw new Refusal('保证金已缴纳');
    // The reused order keeps the price it was placed with, even if the configured deposit differs.
    const [unpaid] = session.orders.of(session.member).where({ type: 'deposit', state: 'topay' }).all();
    const order =
      unpaid ??
      placeOrder(session, {
        type: 'deposit',
        _type_display: '保证金',
        product_name: '企业保证金',
        price: tenantConfig.deposit,
        item_uuid: uuid,
      });
    return { object: { uuid: order.uuid } };
  },

  'deposit_web.apply_refund': (_, session) => {
    const enterprise = ownEnterprise(session);
    if (!enterprise?.data.is_deposit) throw new Refusal('尚未缴纳保证金');
    // `is_deposit` stays true until the timer fires, so a second request gets past the check
    // above. It is stopped here, because the record no longer matches `lodged`.
    const [deposit] = session.deposits.where({ enterprise_uuid: enterprise.uuid, ...lodged }).all();
    if (!deposit) throw new Refusal('已申请，请等待管理员审核');
    deposit.data.is_apply = true;
    const { siteuser_id } = ownMember(session).data;
    session.agenda.after(TENANT_DELAY, () => {
      // The amount comes from the deposit record, so the owner gets back what was lodged and not
      // what the configuration asks for now.
      deposit.data.is_return = true;
      Object.assign(enterprise.data, { is_deposit: false, is_listed: false });
      changeBalance(session, siteuser_id, {
        type: 'system',
        money: deposit.data.price,
        remark: '企业保证金退回',
      });
    });
    return {};
  },
} satisfies Partial<Handlers>;
