import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** A member's shipping address. */
export interface Address {
  /** The owner; null until the server has stored the record. */
  siteuser_id: number | null;
  /** Receiver. */
  name: string;
  mobile: string;
  sex: 'secret' | 'male' | 'female';
  /** Region as text. */
  address: string;
  /** Six-digit county code of the region. */
  adcode: string;
  /** Street, building and door. */
  detail: string;
  /** Longitude and latitude, joined by a comma. */
  position: string;
  tag: string;
  is_default: boolean;
  _resource_uri: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zeladdress_address_web.list': (query: ListQuery) => Page<ServerRecord<Address>>;
    'zeladdress_address_web.get_default': () => Reply & { object: ServerRecord<Address> | null };
    'zeladdress_address_web.create': (kwargs: { formData: Address }) => Reply;
    'zeladdress_address_web.update': (kwargs: { id: number; formData: Address }) => Reply;
    'zeladdress_address_web.delete': (kwargs: { addressbook_uuid: string }) => Reply;
    'zeladdress_address_web.set_default': (kwargs: { uuid: string; is_default: boolean }) => Reply;
  }
}
