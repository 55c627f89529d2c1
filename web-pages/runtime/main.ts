import { Store, baseStoreFactory, mergeStore } from '@/runtime/store';
import type { PageCode } from '@/web-pages/page-code';
import { openBridge } from '@/web-pages/runtime/bridge';
import { draw, elementOf, type PageModel } from '@/web-pages/runtime/draw';
import { pageData, type PageTemplate } from '@/web-pages/runtime/page-data';
import { call, createPageProxy } from '@/web-pages/runtime/page-proxy';

/** Runs the code of a page, which the app's own page data holds. */
function codeOf({ pendle }: PageTemplate) {
  const script = document.createElement('script');
  script.text = pendle.__build_js.vuqapp_mobile;
  document.head.append(script);
  return (window as unknown as { pageCode: PageCode }).pageCode;
}

/** Draws a component and starts its store; gives what tells it that it is shown. */
function start(template: PageTemplate, section: Element, query: Record<string, string>) {
  const { workflowStoreOptionsFactory, computed = {} } = codeOf(template);
  const options = workflowStoreOptionsFactory(createPageProxy(template, query));
  const store: Store = new Store(mergeStore(baseStoreFactory({ _setState: () => update() }), options));
  const page: PageModel = {
    state: store.state,
    computed,
    commit: (path, value) => store.commit('setState', { [`state.${path}`]: value }),
    run: (action, payload) => void store.dispatch(action, payload),
  };
  const blocks = Object.values(template.blocks).map((block) => draw(block, page));
  const update = () => blocks.forEach((block) => block.update());

  section.append(...blocks.map(({ element }) => element));
  update();
  void store.dispatch('onLoad', {});
  return (onShowType: string) => void store.dispatch('onShow', { onShowType });
}

function openPage() {
  const [slug = '', search] = window.location.hash.replace('#/', '').split('?');
  const slide = pageData.PAGE_BUNDLE.slides[slug];
  if (!slide) return;
  document.body.innerHTML = `<style>${slide.css}</style>${slide.template}`;
  const query = Object.fromEntries(new URLSearchParams(search));

  const shows = Object.entries(slide.components).map(([name, component]) => {
    const section = elementOf(component.template);
    document.querySelector(name)!.replaceWith(section);
    return start(component.slide, section, query);
  });
  const show = (type: string) => shows.forEach((tell) => tell(type));

  openBridge(({ action, response }) => {
    if (action !== 'push:focus') return;
    pageData.ZOVUR_RUNTIME_DATA.globalLocals = (response as { globalLocals: object }).globalLocals;
    show('focus');
  });
  show('init');
}

/** A link in a text must not take the page's place: what follows it is not one of the app's pages. */
document.addEventListener('click', (event) => {
  const link = (event.target as Element).closest('a');
  if (!link) return;
  event.preventDefault();
  void call('openBrowserAsync', { url: link.href });
});

openPage();
