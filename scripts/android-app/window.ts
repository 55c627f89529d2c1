/** A view as the phone's drawing side keeps it. */
interface Node {
  name: string;
  props: Record<string, unknown>;
  children: Node[];
  /** React's own record of the view. */
  handle: unknown;
}

/** Takes what React draws, without a picture. */
export function createWindow() {
  // Holds the views of the latest completed root; it is empty until React completes one, and
  // texts() then gives an empty list.
  let drawn: Node[] = [];

  const nativeFabricUIManager = {
    createNode: (_tag: number, name: string, _root: number, props: Node['props'], handle: unknown): Node => ({
      name,
      props,
      children: [],
      handle,
    }),
    // The new array matters: appendChild pushes in place, and the old array may belong to the tree
    // that is already drawn.
    cloneNodeWithNewChildren: (node: Node) => ({ ...node, children: [] }),
    cloneNodeWithNewProps: (node: Node, props: Node['props']) => ({
      ...node,
      props: { ...node.props, ...props },
    }),
    cloneNodeWithNewChildrenAndProps: (node: Node, props: Node['props']) => ({
      ...node,
      children: [],
      props: { ...node.props, ...props },
    }),
    appendChild: (parent: Node, child: Node) => (parent.children.push(child), parent),
    createChildSet: (): Node[] => [],
    appendChildToSet: (set: Node[], child: Node) => void set.push(child),
    // The set holds all top-level views, so it replaces the former tree instead of being merged
    // into it.
    completeRoot(_root: number, set: Node[]) {
      drawn = set;
    },

    registerEventHandler() {},
    dispatchCommand() {},

    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  // Goes down depth first and gives one string for each raw text, so words split over two raw
  // texts stay in separate strings.
  const textsOf = (nodes: Node[]): string[] =>
    nodes.flatMap(({ name, props, children }) =>
      name === 'RCTRawText' ? String(props.text) : textsOf(children),
    );

  return { nativeFabricUIManager, texts: () => textsOf(drawn) };
}
