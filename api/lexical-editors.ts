import { Emitter } from '@/toolkit/emitter';

/** What a rich-text field lays down for the editor, which opens on a route of its own. */
interface LexicalEditorState {
  id: string;
  value: string;
}

const editors = new Map<string, LexicalEditorState>();

export const getLexicalEditorState = (id: string) => editors.get(id);

export function addLexicalEditor(value: string) {
  const editor = { id: `lexical-editor-${editors.size}`, value };
  editors.set(editor.id, editor);
  return editor;
}

/** Brings an edited text back to its field. */
export const LexicalEditorEvent = new Emitter<{ valueChange: [LexicalEditorState] }>();
