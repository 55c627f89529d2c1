import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useReducer, useRef, useState } from 'react';

import { useGlobalEvent } from '@/api/overlays/use-global-event';
import { RuntimeApi } from '@/api/runtime-api';
import { getBaseUrl } from '@/config/base';
import { USE_HOME_PERMISSIONS } from '@/config/build';
import { getNimbraState } from '@/config/device-state';
import type { ScreenProps } from '@/frame/define-screen';
import { onAppSwitch } from '@/frame/page-life';
import { getAppHeadersSync } from '@/network/request';
import { buildParamsString } from '@/network/urls';
import { askAndroid } from '@/platform/permissions';
import { WebPage, type WebPageHandle } from '@/platform/web-page';
import type { Navigation } from '@/runtime/href';
import { buildPage, inScript } from '@/runtime/page-build';
import { handlePageMessage, type AppMessage } from '@/runtime/page-messages';
import { getAllGlobalLocals } from '@/runtime/web-locals';
import { EVENT_TO_WEBVIEW } from '@/toolkit/events';
import { setNavbarTitle } from '@/toolkit/navbar-titles';
import { VisibleArea } from '@/toolkit/views/visible-area';

/** Tells a page where it is, and what it may know of the app. */
function runtimeScript(slug: string, params: object | undefined, appHeaders: Record<string, string>) {
  const query = buildParamsString(params);
  const runtimeData = { appHeaders, nimbraState: getNimbraState(), globalLocals: getAllGlobalLocals() };
  // Set by `location.hash`, the route would be a step in the browser's history, and the next step back only undo it.
  return `
    location.replace(location.href.split('#')[0] + ${inScript(`#/${slug}${query && `?${query}`}`)});
    window.ZOVUR_RUNTIME_DATA = ${inScript(runtimeData)};
    window.D = Object.assign(NIMBRA_STATE, ZOVUR_RUNTIME_DATA.nimbraState);
    D.screen = 'mobile';`;
}

/** The text of a page. Only new parameters, another login and `forceUpdate` change it: a member may be writing in it. */
function usePageText(template: string, slug: string, params?: object) {
  const [appHeaders, setAppHeaders] = useState(getAppHeadersSync);
  const [updates, forceUpdate] = useReducer((count: number) => count + 1, 0);
  const html = useMemo(
    () => template.replace('@bridge_runtime_js@', () => runtimeScript(slug, params, appHeaders)),
    // oxlint-disable-next-line react/exhaustive-deps -- an update reads anew what the app holds
    [template, slug, params, appHeaders, updates],
  );
  /** Tells whether somebody has signed in or out since the page was made; then it is made anew. */
  function followLogin() {
    const current = getAppHeadersSync();
    const isOther = current['X-App-Token'] !== appHeaders['X-App-Token'];
    if (isOther) setAppHeaders(current);
    return isOther;
  }
  return { html, forceUpdate, followLogin };
}

/** The way from the app into a page. */
function usePushes() {
  const view = useRef<WebPageHandle>(null);
  function pushMessage(message: AppMessage) {
    console.log('pushMessage', message.action, message.uuid);
    if (!view.current) return console.warn('pushMessage:error no webview');
    const text = inScript(JSON.stringify(message));
    view.current.inject(`try { ZovurBridge.pushMessage(${text}); } catch (error) {} true;`);
  }

  const isListening = useRef(false);
  useGlobalEvent(EVENT_TO_WEBVIEW, (response) => {
    if (isListening.current) pushMessage({ action: 'push:webview', response });
  });
  const startListening = () => {
    isListening.current = true;
  };
  return { view, pushMessage, startListening };
}

/**
 * Runs `show` whenever a native page would read itself anew: what the page shows may have changed without it. After a
 * look into another app `update` does: nobody signs in there, and a member may be writing in the page.
 */
function useShows(navigation: Navigation, show: () => void, update: () => void) {
  useGlobalEvent('topPage.reload', () => {
    if (navigation.isFocused()) show();
  });
  useGlobalEvent('login.ended', () => {
    if (!navigation.isFocused()) return;
    // The page begins anew as that of a visitor, and what the member has tapped comes to nothing.
    RuntimeApi.showToast({ title: '登录已失效，请重新登录' });
    show();
  });
  const onFocus = useEffectEvent(show);
  const onReturn = useEffectEvent(() => {
    if (navigation.isFocused()) update();
  });
  useEffect(() => navigation.addListener('focus', () => onFocus()), [navigation]);
  useEffect(() => onAppSwitch((state) => state === 'active' && onReturn()), []);
}

const HOME_PERMISSIONS = ['CAMERA', 'RECORD_AUDIO', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'];

function PageScreenFactory(groupSlug: string) {
  const { html: template } = buildPage(groupSlug);

  return function WebPageScreen({ route: { params }, navigation }: ScreenProps) {
    const { view, pushMessage, startListening } = usePushes();
    const { html, forceUpdate, followLogin } = usePageText(template, groupSlug, params);

    useEffect(() => {
      // Some phones give the page the keyboard only a moment after it has come.
      view.current?.focus();
      const late = setTimeout(() => view.current?.focus(), 100);
      if (USE_HOME_PERMISSIONS) void askAndroid(HOME_PERMISSIONS.map((name) => `android.permission.${name}`));
      return () => clearTimeout(late);
    }, [view]);

    const update = () =>
      pushMessage({ action: 'push:focus', response: { groupSlug, globalLocals: getAllGlobalLocals() } });
    useShows(navigation, () => followLogin() || update(), update);
    useEffect(
      () => navigation.addListener('blur', () => setNavbarTitle({ key: groupSlug, value: null })),
      [navigation],
    );
    // A page that was left, or made anew, while it loaded could no longer hide its loading box, which would keep all
    // touches.
    useLayoutEffect(() => () => void RuntimeApi.hideLoading(), [html]);

    const host = { groupSlug, navigation, pushMessage, forceUpdate, startListening };
    return (
      <VisibleArea>
        <WebPage
          ref={view}
          source={{ html, baseUrl: getBaseUrl() }}
          agent="zovur/1.0.0"
          onMessage={(text) => void handlePageMessage(text, host)}
        />
      </VisibleArea>
    );
  };
}

const screens = new Map<string, ReturnType<typeof PageScreenFactory>>();

/**
 * The screen of a page that has none of its own: the page is drawn in a web view, from the app's page data. A slug
 * always gets the same one, or its page would begin anew with each draw of the navigator.
 */
export function webPageScreen(slug: string) {
  const screen = screens.get(slug) ?? PageScreenFactory(slug);
  screens.set(slug, screen);
  return screen;
}
