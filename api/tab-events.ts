/*
 * Carries changes of the tab bar and of route headers from page code to whatever draws them. The
 * setters emit global events and answer with an `errMsg`, or with nothing for showing and hiding;
 * the hooks listen and keep the result in their own state. Badges, items and screen options are
 * merged into what is held, while the style and the visibility replace it.
 */
import { useState } from 'react';

import { useGlobalEvent } from '@/api/overlays/use-global-event';
import { appConfigBase } from '@/config/base';
import { setSystemNavigationBar } from '@/platform/system-bars';
import { globalEvents, type GlobalEvents } from '@/toolkit/events';
import { textOf } from '@/toolkit/text-of';

/**
 * Pages change the tab bar and the header of a route while the app runs; the navigator follows these events. Web pages
 * also send null, which counts as an empty record.
 */
export interface TabStyle {
  color?: string;
  selectedColor?: string;
  backgroundColor?: string;
}
export interface TabItem {
  index?: number;
  text?: string;
}
export type ScreenOptionsMap = Record<string, Record<string, unknown>>;

declare module '@/toolkit/events' {
  interface GlobalEvents {
    EVENT_SET_TABBAR_STYLE: [style: TabStyle];
    EVENT_SET_TABBAR_ITEM: [item: TabItem];
    EVENT_SET_SCREEN_OPTIONS_MAP: [map: ScreenOptionsMap];
  }
}

/** What the holder last learnt from an event; an event that comes while nobody holds it is lost. */
function useEventState<S, Name extends keyof GlobalEvents>(
  event: Name,
  initial: S,
  apply: (held: S, payload: GlobalEvents[Name][0]) => S,
) {
  const [held, setHeld] = useState(initial);
  // The updater form starts from the newest state, so two badges set before the next render both
  // count.
  useGlobalEvent(event, (...[payload]: GlobalEvents[Name]) => setHeld((latest) => apply(latest, payload!)));
  return held;
}

/**
 * Without an index the first tab, 0, is meant.
 */
function setTabbarBadges({ index = 0, text = '' }: TabItem) {
  globalEvents.emit('EVENT_SET_TABBAR_BADGE', { index, text: textOf(text) });
}

export function setTabBarBadge(badge?: TabItem) {
  // Spreading null or undefined gives an empty record, so the defaults apply and tab 0 gets an
  // empty text.
  setTabbarBadges({ ...badge });
  return { errMsg: 'setTabBarBadge:ok' };
}

export function removeTabBarBadge(badge?: TabItem) {
  // The empty text comes after the spread, so a text sent along cannot win.
  setTabbarBadges({ ...badge, text: '' });
  return { errMsg: 'removeTabBarBadge:ok' };
}

/**
 * Holds one text for each tab: { 0: '1' } and a badge '5' for tab 2 give { 0: '1', 2: '5' }. A
 * removed badge stays as an empty string.
 */
export const useTabbarBadges = () =>
  useEventState('EVENT_SET_TABBAR_BADGE', {}, (held: Record<number, string>, badge) => ({
    ...held,
    [badge.index]: badge.text,
  }));

export function setTabBarStyle(style?: TabStyle) {
  globalEvents.emit('EVENT_SET_TABBAR_STYLE', { ...style });
  if (style?.backgroundColor) setSystemNavigationBar(style.backgroundColor);
  return { errMsg: 'setTabBarStyle:ok' };
}

/**
 * The new style replaces the old one whole: a call with only `color` drops an earlier
 * `backgroundColor`.
 */
export const useTabbarStyle = () =>
  useEventState('EVENT_SET_TABBAR_STYLE', {}, (_held: TabStyle, style) => style);

export function setTabBarItem(item?: TabItem) {
  globalEvents.emit('EVENT_SET_TABBAR_ITEM', { ...item });
  return { errMsg: 'setTabBarItem:ok' };
}

/**
 * An item without an index is ignored. The test is against undefined because 0 is a valid tab. A
 * new item replaces the earlier one of its tab, not just its text.
 */
export const useTabBarItems = () =>
  useEventState('EVENT_SET_TABBAR_ITEM', {}, (held: Record<number, TabItem>, item) =>
    item.index === undefined ? held : { ...held, [item.index]: item },
  );

export const showTabBar = () => void globalEvents.emit('useTabbar.enable', true);
export const hideTabBar = () => void globalEvents.emit('useTabbar.enable', false);

export const useTabbar = () =>
  useEventState('useTabbar.enable', appConfigBase.tabbarEnable, (_held: boolean, visible) => visible);

export function setScreenOptionsMap(map?: ScreenOptionsMap) {
  // The answer returns before the event goes out, 100 ms later. The map is copied only then, so
  // changes made to it meanwhile are included.
  setTimeout(() => globalEvents.emit('EVENT_SET_SCREEN_OPTIONS_MAP', { ...map }), 100);
  return { errMsg: 'setScreenOptionsMap:ok' };
}

/**
 * Merged by route and no deeper: { a: { x: 1 } } followed by { a: { y: 2 } } leaves { a: { y: 2 }
 * }.
 */
export const useScreenOptionsMap = () =>
  useEventState('EVENT_SET_SCREEN_OPTIONS_MAP', {}, (held: ScreenOptionsMap, map) => ({
    ...held,
    ...map,
  }));
