import type { NotePage, NoteRecord } from '@/records/community';

/**
 * A page of a list, mixed for members who want recommendations of their own. Rows that are shown already keep the order
 * they stand in, before the new ones.
 */
export function shuffle(page: NotePage, shown: Pick<NoteRecord, 'id'>[] = []): NotePage {
  if (!page.member_config?.data.is_personalization) return page;
  const places = new Map(shown.map(({ id }, place) => [id, place]));
  const placed = page.objects.map((row) => ({
    row,
    place: places.get(row.id) ?? shown.length + Math.random(),
  }));
  return { ...page, objects: placed.toSorted((a, b) => a.place - b.place).map(({ row }) => row) };
}
