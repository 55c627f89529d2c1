import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { addLexicalEditor, LexicalEditorEvent } from '@/api/lexical-editors';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

interface Props {
  value?: string | null;
  onValueChange?: (event: { detail: string }) => void;
  style?: StyleProp<ViewStyle>;
  /** Opens the editor in place of the summary. */
  children?: ReactNode;
}

/** Sums up a rich text, and opens the editor for it. */
export function TolvanecLexicalEditor({ value, onValueChange, style, children }: Props) {
  const { p, pm } = usePage();
  const text = value ?? '';
  const [editor] = useState(() => addLexicalEditor(text));

  useEffect(() => {
    editor.value = text;
  }, [editor, text]);

  useEffect(() => {
    const take = (edited: typeof editor) => {
      if (edited.id !== editor.id) return;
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

  const summary = { fontSize: pm(11), color: theme.colors.quiet };
  return (
    <View style={[styles.box, { borderWidth: pm(0.5), padding: pm(10) }, style]}>
      <Txt style={summary}>富文本({text.match(/"paragraph"/gi)?.length ?? 0}段)</Txt>
      <Press onClick={openEditor}>
        <Txt style={summary}>点击编辑</Txt>
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', justifyContent: 'space-between', borderColor: theme.colors.hairline },
});
