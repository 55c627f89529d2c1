/*
 * Exports the screen that relationsScreen builds without any options.
 */
import { relationsScreen } from './relations';

export const ScreenAppkelvorazelnoteuserfollows = relationsScreen();
