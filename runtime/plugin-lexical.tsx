import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { getLexicalEditorState, LexicalEditorEvent } from '@/api/lexical-editors';
import { LexicalPage } from '@/api/lexical-page';
import { showModal } from '@/api/ui-operations';
import { isAlertOpen } from '@/platform/alert';
import { navigateBackFactory, type Navigation } from '@/runtime/href';
import { VisibleArea } from '@/toolkit/views/visible-area';

interface Props {
  route: { params?: { mode?: string; id?: string } };
  navigation: Navigation;
}

/** Edits the text of the rich-text field that opened it. */
export function PluginLexicalScreen({ route, navigation }: Props) {
  const { mode = 'edit', id = 'lexical-editor-0' } = route.params ?? {};
  const [value] = useState(() => getLexicalEditorState(id)?.value ?? '');
  const isChanged = useRef(false);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (!isChanged.current) return;
        event.preventDefault();
        // A second answer would leave the page below as well.
        if (isAlertOpen()) return;
        void showModal({ title: '提示', content: '修改尚未保存，是否放弃？', confirmText: '放弃' }).then(
          ({ confirm }) => confirm && navigation.dispatch(event.data.action),
        );
      }),
    [navigation],
  );
  return (
    <VisibleArea>
      <LexicalPage
        mode={mode}
        data={{ value }}
        style={styles.page}
        onMessage={({ type, payload }) => {
          if (type === 'edit') isChanged.current = true;
          const { value: edited } = (payload ?? {}) as { value?: unknown };
          if (type !== 'valueChange' || typeof edited !== 'string') return;
          if (getLexicalEditorState(id)) LexicalEditorEvent.emit('valueChange', { id, value: edited });
          isChanged.current = false;
          navigateBackFactory(navigation)();
        }}
      />
    </VisibleArea>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
