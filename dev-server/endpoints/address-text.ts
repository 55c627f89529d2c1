/*
 * Finds phone number, person, district and street in one line of free text. The region table is
 * flattened once, at load, into districts with their city and code; recognise then looks for a
 * city and district written side by side, and takes the other parts from the words around them.
 */
import regions from '@/config/regions.json';
import type { Endpoints } from '@/dev-server/session';
import type { RecognisedAddress } from '@/records/old-shop';

const nameOf = (division: string) => division.replace(/\d+/, '');

/** Stands in place of a city above districts that belong to none. */
const NO_CITY = /^(市辖区|县|.*直辖县级行政区划)$/;

const districts = Object.entries<Record<string, string>>(regions).flatMap(([province, cities]) =>
  Object.entries(cities).flatMap(([city, names]) =>
    names.split(' ').map((district) => ({
      city: nameOf(NO_CITY.test(nameOf(city)) ? province : city),
      code: district.replace(/\D+/, ''),
      name: nameOf(district),
    })),
  ),
);

/** Finds the parts of an address in a text such as "张三 13800000000 浙江省杭州市西湖区文三路1号". */
export function recognise(text: string): RecognisedAddress {
  const [phonenum = ''] = /1\d{10}/.exec(text) ?? [];
  // The number turns into a space, so it parts its neighbours. Spaces after 省, 市, 区 or 县 go, so
  // "杭州市 西湖区" can still match as one.
  const words = text
    .replace(phonenum, ' ')
    .replace(/(?<=[省市区县])\s+/g, '')
    .split(/[\s,，;；]+/)
    .filter(Boolean);
  const place = districts.find(({ city, name }) => words.some((word) => word.includes(city + name)));
  if (!place) return { phonenum, person: '', city: '', county_code: '', detail: '' };
  const line = words.findIndex((word) => word.includes(place.name));
  const person = words.find((word, at) => at !== line && word.length < 5 && !/\d/.test(word)) ?? '';
  const street = words.slice(line).filter((word) => word !== person);
  // Cuts up to the first mention of the district: "浙江省杭州市西湖区文三路1号" leaves "文三路1号".
  const detail = street.join('').replace(new RegExp(`^.*?${place.name}`), '');
  return { phonenum, person, city: place.city, county_code: place.code, detail };
}

export const addressTextEndpoints: Endpoints = {
  'baidu_aip/call_api': ({ kwargs }) => recognise((kwargs as { text: string }).text),
};
