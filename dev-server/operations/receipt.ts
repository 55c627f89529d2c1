/*
 * Lets a member list, read, create, change and delete their invoice titles. Each handler goes
 * through receipts.of(member), and what is read gets the name of its type added on the way out.
 */
import type { Handlers } from '@/dev-server/session';
import type { Receipt } from '@/records/receipt';
import type { ServerRecord } from '@/records/reply';

/**
 * The name is worked out on reading, so it follows a changed type; whatever is not 'unit' counts
 * as personal.
 */
const withType = ({ data, ...receipt }: ServerRecord<Receipt>) => ({
  ...receipt,
  data: { ...data, _type_display: data.type === 'unit' ? '单位' : '个人' },
});

export const receiptOperations = {
  'zelpiao_web.list': (query, { member, receipts }) => receipts.of(member).page(query, withType),

  'zelpiao_web.detail': ({ uuid }, { member, receipts }) => ({
    object: withType(receipts.of(member).get(uuid)),
  }),

  'zelpiao_web.create': ({ data }, { member, receipts }) => {
    receipts.of(member).create(data);
    return {};
  },

  'zelpiao_web.update': ({ id, data }, { member, receipts }) => {
    receipts.of(member).update(id, data);
    return {};
  },

  'zelpiao_web.delete': ({ id }, { member, receipts }) => {
    receipts.of(member).remove(id);
    return {};
  },
} satisfies Partial<Handlers>;
