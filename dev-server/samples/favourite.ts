import { createTable } from '@/dev-server/record-store';
import type { Favourite } from '@/records/favourite';

export const favouriteTables = () => ({
  favourites: createTable<Favourite>('zelstar_star', []),
});
