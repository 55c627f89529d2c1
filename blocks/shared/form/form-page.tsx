import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';

import { BottomSpacer } from '@/blocks/components/bottom-spacer';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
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

/** A form in cards, which scroll above the button that sends it. */
export const FormPage = ({ onSubmit, submit = '提交', bar, children }: Props) => (
  <>
    <KeyboardAvoidingView behavior="padding" style={styles.body}>
      <Scroll showScrollbar style={styles.body}>
        {children}
        <BottomSpacer />
      </Scroll>
    </KeyboardAvoidingView>
    {bar ?? (
      <BottomBar>
        <Button onClick={onSubmit}>{submit}</Button>
      </BottomBar>
    )}
  </>
);

const styles = StyleSheet.create({ body: { flex: 1 } });
