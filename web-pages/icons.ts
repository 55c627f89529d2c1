/** Drawings of the app's icon set for markup. */
const icon = (...paths: string[]) =>
  `<svg viewBox="0 0 24 24">${paths.map((path) => `<path d="${path}"/>`).join('')}</svg>`;

/**
 * Each value is a string to be put into a block's markup; `eye`, for one, becomes an svg with two
 * paths. Size, stroke and fill are left to the styles around it: without them, SVG fills paths in
 * black and draws no stroke.
 */
export const icons = {
  chevron: icon('m9 18 6-6-6-6'),
  eye: icon(
    'M2.1 12.3a1 1 0 0 1 0-.7 10.8 10.8 0 0 1 19.9 0 1 1 0 0 1 0 .7 10.8 10.8 0 0 1-19.9 0',
    'M12 9a3 3 0 1 0 0 6 3 3 0 1 0 0-6',
  ),
  file: icon(
    'M15 2H6a2 2 0 0 0-2 2v16a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2V7Z',
    'M14 2v4a2 2 0 0 0 2 2h4',
    'M8 13h8M8 17h8M8 9h2',
  ),
  heart: icon(
    'M2 9.5a5.5 5.5 0 0 1 9.6-3.7.6.6 0 0 0 .8 0A5.5 5.5 0 0 1 22 9.5c0 2.3-1.5 4-3 5.5l-5.5 5.3a2 2 0 0 1-3 0L5 15c-1.5-1.5-3-3.2-3-5.5',
  ),
  star: icon('M12 2.6l2.9 5.9 6.5.95-4.7 4.6 1.1 6.450L12 17.5l-5.8 3 1.1-6.450-4.7-4.6 6.5-.95z'),
  trash: icon(
    'M3 6h18M19 6v14a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V6m3 0V4a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v2M10 11v6M14 11v6',
  ),
};
