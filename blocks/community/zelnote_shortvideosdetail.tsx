/*
 * Sets up the short-video screen with the personalised option switched on.
 */
import { shortVideoScreen } from './short-video-screen';

export const ScreenAppkelvorazelnoteshortvideosdetail = shortVideoScreen({
  type: '539413',
  personalised: true,
});
