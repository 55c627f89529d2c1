import type { ReactNode } from 'react';
import { View } from 'react-native';

import { loadMember } from '@/blocks/shared/member/member';
import { Button } from '@/blocks/shared/page/button';
import { refused, toast, withLoading } from '@/frame/dialogs';
import { forMembers, loadInto } from '@/frame/guards';
import { partStyles } from '@/frame/part-styles';
import type { SiteUser } from '@/records/member';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { theme } from '@/toolkit/theme';
import type { Handler, Reported } from '@/toolkit/views/handler';
import { Scroll } from '@/toolkit/views/scroll';

import { codeTimer, codeTimerState, type CodeTimerState } from './code-timer';
import { CodeField, Field } from './fields';

/** Of a page on which members prove by a code that a number is theirs. */
export interface NumberState extends CodeTimerState {
  siteuser: SiteUser | null;
  /** Typed by a member to whose account no number is bound. */
  mobile: string;
  code: string;
}

export const numberState: NumberState = { ...codeTimerState, siteuser: null, mobile: '', code: '' };

export const numberOf = ({ siteuser, mobile }: NumberState) => siteuser?.mobile || mobile;

type Request = Promise<{ data: Reply }>;

export const loadSiteuser = async (p: ZovurVuqProxy) =>
  (await loadMember(p, 'zeluser_member_web'))?.data.siteuser_id__toone;

export function numberActions(p: ZovurVuqProxy, send: (mobile: string) => Request) {
  return {
    ...forMembers(
      p,
      codeTimer<NumberState>(p, {
        onShow: ({ dispatch }) => dispatch('loadSiteuser'),
        mobile: numberOf,
        badMobile: '手机号格式不正确',
        send: (mobile) => withLoading(p, () => send(mobile), { mask: true }),
        failed: '操作错误(action51)',
      }),
    ),

    loadSiteuser: loadInto<NumberState>()('siteuser', () => loadSiteuser(p)),
  };
}

/**
 * What the code was asked for: once it is done, the page closes. A code is good for one use, so when a reply gets lost
 * the next try is refused although all is done: `isDone` looks that up.
 */
export async function finish(
  p: ZovurVuqProxy,
  request: Request,
  done: string,
  isDone: () => Promise<boolean> = async () => false,
) {
  const { data } = await request;
  const isFoundDone = data.status === 'error' && (await isDone());
  if (!isFoundDone && refused(p, data, '操作错误(action54)')) return;
  toast(p, done);
  p.navigateBack();
}

interface FormProps {
  state: NumberState;
  /** Without it the number stands fast. */
  onMobile?: (text: Reported<string>) => void;
  onCode: (text: Reported<string>) => void;
  onSend: Handler;
  /** What the button says, and does. */
  action: string;
  onConfirm: Handler;
  /** More fields. */
  children?: ReactNode;
}

export function NumberForm({ state, onMobile, onCode, onSend, action, onConfirm, children }: FormProps) {
  const s = useStyles();
  return (
    <Scroll contentStyle={s.form}>
      <Field
        icon="phone"
        placeholder="手机号"
        value={numberOf(state)}
        disabled={!onMobile}
        style={s.row}
        onChange={onMobile}
      />
      <CodeField placeholder="验证码" state={state} style={s.row} onChange={onCode} onSend={onSend} />
      {children}
      <View style={s.action}>
        <Button width={260} height={40} color={theme.colors.brand} onClick={onConfirm}>
          {action}
        </Button>
      </View>
    </Scroll>
  );
}

/** A field of this form. */
export function PasswordField(
  props: Pick<Parameters<typeof Field>[0], 'placeholder' | 'value' | 'onChange'>,
) {
  return <Field {...props} icon="lock" password style={useStyles().row} />;
}

const useStyles = partStyles((pm) => ({
  form: { width: pm(260), alignSelf: 'center', paddingTop: pm(30) },
  row: {
    paddingHorizontal: 0,
    borderRadius: 0,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.hairline,
    backgroundColor: theme.colors.card,
  },
  action: { marginTop: pm(30) },
}));
