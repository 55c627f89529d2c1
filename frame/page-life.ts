import { useLayoutEffect } from 'react';
import { AppState } from 'react-native';

import { getCurrentPageRoute, sendAnalyticsEvent } from '@/network/analytics';
import type { PageWork } from '@/frame/page-work';
import { isOwnDialogOpen } from '@/platform/own-dialog';
import type { Navigation } from '@/runtime/href';

/** The focus that comes with the first show falls within this time and is no second one. */
const FIRST_SHOW = 50;

/**
 * Tells the store of each moment in the screen's life. Dispatches are not awaited, so a slow show may still run when
 * the next moment comes.
 */
export function usePageLife(work: PageWork, navigation: Navigation) {
  useLayoutEffect(() => {
    const { p } = work;
    const slug = p.getCurrentGroupSlug();
    const reportShow = (onShowType: 'init' | 'focus' | 'active') =>
      sendAnalyticsEvent(slug, 'onShow', { onShowType, route: { params: p.query } });
    const show = (onShowType: 'focus' | 'active') => {
      work.show(onShowType);
      reportShow(onShowType);
    };
    const hide = (onHideType: 'background' | 'destory') => {
      void p.store.dispatch('onHide', { onHideType });
      sendAnalyticsEvent(slug, 'onHide', { onHideType });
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
    let lastAppState = AppState.currentState;
    const appState = AppState.addEventListener('change', (state) => {
      const changed = state !== lastAppState;
      lastAppState = state;
      if (!changed || isOwnDialogOpen() || getCurrentPageRoute().pageGroupSlug !== slug) return;
      if (state === 'active') show('active');
      if (state === 'background') hide('background');
    });

    return () => {
      stopFocus();
      appState.remove();
      hide('destory');
      void p.store.dispatch('onUnload', {});
    };
  }, [work, navigation]);
}
