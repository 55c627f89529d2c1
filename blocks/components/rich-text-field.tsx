/*
 * Shows how many paragraphs a rich text has and opens a separate screen to edit it. The field and
 * that screen share an editor entry, found by the id in the link. The field writes its current
 * value into the entry, and a valueChange event brings the edited text back to the entry and to
 * the parent.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { addLexicalEditor, LexicalEditorEvent } from '@/api/lexical-editors';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  value?: string | null;
  onValueChange?: (event: { detail: string }) => void;
  style?: StyleProp<ViewStyle>;
  /** Opens the editor in place of the summary. */
  children?: ReactNode;
}

/** Sums up a rich text, and opens the editor for it. */
export function TolvanecLexicalEditor({ value, onValueChange, style, children }: Props) {
  const { p } = usePage();
  const s = useStyles();
  const text = value ?? '';
  // The initializer runs once per mounted field, so the id stays the same while the value changes.
  const [editor] = useState(() => addLexicalEditor(text));

  useEffect(() => {
    editor.value = text;
  }, [editor, text]);

  useEffect(() => {
    const take = (edited: typeof editor) => {
      // All mounted fields hear the same event, so each must pass over edits meant for another.
      if (edited.id !== editor.id) return;
      // Stored before the handler is looked for: a field without onValueChange still opens with
      // its last edit.
      editor.value = edited.value;
      if (!onValueChange) return;
      onValueChange({ detail: edited.value });
      p.showToast({ title: '富文本已更新' });
    };
    LexicalEditorEvent.on('valueChange', take);
    return () => LexicalEditorEvent.removeListener('valueChange', take);
  }, [editor, onValueChange, p]);

  const openEditor = () => p.goToHref(`plugin-lexical?mode=edit&id=${editor.id}`);
  if (children) return <Press onClick={openEditor}>{children}</Press>;

  return (
    <View style={[s.box, style]}>
      <Txt style={s.summary}>富文本({text.match(/"paragraph"/gi)?.length ?? 0}段)</Txt>
      <Press onClick={openEditor}>
        <Txt style={s.summary}>点击编辑</Txt>
      </Press>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  box: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: pm(10),
    borderWidth: pm(0.5),
    borderColor: theme.colors.hairline,
  },
  summary: { fontSize: pm(11), color: theme.colors.quiet },
}));
