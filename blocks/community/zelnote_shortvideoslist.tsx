/*
 * Sets up the short-video screen without the personalised option.
 */
import { shortVideoScreen } from './short-video-screen';

export const ScreenAppkelvorazelnoteshortvideoslist = shortVideoScreen({ type: '539412' });
