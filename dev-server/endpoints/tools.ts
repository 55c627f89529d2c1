import regions from '@/config/regions.json';
import { Refusal } from '@/dev-server/protocol';
import type { Endpoints } from '@/dev-server/session';
import type { RegionNode } from '@/records/region';

/** Each division is written as its code and name: "31上海市". */
const division = (text: string) => ({ code: text.replace(/\D+/, ''), name: text.replace(/\d+/, '') });

const provinces: RegionNode[] = Object.entries<Record<string, string>>(regions).map(([province, cities]) => ({
  ...division(province),
  children: Object.entries(cities).map(([city, districts]) => ({
    ...division(city),
    children: districts.split(' ').map(division),
  })),
}));

export const toolsEndpoints: Endpoints = {
  /** Fetches a file of another server for the app. */
  'ptools/async_request': ({ url }) => {
    if (!String(url).endsWith('/regions.json')) throw new Refusal('无法获取文件');
    return { object: { json: provinces } };
  },
};
