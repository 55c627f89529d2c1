/*
 * Checks who gets mixed rows, and that a reload keeps the places of rows already shown.
 */
import type { NotePage } from '@/records/community';

import { shuffle } from './shuffle';

const page = (ids: number[], is_personalization = true) =>
  ({ objects: ids.map((id) => ({ id })), member_config: { data: { is_personalization } } }) as NotePage;
const idsOf = ({ objects }: NotePage) => objects.map(({ id }) => id);
const many = Array.from({ length: 50 }, (_, id) => id);

test('rows are mixed for those who want it, but those that are shown stay where they are', () => {
  expect(idsOf(shuffle(page(many, false)))).toEqual(many);
  const mixed = shuffle(page(many));
  // Mixing 50 rows could give the old order again, but only once in 50 factorial runs.
  expect(idsOf(mixed)).not.toEqual(many);
  expect(idsOf(mixed).toSorted((a, b) => a - b)).toEqual(many);
  // One has been deleted, and another one has come.
  const fresh = page([99, ...many.filter((id) => id !== 7)]);
  const kept = idsOf(mixed).filter((id) => id !== 7);
  // 99 heads the fresh page, yet sorts last: its place is 50 or more.
  expect(idsOf(shuffle(fresh, mixed.objects))).toEqual([...kept, 99]);
});
