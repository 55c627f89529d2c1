import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';

import { BottomSpacer } from '@/blocks/components/bottom-spacer';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { toast } from '@/frame/dialogs';
import { usePage } from '@/frame/page-context';
import type { Handler } from '@/page-runtime/views/handler';
import { Scroll } from '@/page-runtime/views/scroll';

interface Props {
  onSubmit?: Handler;
  /** On its button. */
  submit?: string;
  /** In place of a bar with this button alone. */
  bar?: ReactNode;
  children: ReactNode;
}

/** A form in cards, which scroll above the button that sends it once all chosen files are stored. */
export function FormPage({ onSubmit, submit = '提交', bar, children }: Props) {
  const { p, work } = usePage();
  const send = () => (work.uploads ? void toast(p, '正在上传中...') : onSubmit?.());
  return (
    <>
      <KeyboardAvoidingView behavior="padding" style={styles.body}>
        <Scroll showScrollbar style={styles.body}>
          {children}
          <BottomSpacer />
        </Scroll>
      </KeyboardAvoidingView>
      {bar ?? (
        <BottomBar>
          <Button onClick={send}>{submit}</Button>
        </BottomBar>
      )}
    </>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
