/**
 * Parses HTML into a document of its own and rebuilds the body recursively from new nodes, so what
 * is not copied here is lost. Dropped elements vanish with their content, while other elements
 * outside the kept list give way to their children.
 */
const KEPT = new Set(
  'P BR HR H1 H2 H3 H4 H5 H6 B STRONG I EM U S SUB SUP SPAN DIV BLOCKQUOTE PRE CODE UL OL LI A IMG FIGURE TABLE THEAD TBODY TR TH TD'.split(
    ' ',
  ),
);
const DROPPED = new Set(['SCRIPT', 'STYLE', 'TEMPLATE', 'IFRAME', 'OBJECT', 'NOSCRIPT']);
const isWebAddress = (address: string | null): address is string => /^https?:/i.test(address ?? '');

/** HTML that somebody wrote, rebuilt from allowed elements without any of their attributes but web addresses. */
export function richText(html: string): Node {
  return copyOf(new DOMParser().parseFromString(html, 'text/html').body);
}

function copyOf(node: Node): Node {
  if (node instanceof Text) return new Text(node.data);
  if (!(node instanceof Element) || DROPPED.has(node.tagName)) return new Text();
  // A fragment dissolves when it is appended, which leaves just its children in the parent. BODY
  // is not a kept name either, so the whole result is a fragment.
  const copy = KEPT.has(node.tagName) ? document.createElement(node.tagName) : new DocumentFragment();
  for (const name of ['href', 'src']) {
    const address = node.getAttribute(name);
    if (copy instanceof Element && isWebAddress(address)) copy.setAttribute(name, address);
  }
  copy.append(...[...node.childNodes].map(copyOf));
  return copy;
}
