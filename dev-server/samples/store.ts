import { createTable, sampleUuid } from '@/dev-server/record-store';
import type { Store } from '@/records/store';

/** Each with its kind. */
const names = {
  青白瓷坊: '陶瓷器皿',
  绣娘工坊: '非遗手作',
  纸间书房: '图书画册',
  半亩方塘研学社: '研学课程',
};

export type StoreName = keyof typeof names;

const stores = Object.entries(names).map(([name, type], index): Store => ({
  name,
  // One has no logo yet.
  image: name === '纸间书房' ? null : `sample/logos/${name.slice(0, 2)}.png`,
  type_uuid__toone: {
    id: index + 1,
    uuid: sampleUuid('zelstore_type', type),
    created: '2024-05-06T10:00:00',
    data: { name: type },
  },
  delivery_type: name === '青白瓷坊' ? 'store' : 'platform',
  state: 'open',
}));

export const storeUuid = (name: StoreName) => sampleUuid('zelstore_store', name);

export const storeTables = () => ({ stores: createTable('zelstore_store', stores) });
