/** A view as the phone's drawing side keeps it. */
interface Node {
  name: string;
  props: Record<string, unknown>;
  children: Node[];
  /** React's own record of the view. */
  handle: unknown;
}

type Measured = (...numbers: number[]) => void;

/** Takes what React draws, without a picture: every view is as large as a row. */
export function createWindow() {
  let drawn: Node[] = [];

  const nativeFabricUIManager = {
    createNode: (_tag: number, name: string, _root: number, props: Node['props'], handle: unknown): Node => ({
      name,
      props,
      children: [],
      handle,
    }),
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
    completeRoot(_root: number, set: Node[]) {
      drawn = set;
    },

    registerEventHandler() {},
    setNativeProps() {},
    dispatchCommand() {},
    sendAccessibilityEvent() {},
    setIsJSResponder() {},
    measure: (_node: Node, tell: Measured) => tell(0, 0, 360, 40, 0, 0),
    measureInWindow: (_node: Node, tell: Measured) => tell(0, 0, 360, 40),
    measureLayout: (_node: Node, _relative: Node, _fail: unknown, tell: Measured) => tell(0, 0, 360, 40),
    getBoundingClientRect: () => [0, 0, 360, 40],
    hasViewManagerConfig: () => true,

    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  const textsOf = (nodes: Node[]): string[] =>
    nodes.flatMap(({ name, props, children }) =>
      name === 'RCTRawText' ? String(props.text) : textsOf(children),
    );

  return { nativeFabricUIManager, texts: () => textsOf(drawn) };
}
