import type { CartRow } from '@/records/cart';
import type { Operations } from '@/records/operations';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

type Choice = Parameters<Operations['zelprod_cart.add']>[0];

/** What a page that fills the cart knows of it. */
export function cartOf(p: ZovurVuqProxy) {
  /** As they were read last. */
  let rows: CartRow[] | undefined;

  async function read() {
    const { cartData, meta } = await p.app.run('zelprod_cart.get_cart_data', { scene: '字符串' });
    rows = cartData?.groupItems.flatMap(({ cartitems }) => cartitems);
    return meta?.total_count;
  }

  const piecesOf = ({ uuid, sku }: Choice) =>
    rows?.find(({ data }) => data.product_uuid === uuid && data.sku?.key === sku?.key)?.data
      .product_quantity ?? 0;

  return {
    /** Gives the number of its rows; nothing for a visitor. */
    read,

    /** When the reply gets lost, the cart tells whether it was done: another try would put in twice as much. */
    async add(choice: Choice): Promise<Reply> {
      if (!rows) await read();
      const before = piecesOf(choice);
      try {
        return await p.app.run('zelprod_cart.add', choice);
      } catch (error) {
        await read();
        if (piecesOf(choice) > before) return {};
        throw error;
      }
    },
  };
}
