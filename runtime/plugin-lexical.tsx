import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { getLexicalEditorState, LexicalEditorEvent } from '@/api/lexical-editors';
import { LexicalPage } from '@/api/lexical-page';
import { navigateBackFactory, type Navigation } from '@/runtime/href';

interface Props {
  route: { params?: { mode?: string; id?: string } };
  navigation: Navigation;
}

/** Edits the text of the rich-text field that opened it. */
export function PluginLexicalScreen({ route, navigation }: Props) {
  const { mode = 'edit', id = 'lexical-editor-0' } = route.params ?? {};
  const [value] = useState(() => getLexicalEditorState(id)?.value ?? '');
  return (
    <SafeAreaView edges={['right', 'bottom', 'left']} style={styles.page}>
      <LexicalPage
        mode={mode}
        data={{ value }}
        style={styles.page}
        onMessage={({ type, payload }) => {
          const { value: edited } = (payload ?? {}) as { value?: unknown };
          if (type !== 'valueChange' || typeof edited !== 'string') return;
          if (getLexicalEditorState(id)) LexicalEditorEvent.emit('valueChange', { id, value: edited });
          navigateBackFactory(navigation)();
        }}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
