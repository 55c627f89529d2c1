import type { Address } from '@/records/address';
import type { Reply, ServerRecord } from '@/records/reply';

/** What the web pages of the older shop send of an address. */
export interface AddressForm extends Omit<Address, 'siteuser_id' | '_resource_uri'> {
  lang: 'cn' | 'en';
}

/** What was found in a text that holds an address; any part may be empty. */
export interface RecognisedAddress {
  phonenum: string;
  person: string;
  city: string;
  /** Six digits. */
  county_code: string;
  /** All that follows the region. */
  detail: string;
}

/** They show the same cart and the same address book as the newer shop. */
declare module '@/records/operations' {
  interface Operations {
    'cart.get_cart_data': () => ReturnType<Operations['zelprod_cart.get_cart_data']>;
    /** What a member's card would save, in fen. */
    'cart.get_member_card_tips': () => Reply & { savePrice?: number };
    'cart.update_quantity': Operations['zelprod_cart.update_quantity'];
    'cart.update_selected': Operations['zelprod_cart.update_selected'];
    'cart.update_selected_all': Operations['zelprod_cart.update_selected_all'];
    'cart.delete': Operations['zelprod_cart.delete'];

    'addressbook_web.get': (kwargs: { uuid: string }) => Reply & { object?: ServerRecord<Address> };
    'addressbook_web.create': (form: AddressForm) => Reply;
    'addressbook_web.update': (form: AddressForm & { addressbook_uuid: string }) => Reply;
  }
}
