/*
 * Exports the relations screen with own set, for one's own profile.
 */
import { relationsScreen } from './relations';

export const ScreenAppkelvorazelnoteuserfriends = relationsScreen({ own: true });
