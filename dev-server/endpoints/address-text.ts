import regions from '@/dev-server/samples/regions.json';
import type { Endpoints } from '@/dev-server/session';
import type { RecognisedAddress } from '@/records/old-shop';

const districts = Object.values<Record<string, string>>(regions).flatMap((cities) =>
  Object.entries(cities).flatMap(([city, names]) =>
    names.split(' ').map((district) => ({
      city: city.replace(/\d+/, ''),
      code: district.replace(/\D+/, ''),
      name: district.replace(/\d+/, ''),
    })),
  ),
);

/** Finds the parts of an address in a text such as "张三 13800000000 浙江省杭州市西湖区文三路1号". */
function recognise(text: string): RecognisedAddress {
  const [phonenum = ''] = /1\d{10}/.exec(text) ?? [];
  const words = text.replace(phonenum, ' ').split(/[\s,，;；]+/).filter(Boolean);
  const place = districts.find(({ city, name }) => text.includes(city + name));
  const line = place && words.find((word) => word.includes(place.name));
  return {
    phonenum,
    person: place ? (words.find((word) => word !== line && word.length < 5) ?? '') : '',
    city: place?.city ?? '',
    county_code: place?.code ?? '',
    detail: line ? line.slice(line.indexOf(place!.name) + place!.name.length) : '',
  };
}

export const addressTextEndpoints: Endpoints = {
  'baidu_aip/call_api': ({ kwargs }) => recognise((kwargs as { text: string }).text),
};
