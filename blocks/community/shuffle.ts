import type { MemberConfig } from '@/records/member-config';
import type { ServerRecord } from '@/records/reply';

interface Rows<R> {
  objects?: R[];
  /** Comes along when the list was asked for it. */
  member_config?: ServerRecord<MemberConfig> | null;
}

/**
 * A page of a list, mixed for members who want recommendations of their own. Rows that are shown already keep the order
 * they stand in, before the new ones.
 */
export function shuffle<R extends { id: number }, P extends Rows<R>>(page: P & Rows<R>, shown: R[] = []): P {
  if (!page.member_config?.data.is_personalization || !page.objects) return page;
  const places = new Map(shown.map(({ id }, place) => [id, place]));
  const placed = page.objects.map((row) => ({
    row,
    place: places.get(row.id) ?? shown.length + Math.random(),
  }));
  return { ...page, objects: placed.toSorted((a, b) => a.place - b.place).map(({ row }) => row) };
}
