/*
 * Opens the page that the address names: each component's code is run, its blocks are drawn and
 * tied to a store, and the loading moments are sent to the stores. Changes of state redraw the
 * blocks, and events on the blocks run store actions. The body's `state` says how far loading has
 * come, and decides what a return of focus does.
 */
import { latest } from '@/frame/guards';
import { Store, baseStoreFactory, mergeStore } from '@/runtime/store';
import type { PageCode } from '@/web-pages/page-code';
import { openBridge } from '@/web-pages/runtime/bridge';
import { draw, elementOf, type PageModel } from '@/web-pages/runtime/draw';
import { pageData, type PageTemplate } from '@/web-pages/runtime/page-data';
import { createPageProxy, type Place } from '@/web-pages/runtime/page-proxy';

/** Runs the code of a page, which the app's own page data holds. */
function codeOf({ pendle }: PageTemplate) {
  const script = document.createElement('script');
  script.text = pendle.__build_js.vuqapp_mobile;
  // A script with inline text runs during the append, so `pageCode` can be read right after. The
  // next component overwrites it.
  document.head.append(script);
  return (window as unknown as { pageCode: PageCode }).pageCode;
}

/** Tells whether the server has declined. The code of a page has classes of its own. */
const isRefusal = (error: unknown): error is Error => error instanceof Error && error.name === 'Refusal';

/** Draws a component and gives its store. */
function start(template: PageTemplate, section: Element, place: Place) {
  const { workflowStoreOptionsFactory, computed = {} } = codeOf(template);
  const vuq = createPageProxy(template, place);
  const options = workflowStoreOptionsFactory(vuq);
  // For actions that members start; failures while the page loads go to the notice instead.
  const tellFailure = (error: unknown) => {
    if (isRefusal(error)) void vuq.alert('提示', error.message || '操作错误！');
    else void vuq.showToast({ title: '网络异常，请稍后重试' });
  };
  // `update` is declared further down, so nothing may change the state before the blocks are
  // drawn.
  const store: Store = new Store(mergeStore(baseStoreFactory({ _setState: () => update() }), options));
  const page: PageModel = {
    state: store.state,
    computed,
    commit: (path, value) => store.commit('setState', { [`state.${path}`]: value }),
    run: (action, payload) => void store.dispatch(action, payload, tellFailure),
  };
  const blocks = Object.values(template.blocks).map((block) => draw(block, page));
  const update = () => blocks.forEach((block) => block.update());

  section.append(...blocks.map(({ element }) => element));
  update();
  return store;
}

function openPage() {
  // "#/orders?id=7" gives the slug "orders" and the query { id: '7' }.
  const [slug = '', search] = window.location.hash.replace('#/', '').split('?');
  const slide = pageData.PAGE_BUNDLE.slides[slug];
  if (!slide) return;
  document.body.insertAdjacentHTML('afterbegin', `<style>${slide.css}</style>${slide.template}`);
  const place = { slug, query: Object.fromEntries(new URLSearchParams(search)) };

  const stores = Object.entries(slide.components).map(([name, component]) => {
    const section = elementOf(component.template);
    document.querySelector(name)!.replaceWith(section);
    return start(component.slide, section, place);
  });
  const { dataset } = document.body;
  const newest = latest();
  const notice = document.querySelector('.failed')!;

  /** Begins the life of the page, or tries once more. The page is seen when all of it has come. */
  async function load() {
    const isNewest = newest();
    dataset.state = 'loading';
    let trouble: unknown;
    // Keeps the first failure; later ones don't replace it.
    const onFailure = (error: unknown) => (trouble ??= error);
    const moments = stores.flatMap((store) => [
      store.dispatch('onLoad', {}, onFailure),
      store.dispatch('onShow', { onShowType: 'init' }, onFailure),
    ]);
    await Promise.all(moments);
    // A newer load has begun meanwhile, and the outcome is left to that one.
    if (!isNewest()) return;
    const reason = isRefusal(trouble) && trouble.message;
    notice.textContent = reason ? `${reason}\n点击重试` : '加载失败，点击重试';
    dataset.state = trouble ? 'failed' : 'ready';
  }

  const tell = (moment: string, payload = {}) =>
    stores.forEach((store) => void store.dispatch(moment, payload));
  window.addEventListener('scroll', () => {
    // With 3000 in height, a window of 800 and 1850 scrolled, 350 remain, less than 400: the
    // stores are told. This repeats with each scroll event down there.
    const below = document.documentElement.scrollHeight - window.innerHeight - window.scrollY;
    if (below < window.innerHeight / 2) tell('onReachBottom');
  });

  openBridge(({ action, response }) => {
    if (action !== 'push:focus') return;
    // Replaced before the stores are told, so that their actions already find the new values.
    pageData.ZOVUR_RUNTIME_DATA.globalLocals = (response as { globalLocals: object }).globalLocals;
    // A page that failed or still loads starts over, with `onLoad` too.
    if (dataset.state === 'ready') tell('onShow', { onShowType: 'focus' });
    else void load();
  });
  notice.addEventListener('click', () => void load());
  void load();
}

openPage();
