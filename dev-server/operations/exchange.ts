/*
 * Lets members exchange contribution for a red packet: the contribution is booked off at once, and
 * the new record waits until a timer on the agenda marks it as successful.
 */
import { TENANT_DELAY } from '@/dev-server/agenda';
import { changeContribution } from '@/dev-server/books';
import { ownMember } from '@/dev-server/operations/member';
import { DAY } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { exchangeStates, newExchange } from '@/dev-server/samples/exchange';
import type { Handlers } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { Exchange } from '@/records/exchange';
import type { ServerRecord } from '@/records/reply';

/**
 * Changes the stored record itself, so the member's list shows the success at its next request.
 */
function awaitReview({ data }: ServerRecord<Exchange>, { agenda }: Tables, delay = TENANT_DELAY) {
  agenda.after(delay, () => {
    Object.assign(data, { state: 'success', _state_display: exchangeStates.success });
  });
}

/** The exchanges among the samples go on after a day, as the orders do. */
export function resumeExchanges(tables: Tables) {
  for (const exchange of tables.exchanges.where({ state: 'nosuccess' }).all())
    awaitReview(exchange, tables, DAY);
}

export const exchangeOperations = {
  'con_web.apply': ({ con }, session) => {
    const own = ownMember(session).data;
    // A negative number would pass the balance check below and add contribution instead of taking
    // it.
    if (!Number.isInteger(con) || con < 1) throw new Refusal('请填写正确的贡献值');
    if (con > own.con) throw new Refusal('贡献值不足');
    changeContribution(session, own.siteuser_id, { _type_display: '兑换红包', credit: -con });
    // Counted over the exchanges of all members, and before the new one is created: with 4 stored,
    // the next is number 5.
    const number = session.exchanges.all().length + 1;
    awaitReview(session.exchanges.create(newExchange(number, own.siteuser_id, con)), session);
    return {};
  },

  'exchange_web.list': (query, { member, exchanges }) => exchanges.of(member).page(query),
} satisfies Partial<Handlers>;
