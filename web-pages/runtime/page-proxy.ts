import type { RuntimeApi } from '@/api/runtime-api';
import type { PageName } from '@/config/pages';
import type { Operations } from '@/records/operations';
import { ask, tell } from '@/web-pages/runtime/bridge';
import { pageData, type PageTemplate } from '@/web-pages/runtime/page-data';
import { fetchPath, runOperation } from '@/web-pages/runtime/server';

type Api = typeof RuntimeApi;

/** The app's operations as its web pages reach them: by one argument, and always later. */
type RemoteApi = {
  [Name in keyof Api]: Api[Name] extends (...args: infer A) => infer R
    ? (option?: A[0]) => Promise<Awaited<R>>
    : never;
};

/** What the code of a web page reaches everything outside itself through. */
export type WebPageProxy = ReturnType<typeof ownMembers> & Omit<RemoteApi, 'alert'>;

/** Runs one of the app's native operations; a failure comes as an error record. */
const call = (name: string, option?: unknown) => ask('bridge:call', { name, option });

const callRuntime = (apiName: string, option?: unknown) => call('callVuqRuntime', { apiName, option });

/** Which page it is, and what it was opened with. */
export interface Place {
  slug: string;
  query: Partial<Record<string, string>>;
}

const ownMembers = (template: PageTemplate, { slug, query }: Place) => ({
  query,
  getCurrentGroupSlug: () => slug,
  fetch: fetchPath,
  navigateBack: () => tell('bridge:navigateBack'),
  /** Opens a page by its name and query. */
  goToHref(href: string) {
    const [path = '', search] = href.split('?');
    openPage(path, Object.fromEntries(new URLSearchParams(search)));
  },
  alert: (title: string, content = '') =>
    callRuntime('showModal', { title, content, showCancel: false, confirmText: '确定' }),
  app: {
    ZovurBridge: { call },
    run: <Name extends keyof Operations>(action: Name, ...kwargs: Parameters<Operations[Name]>) =>
      runOperation(template, action, kwargs[0]) as Promise<ReturnType<Operations[Name]>>,
    goToPappUrl: (page: PageName, params: object = {}) =>
      openPage(`app_${template.meta.papp_slug}-${page}`, params),
    /** True for a signed-in member; otherwise the login page opens. */
    wxLogin() {
      const isSignedIn = Boolean(pageData.NIMBRA_STATE.siteuser?.id);
      if (!isSignedIn) openPage('feature-login', {});
      return isSignedIn;
    },
  },
});

const openPage = (path: string, query: object) =>
  tell('bridge:navigate', { path, query, globalLocals: pageData.ZOVUR_RUNTIME_DATA.globalLocals });

export const createPageProxy = (template: PageTemplate, place: Place) =>
  new Proxy(ownMembers(template, place), {
    get: (own, name: string) => Reflect.get(own, name) ?? ((option: unknown) => callRuntime(name, option)),
  }) as WebPageProxy;
