import regions from '@/config/regions.json';

/** Splits "3101市辖区" into its code and its name. */
const division = (text: string) => /^(\d+)(.+)$/.exec(text)!.slice(1) as [code: string, name: string];

function* namesByCode(): Generator<[code: string, names: string]> {
  for (const [province, cities] of Object.entries<Record<string, string>>(regions)) {
    const [provinceCode, provinceName] = division(province);
    yield [provinceCode, provinceName];
    for (const [city, districts] of Object.entries(cities)) {
      const [cityCode, cityName] = division(city);
      yield [cityCode, `${provinceName} ${cityName}`];
      for (const [code, name] of districts.split(' ').map(division))
        yield [code, `${provinceName} ${cityName} ${name}`];
    }
  }
}

/** "浙江省 杭州市 西湖区" for "330106"; provinces have two digits and cities four. */
export const REGION_CODE_NAMES: ReadonlyMap<string, string> = new Map(namesByCode());
