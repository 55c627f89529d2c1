/*
 * Answers the old shop's cart and address calls by passing them to the newer operations, so both
 * work on the same session data. Four cart operations are the very same functions; the rest
 * reshape the request or the answer. Addresses are converted by `toAddress` before they are
 * stored.
 */
import { addressOperations } from '@/dev-server/operations/address';
import { cartOperations } from '@/dev-server/operations/cart';
import type { Handlers } from '@/dev-server/session';
import type { Address } from '@/records/address';
import type { AddressForm } from '@/records/old-shop';

/**
 * Drops `lang`, which the newer form does not have, and adds the two fields that the old form
 * lacks.
 */
const toAddress = ({ lang: _, ...form }: AddressForm): Address => ({
  ...form,
  siteuser_id: null,
  _resource_uri: 'db.dataset.data?table_name=zeladdress_address',
});

export const oldShopOperations = {
  'cart.get_cart_data': (_, session) =>
    cartOperations['zelprod_cart.get_cart_data']({ scene: '字符串' }, session),
  'cart.get_member_card_tips': (_, session) => {
    // Takes the total from the newer cart, so the tip follows what that counts. The saving is a
    // twentieth, rounded: 199 gives 9.95 and so 10.
    const { totalPrice } = cartOperations['zelprod_cart.get_cart_data'](
      { scene: '字符串' },
      session,
    ).cartData;
    return { savePrice: Math.round(totalPrice / 20) };
  },
  'cart.update_quantity': cartOperations['zelprod_cart.update_quantity'],
  'cart.update_selected': cartOperations['zelprod_cart.update_selected'],
  'cart.update_selected_all': cartOperations['zelprod_cart.update_selected_all'],
  'cart.delete': cartOperations['zelprod_cart.delete'],

  'addressbook_web.get': ({ uuid }, { member, addresses }) => ({ object: addresses.of(member).get(uuid) }),
  'addressbook_web.create': (form, session) =>
    addressOperations['zeladdress_address_web.create']({ formData: toAddress(form) }, session),
  'addressbook_web.update': ({ addressbook_uuid, ...form }, session) => {
    // The old form names an address by uuid, the newer operation by id. The lookup is limited to
    // the member's own addresses.
    const { id } = session.addresses.of(session.member).get(addressbook_uuid);
    return addressOperations['zeladdress_address_web.update']({ id, formData: toAddress(form) }, session);
  },
} satisfies Partial<Handlers>;
