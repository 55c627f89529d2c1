import { createHash } from 'node:crypto';
import { parse } from 'node:path/posix';
import { APP_ICON_KEY } from '@/config/build';
import { paymentIcons } from '@/dev-server/payment-icons';
import { drawScenery } from '@/dev-server/scenery';

const WIDTH = 640;
const HEIGHT = 480;

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** The name in a stored file's key, short enough to read on a small picture. */
function captionOf(key: string): string {
  const { name } = parse(key);
  return name.length > 20 ? `${name.slice(0, 19)}…` : name;
}

/** An open book under a star. */
const APP_ICON = `<svg xmlns="http://www.w3.org/2000/svg" width="360" height="360" viewBox="0 0 360 360">
<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="#dc4a3a"/><stop offset="1" stop-color="#9c1210"/></linearGradient></defs>
<rect width="360" height="360" fill="url(#g)"/>
<path d="M174 156c-26-22-62-30-100-26v128c38-4 74 4 100 26z" fill="#fff"/>
<path d="M186 156c26-22 62-30 100-26v128c-38-4-74 4-100 26z" fill="#ffe3dc"/>
<path d="M180 60q5 29 34 34-29 5-34 34-5-29-34-34 29-5 34-34z" fill="#ffd58a"/>
</svg>`;

/** Stands for a picture that is still missing. */
const BLANK = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}"><rect width="100%" height="100%" fill="#f2f2f2"/></svg>`;

/** A calm field in a colour of its own. */
function drawField(key: string): string {
  const hue = createHash('md5').update(key).digest().readUInt16BE() % 360;
  return `<defs><linearGradient id="g" x2="1" y2="1">
<stop stop-color="hsl(${hue} 42% 74%)"/><stop offset="1" stop-color="hsl(${hue + 35} 40% 56%)"/>
</linearGradient></defs>
<rect width="100%" height="100%" fill="url(#g)"/>
<circle cx="88%" cy="12%" r="130" fill="#fff" opacity=".12"/><circle cx="8%" cy="96%" r="170" fill="#fff" opacity=".1"/>`;
}

/**
 * A picture that bears the name of its key: scenery on what the home page shows and members publish. Icons have
 * drawings. A size in the key, such as "600x900/", gives the picture another shape.
 */
export function drawPicture(key: string): string {
  if (key === 'blank.png') return BLANK;
  const icon = key === APP_ICON_KEY ? APP_ICON : paymentIcons.get(key);
  if (icon) return icon;
  const isScenic = /^sample\/(banners|notes|reading)\//.test(key);
  const [shape, width = WIDTH, height = HEIGHT] = /\/(\d+)x(\d+)\//.exec(key) ?? [];
  const caption = captionOf(key);
  const ems = Array.from(caption).reduce((sum, letter) => sum + (letter > '\u2e80' ? 1 : 0.6), 0);
  const fontSize = Math.min(isScenic ? 68 : 150, 400 / ems);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${WIDTH} ${HEIGHT}" preserveAspectRatio="xMidYMid slice">
${isScenic ? drawScenery(key) : drawField(key)}
<text x="50%" y="${isScenic && !shape ? 65 : 50}%" dy=".35em" text-anchor="middle" fill="#fff" font-family="sans-serif" font-size="${fontSize}">${caption.replace(/[&<>]/g, (sign) => escapes[sign]!)}</text>
</svg>`;
}

/** One transparent dot. */
export const DOT_GIF = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');
