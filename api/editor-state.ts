/** Tells a document of the rich-text editor from HTML. */
export const isEditorState = (text: string) =>
  text.startsWith('{') && text.includes('"ilexical"') && text.includes('"editorState"');

interface EditorNode {
  type?: string;
  text?: string;
  children?: EditorNode[];
}

const textOf = ({ type, text = '', children = [] }: EditorNode): string =>
  (type === 'text' ? text : '') + children.map(textOf).join('');

/** The texts of its paragraphs and list items, without their format. */
export function editorParagraphs(document: string) {
  const { editorState } = JSON.parse(document) as { editorState: { root: EditorNode } };
  const { children = [] } = editorState.root;
  const blocks = children.flatMap((block) => (block.type === 'list' ? (block.children ?? []) : block));
  return blocks.map(textOf);
}
