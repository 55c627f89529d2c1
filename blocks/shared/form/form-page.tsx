import type { ComponentProps, ReactNode } from 'react';

import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { toast } from '@/frame/dialogs';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Handler } from '@/toolkit/views/handler';
import { Scroll } from '@/toolkit/views/scroll';

interface Props {
  onSubmit?: Handler;
  /** On its button. */
  submit?: string;
  /** In place of a bar with this button alone, or null for none. What sends the form there is a `SendButton`. */
  bar?: ReactNode;
  children: ReactNode;
}

/** A form in cards, which scroll above the button that sends it. */
export function FormPage({ onSubmit, submit = '提交', bar, children }: Props) {
  const s = useStyles();
  return (
    <>
      <Scroll showScrollbar style={s.body} contentStyle={s.cards}>
        {children}
      </Scroll>
      {bar === undefined ? (
        <BottomBar>
          <SendButton onClick={onSubmit}>{submit}</SendButton>
        </BottomBar>
      ) : (
        bar
      )}
    </>
  );
}

/** Sends a form, but not before all chosen files are stored: they would be missing from it. */
export function SendButton({ onClick, ...button }: ComponentProps<typeof Button>) {
  const { p, work } = usePage();
  const send = () => (work.uploads ? toast(p, '正在上传中...') : onClick?.());
  return <Button {...button} onClick={onClick && send} />;
}

const useStyles = partStyles((pm) => ({ body: { flex: 1 }, cards: { paddingBottom: pm(10) } }));
