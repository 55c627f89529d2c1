/** A part of a page's layout, as the page data holds it. */
export interface Block {
  key: string;
  type: 'bag' | 'bag_if' | 'bag_for';
  settings: { operator?: '===' | '!=='; forKey?: string };
  store: {
    /** What a property shows: a path of the state, a path of the element that a loop is at, or a computed value. */
    getters: Record<string, string>;
    /** The store action that an event runs. */
    actions: Record<string, string>;
    /** What is typed is written to the path of `value`. */
    vmodel?: boolean;
    /** What the condition of the block asks for. */
    getter?: string;
  };
  vuqapp: { base_dxml: string };
  blocks: Record<string, Block>;
}

interface Bindings {
  /** Shown only while this path holds something or, with "!" before it, nothing. */
  if?: string;
  /** A path that is shown and written. */
  vmodel?: string;
  /** A list: the block holds its content once for each element. */
  items?: string;
  /** "on" and an event have an action, all other properties a path. */
  [property: string]: string | undefined;
}

/** The content of a loop; `item('name')` is the path of that field of the element. */
type Row = (item: (field: string) => string) => Block;

let blocks = 0;

/** An element, given by its tag with all that never changes. */
export function bag(markup: string, bindings: Bindings = {}, content: Block[] | Row = []): Block {
  const { if: condition, vmodel, ...others } = bindings;
  const type = others.items ? 'bag_for' : condition ? 'bag_if' : 'bag';
  const store: Block['store'] = { getters: {}, actions: {} };
  const settings: Block['settings'] = others.items ? { forKey: 'id' } : {};

  for (const [name, target = ''] of Object.entries(others)) {
    if (name.startsWith('on')) store.actions[name.slice(2)] = target;
    else store.getters[name] = target;
  }
  if (vmodel) {
    store.vmodel = true;
    store.getters.value = vmodel;
  }
  if (condition) {
    settings.operator = condition.startsWith('!') ? '!==' : '===';
    store.getter = condition.replace('!', '');
  }
  const children = Array.isArray(content) ? content : [content((field) => `@forloop.bagForItem.${field}`)];
  return {
    key: `${type}${++blocks}`,
    type,
    settings,
    store,
    vuqapp: { base_dxml: markup },
    blocks: Object.fromEntries(children.map((child) => [child.key, child])),
  };
}
