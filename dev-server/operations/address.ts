/*
 * Keeps the address book of the member who asks. The handlers that can mark an address as default
 * save it first and then let keepOneDefault clear the mark on the others. Deleting or unmarking
 * the default names no successor, and get_default then answers null.
 */
import type { RecordStore } from '@/dev-server/record-store';
import type { Handlers } from '@/dev-server/session';
import type { Address } from '@/records/address';
import type { ServerRecord } from '@/records/reply';

/** A member has at most one default address: the one chosen last. */
function keepOneDefault(own: RecordStore<Address>, latest: ServerRecord<Address>) {
  if (!latest.data.is_default) return;
  // Compares by identity, so latest has to be the stored record that all() yields; an equal copy
  // would leave the member without a default.
  for (const address of own.all()) address.data.is_default = address === latest;
}

export const addressOperations = {
  'zeladdress_address_web.list': (query, { member, addresses }) => addresses.of(member).page(query),

  'zeladdress_address_web.get_default': (_, { member, addresses }) => ({
    object: addresses.of(member).where({ is_default: true }).all()[0] ?? null,
  }),

  'zeladdress_address_web.create': ({ formData }, { member, addresses }) => {
    const own = addresses.of(member);
    keepOneDefault(own, own.create(formData));
    return {};
  },

  'zeladdress_address_web.update': ({ id, formData }, { member, addresses }) => {
    const own = addresses.of(member);
    keepOneDefault(own, own.update(id, formData));
    return {};
  },

  'zeladdress_address_web.set_default': ({ uuid, is_default }, { member, addresses }) => {
    const own = addresses.of(member);
    keepOneDefault(own, own.update(uuid, { is_default }));
    return {};
  },

  'zeladdress_address_web.delete': ({ addressbook_uuid }, { member, addresses }) => {
    addresses.of(member).remove(addressbook_uuid);
    return {};
  },
} satisfies Partial<Handlers>;
