import { createHash } from 'node:crypto';
import { parse } from 'node:path/posix';

const WIDTH = 640;
const HEIGHT = 480;

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** The name in a stored file's key, short enough to read on a small picture. */
function captionOf(key: string): string {
  const { name } = parse(key);
  return name.length > 20 ? `${name.slice(0, 19)}…` : name;
}

/** A calm picture that bears the name of its key, in colours of its own. */
export function drawPicture(key: string): string {
  const caption = captionOf(key);
  const ems = Array.from(caption).reduce((sum, letter) => sum + (letter > '\u2e80' ? 1 : 0.6), 0);
  const hue = createHash('md5').update(key).digest().readUInt16BE() % 360;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}">
<defs><linearGradient id="g" x2="1" y2="1">
<stop stop-color="hsl(${hue} 42% 74%)"/><stop offset="1" stop-color="hsl(${hue + 35} 40% 56%)"/>
</linearGradient></defs>
<rect width="100%" height="100%" fill="url(#g)"/>
<circle cx="88%" cy="12%" r="130" fill="#fff" opacity=".12"/><circle cx="8%" cy="96%" r="170" fill="#fff" opacity=".1"/>
<text x="50%" y="50%" dy=".35em" text-anchor="middle" fill="#fff" font-family="sans-serif" font-size="${Math.min(150, 400 / ems)}">${caption.replace(/[&<>]/g, (sign) => escapes[sign]!)}</text>
</svg>`;
}

/** One transparent dot. */
export const DOT_GIF = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');
