/*
 * Checks the limits and the default of `frameShape` by the heights they give.
 */
import { samplePicture } from '@/dev-server/samples/note';

import { frameShape } from './picture-shape';

// 500x2000 gives 4, cut to 2, hence 720.
test.each([
  [['横 1000x500', '竖 600x900'], 540],
  [['长卷 3000x1000'], 180],
  [['瀑布 500x2000'], 720],
  [['没有尺寸'], 480],
  [[], 480],
])('in a window 360 wide, %j stand in a frame %i high', (pictures, height) => {
  expect(360 * frameShape(pictures.map(samplePicture))).toBe(height);
});
