import { filters } from '@/api/filters';
import { RuntimeApi, mixin } from '@/api/runtime-api';
import { appConfigBase, tabbarPaths } from '@/config/base';
import { AGENT_BRAND, APP_ICON_KEY } from '@/config/build';
import { GLOBAL_LOCALS } from '@/config/device-state';
import { Api } from '@/network/request';
import type { Reply } from '@/records/reply';
import { ZovurVuqAppProxy, type PageModel } from '@/runtime/app-proxy';
import {
  goToHrefFactory,
  navigateBackFactory,
  scanCodeFactory,
  showActionSheet,
  type HrefOptions,
  type Navigation,
} from '@/runtime/href';
import { Store, baseStoreFactory, mergeStore, type StateRecord, type StoreOptions } from '@/runtime/store';
import { globalEvents } from '@/toolkit/events';

/** Accepts any mini-program call, answers success and does nothing else. */
class VuqWx {
  constructor() {
    return new Proxy(this, {
      get(target, name) {
        if (name in target) return Reflect.get(target, name);
        // An object with a `then` would be waited for.
        if (typeof name === 'symbol' || name === 'then') return undefined;
        return (...args: unknown[]) => target._call(name, args);
      },
    });
  }

  _call(name: string, args: unknown[]) {
    console.log(`vuq.wx.${name} called`);
    const [options] = args as [{ success?: (result: { errMsg: string }) => void } | undefined];
    if (typeof options?.success === 'function') options.success({ errMsg: `${name}:ok` });
  }
}

function proxyConfig() {
  const { page, company } = appConfigBase.nimbraState;
  return {
    page: { id: page.id, name: page.name, image: page.image ?? APP_ICON_KEY },
    company: {
      id: company.id,
      nickname: company.nickname,
      domain: company.domain,
      name: company.name,
      agent_name: (company.agent_id && company.agent?.name) || AGENT_BRAND,
    },
  };
}

/** What a page reaches everything outside itself through. */
class VuqProxyBase extends mixin(RuntimeApi) {
  readonly platform: string = 'zovur';
  readonly filters = filters;
  readonly fetch = async <T = Reply>(...request: Parameters<typeof Api.fetch>) => {
    const reply = await Api.fetch<T>(...request);
    this.app.note(reply.data);
    return reply;
  };
  readonly globalEvent = globalEvents;
  readonly config = proxyConfig();
  readonly app: ZovurVuqAppProxy;
  readonly wx = new VuqWx() as unknown as Record<string, (...args: unknown[]) => void>;
  readonly showActionSheet = showActionSheet;
  readonly _pageLocals: Record<string, unknown> = {};
  _reactNavigation!: Navigation;

  constructor(readonly slide: PageModel) {
    super();
    this.app = new ZovurVuqAppProxy(this, slide);
  }

  _setReactNavigation(navigation: Navigation) {
    this._reactNavigation = navigation;
  }

  goToHref(href: string, options?: HrefOptions) {
    goToHrefFactory(this._reactNavigation)(href, options);
  }

  goToHome(options?: HrefOptions) {
    this.goToHref(tabbarPaths[0]!, options);
  }

  navigateBack() {
    navigateBackFactory(this._reactNavigation)();
  }

  /** Whether this page lies on top; a page that was left must not go back a second time. */
  isFocused() {
    return this._reactNavigation.isFocused();
  }

  /** Tells when another page comes on top of this one, or this one is left. Gives what ends the watch. */
  onLeave(listener: () => void) {
    return this._reactNavigation.addListener('blur', listener);
  }

  scanCode() {
    return scanCodeFactory(this._reactNavigation)();
  }

  getPageLocals(key: string) {
    return this._pageLocals[key];
  }

  setPageLocals(key: string, value: unknown) {
    this._pageLocals[key] = value;
  }

  getGlobalLocals(key: string) {
    return GLOBAL_LOCALS[key];
  }

  setGlobalLocals(key: string, value: unknown) {
    GLOBAL_LOCALS[key] = value;
  }
}

/** The page proxy of one screen instance; it owns the screen's store. */
export class ZovurVuqProxy extends VuqProxyBase {
  query: Partial<Record<string, string>> = {};
  t: (text: unknown) => string = String;
  store!: Store;
  _pageGroupSlug = '';
  _isShow = false;
  _spctx?: Record<string, unknown>;
  _tolvaneEmitDirectEvent?: (data: unknown) => void;
  _tolvaneEmitDirectEventAll?: (event: { type: string; data: unknown }) => void;
  #reactSetState: (state: StateRecord) => void = () => {};

  _setVars(
    spctx: ZovurVuqProxy['_spctx'],
    emitDirectEvent: ZovurVuqProxy['_tolvaneEmitDirectEvent'],
    emitDirectEventAll: ZovurVuqProxy['_tolvaneEmitDirectEventAll'],
    pageGroupSlug: string,
  ) {
    this._spctx = spctx;
    this._tolvaneEmitDirectEvent = emitDirectEvent;
    this._tolvaneEmitDirectEventAll = emitDirectEventAll;
    this._pageGroupSlug = pageGroupSlug;
  }

  _setReactSetState(setState: (state: StateRecord) => void) {
    this.#reactSetState = setState;
  }

  /** A shallow copy makes the screen render; the records inside stay the store's own. */
  _setState(state: StateRecord) {
    this.#reactSetState({ ...state });
  }

  _buildTolvaneComponent(workflowStoreOptions: StoreOptions) {
    this.store = new Store(mergeStore(baseStoreFactory(this), workflowStoreOptions));
    return this.store;
  }

  isTabBar() {
    return tabbarPaths.includes(this._pageGroupSlug);
  }

  getCurrentGroupSlug() {
    return this._pageGroupSlug;
  }

  getTabBarGroupSlugs() {
    return tabbarPaths;
  }
}
