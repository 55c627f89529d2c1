/*
 * Draws a landscape as SVG elements from the MD5 bytes of a key, so equal keys give equal
 * pictures. The bytes choose the colours, place the sun and shift the waves of the ridges. The
 * result has no svg element around it: the caller supplies one, with coordinates of 640 by 480.
 */
import { createHash } from 'node:crypto';

const WIDTH = 640;
const HEIGHT = 480;
const RIDGES = 5;

type Colour = [red: number, green: number, blue: number];

interface Hour {
  /** From the top down. */
  sky: [string, string];
  sun: string;
  /** The colours of the farthest and of the nearest ridge. */
  far: Colour;
  near: Colour;
}

const hours: Hour[] = [
  { sky: ['#1c2b4a', '#7388ad'], sun: '#f9ecc6', far: [92, 116, 160], near: [18, 28, 52] },
  { sky: ['#bfe0dc', '#f4faf5'], sun: '#f3a65a', far: [160, 206, 194], near: [24, 82, 82] },
  { sky: ['#f7cfae', '#fdf0e2'], sun: '#dd4b34', far: [238, 186, 160], near: [142, 40, 38] },
  { sky: ['#a9d2ee', '#f1f8fc'], sun: '#ffffff', far: [156, 194, 224], near: [36, 82, 128] },
  { sky: ['#e3cdea', '#fcf4f4'], sun: '#ef7f70', far: [212, 176, 212], near: [84, 46, 96] },
  { sky: ['#f8dc9c', '#fff8e4'], sun: '#df5a30', far: [236, 200, 130], near: [126, 72, 26] },
];

/** Mountains at some hour of the day, both decided by the key. */
export function drawScenery(key: string): string {
  const dice = createHash('md5').update(key).digest();
  // A byte of 200 gives 200 % 6 = 2, the third entry.
  const { sky, sun, far, near } = hours[dice[0]! % hours.length]!;

  const ridge = (_: unknown, index: number) => {
    const nearness = index / (RIDGES - 1);
    // Dividing by 40 turns a byte into a shift of 0 to 6.4, about one full wave.
    const wave = (x: number, length: number, turn: number) =>
      Math.sin(x / length + dice[(index * 3 + turn) % dice.length]! / 40);
    const line = Array.from({ length: 41 }, (_point, step) => {
      const x = (step * WIDTH) / 40;
      // The weights add up to 1, so the farthest line stays between 141 and 289 and the nearest
      // between 367 and 463, above the lower edge.
      const rise = 0.6 * wave(x, 120, 1) + 0.28 * wave(x, 47, 2) + 0.12 * wave(x, 19, 3);
      return `L${x} ${Math.round(215 + 200 * nearness - (74 - 26 * nearness) * rise)}`;
    });
    const colour = far.map((part, i) => Math.round(part + (near[i]! - part) * nearness));
    return `<path d="M0 ${HEIGHT}${line.join('')}V${HEIGHT}z" fill="rgb(${colour.join()})"/>`;
  };
  // Later elements cover earlier ones, hence sky, sun, then ridges from far to near.
  return `<defs><linearGradient id="sky" x2="0" y2="1">
<stop stop-color="${sky[0]}"/><stop offset=".6" stop-color="${sky[1]}"/>
</linearGradient></defs>
<rect width="100%" height="100%" fill="url(#sky)"/>
<circle cx="${120 + dice[1]! * 1.6}" cy="${110 + dice[2]! / 5}" r="${34 + dice[3]! / 12}" fill="${sun}"/>
${Array.from({ length: RIDGES }, ridge).join('\n')}`;
}
