/*
 * Provides the input rows of the forms for signing in and for proving a number: a plain one behind
 * an icon, and one for a code with its send button inside. The second is built on the first and
 * fills its right end. Neither keeps what is typed; text and countdown come from the caller's
 * state, and changes go back through the handlers.
 */
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler, Reported } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Input } from '@/toolkit/views/input';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { codeText, type CodeTimerState } from './code-timer';

/**
 * The value is set from outside, so a field that can be edited needs an `onChange` that stores the
 * text. It is optional for the sake of fixed fields.
 */
interface FieldProps {
  icon: IconName;
  placeholder: string;
  value: string;
  password?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onChange?: (text: Reported<string>) => void;
  /** Stands at its right end. */
  children?: ReactNode;
}

/** What somebody signs in with, behind its icon. */
export function Field({ icon, placeholder, style, children, ...input }: FieldProps) {
  // What is not named in the parameters goes to the input untouched. The caller's style comes last
  // in the list and so wins over the box drawn here, as when a form wants square corners and a
  // line below.
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={[s.field, style]}>
      <Icon name={icon} size={pm(16)} color={theme.colors.quiet} />
      <Input {...input} placeholder={t(placeholder)} style={s.input} />
      {children}
    </View>
  );
}

/**
 * There is no `value` to pass, since the text is read from `state.code`.
 */
interface CodeFieldProps extends Pick<FieldProps, 'placeholder' | 'style' | 'onChange'> {
  state: CodeTimerState & { code: string };
  onSend: Handler;
}

/** For a code that comes by text message, with the button that asks for it. */
export function CodeField({ state, onSend, ...field }: CodeFieldProps) {
  // `icon` and `value` follow the spread, so nothing in it can replace them. During the countdown
  // the button only turns quiet and reads, say, "验证码(42)"; it can still be tapped, and it is for
  // the action behind `onSend` to ignore that.
  const { t } = usePage();
  const s = useStyles();
  return (
    <Field {...field} icon="shield" value={state.code}>
      <View style={s.divider} />
      <Press style={s.send} onClick={onSend}>
        <Txt style={[s.sendText, state.sending && s.sent]}>{codeText(state, t)}</Txt>
      </Press>
    </Field>
  );
}

/**
 * `minWidth: 0` lets the input shrink, so that a long text does not push the button out of the
 * row. The button has the full height of the field, which makes more than its small text tappable.
 */
const useStyles = partStyles((pm) => ({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(10),
    height: pm(46),
    paddingHorizontal: pm(14),
    borderRadius: pm(theme.radius),
    backgroundColor: theme.colors.page,
  },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: pm(13) },
  divider: { width: 1, height: pm(16), backgroundColor: '#dddddd' },
  send: { minWidth: pm(62), height: '100%', alignItems: 'center', justifyContent: 'center' },
  sendText: { color: theme.colors.brand, fontSize: pm(12) },
  sent: { color: theme.colors.quiet },
}));
