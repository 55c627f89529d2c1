/*
 * Checks that taking one row empties its list, so a second take finds nothing, while the list of
 * the terms still yields its other row afterwards.
 */
import { putRows, takeRow } from '@/blocks/shared/page/handover';
import type { ServerRecord } from '@/records/reply';

const rows = [1, 2].map((id) => ({ id, uuid: `u${id}` }) as ServerRecord<never>);

test.each([
  ['zelstore_web_list', undefined],
  ['mergeterms_web_list', rows[0]],
] as const)(
  'rows of "%s" draw one page; then the list is empty, but for that of the terms',
  (list, later) => {
    const take = (uuid: string) => takeRow(list, (row) => row.uuid === uuid);
    putRows(list, rows);
    expect(take('u2')).toBe(rows[1]);
    expect(take('u1')).toBe(later);
  },
);
