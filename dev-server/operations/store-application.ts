/*
 * Takes a member's application for a store and approves it by itself. What is sent in is checked,
 * stored as 'tocheck', and turned to 'success' by the agenda after `TENANT_DELAY`.
 */
import { TENANT_DELAY } from '@/dev-server/agenda';
import { Refusal } from '@/dev-server/protocol';
import type { Handlers } from '@/dev-server/session';

export const storeApplicationOperations = {
  'zelstore_type_web.list': (_, { storeTypes }) => storeTypes.page({}),

  'zelstore_category_admin.all_list': (query, { storeCategories }) => storeCategories.page(query),

  'zelstore_web.get': (_, { member, stores }) => ({ object: stores.of(member).all()[0] ?? null }),

  'zelstore_web.create': ({ formData }, { agenda, member, stores, storeTypes }) => {
    const { delivery_type, type_uuid } = formData;
    if (!formData.name) throw new Refusal('请填写商家名称');
    if (delivery_type !== 'platform' && delivery_type !== 'store') throw new Refusal('请选择发货方式');
    // Called for its refusal alone: `get` throws when no store type has this uuid, before anything
    // is stored.
    storeTypes.get(type_uuid ?? '');
    const own = stores.of(member);
    const application = { ...formData, delivery_type, apply_state: 'tocheck', refuse_reason: '' } as const;
    const [last] = own.all();
    // Applying again overwrites the member's newest store and puts it back to 'tocheck', keeping
    // its uuid, order and score.
    const { uuid } = last
      ? own.update(last.uuid, application)
      : own.create({ ...application, is_own: false, order: stores.all().length + 1, score: 0 });
    agenda.after(TENANT_DELAY, () => stores.update(uuid, { apply_state: 'success' }));
    return {};
  },
} satisfies Partial<Handlers>;
