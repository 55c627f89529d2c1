import { getDataByPath } from '@/toolkit/paths';
import type { Block } from '@/web-pages/blocks';
import { pictureUrl } from '@/web-pages/runtime/server';

/** What blocks show and run. */
export interface PageModel {
  state: object;
  computed: Record<string, (parameters: object, state: never) => unknown>;
  commit(path: string, value: unknown): void;
  run(action: string, payload: object): void;
}

/** Shows the state anew; `item` is the element that the loop around a block is at. */
type Update = (item?: unknown) => void;

interface Drawn {
  element: HTMLElement;
  update: Update;
}

/** Without an address, browsers draw the sign of a broken picture. */
const NO_PICTURE = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>';

/** No line ends between the sign of a sum and its number. */
const whole = (text: string) => text.replace(/¥ /g, '¥\u00a0');

/** What blocks can show beside the properties of their elements. */
const properties: Record<string, (element: HTMLElement, text: string) => void> = {
  /** The list of a loop. */
  items: () => {},
  text: (element, text) => {
    element.textContent = whole(text);
  },
  /** A stored file key. */
  picture: (element, text) => element.setAttribute('src', text ? pictureUrl(text) : NO_PICTURE),
  /** In fen. */
  price: (element, text) => {
    element.textContent = whole(`¥ ${(Number(text) / 100).toFixed(2)}`);
  },
  /** An attribute alone to old web views. */
  ariaPressed: (element, text) => element.setAttribute('aria-pressed', text),
  /** As the server writes it, up to the minute. */
  time: (element, text) => {
    element.textContent = text.slice(0, 16).replace('T', ' ');
  },
};

export function elementOf(markup: string) {
  const template = document.createElement('template');
  template.innerHTML = markup;
  return template.content.firstElementChild as HTMLElement;
}

function read(path: string, { state, computed }: PageModel, item: unknown) {
  const [source, name = ''] = path.split('@computed.');
  if (source) return getDataByPath(path.startsWith('@') ? { '@forloop': { bagForItem: item } } : state, path);
  try {
    return computed[name]!({}, state as never);
  } catch (error) {
    // What a record lacks costs its own place, not the rest of the page.
    console.error(path, error);
    return undefined;
  }
}

export function draw(block: Block, page: PageModel): Drawn {
  const { getters, getter } = block.store;
  const element = elementOf(block.vuqapp.base_dxml);
  const updateContent = block.type === 'bag_for' ? repeat(block, element, page) : fill(block, element, page);
  const event = listen(block, element, page);
  const shown: Record<string, unknown> = {};

  function update(item: unknown) {
    event.item = item;
    if (getter) {
      const holds = Boolean(read(getter, page, item));
      element.hidden = holds !== (block.settings.operator === '===');
      if (element.hidden) return;
    }
    // First, since a choice can only show what is among its options.
    updateContent(item);
    for (const [name, path] of Object.entries(getters)) {
      const value = read(path, page, item);
      const property = properties[name];
      // Members change the element's own properties too: an input has its text, a box its tick.
      if (!property) Object.assign(element, { [name]: value ?? '' });
      else if (!(name in shown) || shown[name] !== value)
        property(element, String((value ?? '') as string | number));
      shown[name] = value;
    }
  }
  return { element, update };
}

/** Runs the block's actions with the element that its loop is at. */
function listen({ store }: Block, element: HTMLElement, page: PageModel) {
  const at: { item?: unknown } = {};
  const value = () => (element as HTMLInputElement).value;
  if (store.vmodel) element.addEventListener('input', () => page.commit(store.getters.value!, value()));
  for (const [name, action] of Object.entries(store.actions))
    element.addEventListener(name, (event) => {
      event.stopPropagation();
      page.run(action, { context: { eventData: at.item }, data: { detail: { value: value() } } });
    });
  return at;
}

function fill({ blocks }: Block, element: HTMLElement, page: PageModel): Update {
  const children = Object.values(blocks).map((child) => draw(child, page));
  element.append(...children.map((child) => child.element));
  return (item) => children.forEach((child) => child.update(item));
}

function repeat({ store, settings, blocks }: Block, element: HTMLElement, page: PageModel): Update {
  const [content] = Object.values(blocks);
  let rows = new Map<unknown, Drawn>();
  return (item) => {
    const items = (read(store.getters.items!, page, item) ?? []) as Record<string, unknown>[];
    const before = rows;
    rows = new Map(
      items.map((data, index) => {
        const key = data[settings.forKey!] ?? index;
        return [key, before.get(key) ?? draw(content!, page)];
      }),
    );
    const drawn = [...rows.values()];
    drawn.forEach((row, index) => row.update(items[index]));
    // Rows that stay in their places keep the focus and the place of the page.
    const hasMoved = drawn.some((row, index) => row.element !== element.children[index]);
    if (hasMoved || drawn.length !== element.children.length)
      element.replaceChildren(...drawn.map((row) => row.element));
  };
}
