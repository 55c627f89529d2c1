import regions from '@/config/regions.json';
import { Refusal } from '@/dev-server/protocol';
import type { Endpoints, Session } from '@/dev-server/session';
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

/** The stored video in the address of a command to the storage service, such as "…/files/uploads/1.mp4?avinfo". */
function videoIn(url: unknown, command: string, { uploads }: Session) {
  const [address = '', asked = ''] = String(url).split('?');
  const file = asked === command ? uploads.file(address.replace(/^.*\/files\//, '')) : undefined;
  if (!file) throw new Refusal('无法获取文件');
  return file;
}

export const toolsEndpoints: Endpoints = {
  /** Fetches a file of another server for the app, or what that one tells of it. */
  'ptools/async_request': ({ url }, session) => {
    if (String(url).endsWith('/regions.json')) return { object: { json: provinces } };
    const { size } = videoIn(url, 'avinfo', session);
    return { object: { json: { format: { size: String(size) } } } };
  },

  /** Stores the first picture of a video. Nothing here can read videos: it is always the same landscape. */
  'ptools/upload_url_to_qiniu': ({ url }, session) => {
    const { name } = videoIn(url, 'vframe/jpg/offset/0', session);
    const key = `sample/notes/270x480/${name.replace(/\.\w+$/, '')}.png`;
    return { info: { key, name, type: 'image', imageInfo: { width: 270, height: 480 } } };
  },
};
