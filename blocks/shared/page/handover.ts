import { getStorage, removeStorage, setStorage } from '@/api/page-store';
import { GLOBAL_LOCALS } from '@/config/device-state';
import type { Address } from '@/records/address';
import type { CouponItem } from '@/records/coupon';
import type { Receipt } from '@/records/receipt';
import type { ServerRecord } from '@/records/reply';

/** What a member has chosen on one page for the page below it, which takes it once. */
type Chosen<D> = Pick<ServerRecord<D>, 'id' | 'uuid' | 'data'>;

const ADDRESS = 'zeladdress_addressbook';

export const putAddress = (address: Chosen<Address>) => setStorage(ADDRESS, address);

export async function takeAddress() {
  const address = (await getStorage(ADDRESS)) as Chosen<Address> | null;
  await removeStorage({ key: ADDRESS });
  return address;
}

const inMemory = <D>(key: string) => ({
  put: (chosen: Chosen<D>) => {
    GLOBAL_LOCALS[key] = chosen;
  },
  take: () => {
    const chosen = GLOBAL_LOCALS[key] as Chosen<D> | undefined;
    delete GLOBAL_LOCALS[key];
    return chosen ?? null;
  },
});

export const { put: putCoupon, take: takeCoupon } = inMemory<CouponItem>('zel_coupon_item');
export const { put: putReceipt, take: takeReceipt } = inMemory<Receipt>('zelpiao_receipt');
