/** Tells a document of the rich-text editor from HTML. */
export const isEditorState = (text: string) =>
  text.startsWith('{') && text.includes('"ilexical"') && text.includes('"editorState"');
