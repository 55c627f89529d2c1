/**
 * What pages take from the language and the browser, and old web views lack: phones without a store of apps never get
 * a newer one.
 */

type Fields = Record<string, unknown>;

/**
 * Adds a function only where the target lacks the name, its prototype chain included, so a native
 * version stays in use. The added properties are not enumerable, which keeps them out of for...in
 * loops over arrays.
 */
function add(target: object, functions: object) {
  for (const name of Object.keys(functions).filter((missing) => !(missing in target)))
    Object.defineProperty(target, name, { value: (functions as Fields)[name], writable: true });
}

add(Object, {
  entries: (record: Fields) => Object.keys(record).map((name) => [name, record[name]]),
  values: (record: Fields) => Object.keys(record).map((name) => record[name]),
  getOwnPropertyDescriptors: (record: object) =>
    Reflect.ownKeys(record).reduce(
      (all, name) => Object.assign(all, { [name]: Object.getOwnPropertyDescriptor(record, name) }),
      {},
    ),
  hasOwn: (record: object, name: string) => Object.prototype.hasOwnProperty.call(record, name),
  // A name that comes twice keeps its last value.
  fromEntries(entries: Iterable<[string, unknown]>) {
    const record: Fields = {};
    for (const [name, value] of entries) record[name] = value;
    return record;
  },
});

add(Array.prototype, {
  at(this: unknown[], index: number) {
    // A negative index counts from the end: at(-1) on three items reads index 2.
    return this[index < 0 ? this.length + index : index];
  },
  flatMap(this: unknown[], map: (item: unknown) => unknown[]) {
    // Spreading the results into concat flattens one level only; the callback gets the item
    // without its index.
    return ([] as unknown[]).concat(...this.map((item) => map(item)));
  },
});

const holders = {
  append(this: Node, ...nodes: Node[]) {
    for (const node of nodes) this.appendChild(node);
  },
  replaceChildren(this: Element, ...nodes: Node[]) {
    // Clearing the text removes the old children; the new ones then go in through append, which is
    // added along with this function.
    this.textContent = '';
    this.append(...nodes);
  },
};
add(Element.prototype, holders);
add(DocumentFragment.prototype, holders);
add(Element.prototype, {
  replaceWith(this: Element, node: Node) {
    this.parentNode!.replaceChild(node, this);
  },
});
