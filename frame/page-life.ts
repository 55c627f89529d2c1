import { useLayoutEffect } from 'react';
import { AppState } from 'react-native';

import { getHolderChanges } from '@/config/device-state';
import { sendAnalyticsEvent } from '@/network/analytics';
import type { PageWork } from '@/frame/page-work';
import { globalEvents } from '@/toolkit/events';
import { isOwnDialogOpen } from '@/platform/own-dialog';
import type { Navigation } from '@/runtime/href';

declare module '@/toolkit/events' {
  interface GlobalEvents {
    'topPage.reload': [];
  }
}

/** To be called when what the page on top shows has changed without it. */
export const reloadTopPage = () => void globalEvents.emit('topPage.reload');

/** The focus that comes with the first show falls within this time and is no second one. */
const FIRST_SHOW = 50;

/** Of the page shown last: it alone heeds the app going to the background and coming back. */
let lastShown: Navigation | undefined;

/** Runs `heed` when the member leaves the app for another one, and when they come back. Gives what ends this. */
export function onAppSwitch(heed: (state: 'active' | 'background') => void) {
  let last = AppState.currentState;
  const listener = AppState.addEventListener('change', (state) => {
    const changed = state !== last;
    last = state;
    if (changed && !isOwnDialogOpen() && (state === 'active' || state === 'background')) heed(state);
  });
  return () => listener.remove();
}

/**
 * Tells the store of each moment in the screen's life. Dispatches are not awaited, so a slow show may still run when
 * the next moment comes. When the phone has passed to somebody else meanwhile, the page begins anew in place of showing.
 */
export function usePageLife(work: PageWork, navigation: Navigation, beginAnew: () => void) {
  useLayoutEffect(() => {
    const { p } = work;
    const slug = p.getCurrentGroupSlug();
    // A block counts as a part of the page that includes it.
    const report: typeof sendAnalyticsEvent = (...event) => {
      if (!p._spctx) sendAnalyticsEvent(...event);
    };
    const reportShow = (onShowType: 'init' | 'focus' | 'active') => {
      if (!p._spctx) lastShown = navigation;
      report(slug, 'onShow', { onShowType, route: { params: p.query } });
    };
    const holderChanges = getHolderChanges();
    const show = (onShowType: 'focus' | 'active') => {
      if (getHolderChanges() !== holderChanges) return beginAnew();
      work.show(onShowType);
      reportShow(onShowType);
    };
    const hide = (onHideType: 'background' | 'destory') => {
      void p.store.dispatch('onHide', { onHideType });
      report(slug, 'onHide', { onHideType });
    };

    work.load();
    reportShow('init');
    void p.store.dispatch('onReady', {});
    setTimeout(() => {
      p._isShow = true;
    }, FIRST_SHOW);

    const stopFocus = navigation.addListener('focus', () => {
      if (p._isShow) show('focus');
    });
    const reload = () => {
      if (navigation.isFocused()) work.show('focus');
    };
    globalEvents.on('topPage.reload', reload);
    // A page for members only then leads to the login page.
    globalEvents.on('login.ended', reload);
    const stopAppSwitches = onAppSwitch((state) => {
      if (lastShown !== navigation) return;
      if (state === 'active') show('active');
      else hide('background');
    });

    return () => {
      stopFocus();
      globalEvents.removeListener('topPage.reload', reload);
      globalEvents.removeListener('login.ended', reload);
      stopAppSwitches();
      hide('destory');
      void p.store.dispatch('onUnload', {});
    };
  }, [work, navigation, beginAnew]);
}
