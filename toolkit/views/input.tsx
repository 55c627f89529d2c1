import { useContext, useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { StyleSheet, TextInput, type StyleProp, type TextStyle } from 'react-native';

import { raiseKeyboard } from '@/platform/raise-keyboard';
import { theme } from '@/toolkit/theme';
import { useComposing } from '@/toolkit/views/composing';
import type { Reported } from '@/toolkit/views/handler';
import { enlarged, TextSize } from '@/toolkit/views/text';

interface Props {
  type?: 'text' | 'digit' | 'number' | 'mobile';
  value: string | number | null | undefined;
  placeholder?: string;
  placeholderColor?: string;
  password?: boolean;
  disabled?: boolean;
  /** Takes the focus when it becomes true. */
  focus?: boolean;
  confirmType?: 'done' | 'go' | 'next' | 'search' | 'send';
  multiline?: boolean;
  /** Height of a multi-line input, in lines. */
  rows?: number;
  style?: StyleProp<TextStyle>;
  onChange?: (text: Reported<string>) => void;
  onConfirm?: (text: Reported<string>) => void;
  onEndEditing?: (text: Reported<string>) => void;
}

const keyboards = {
  text: 'default',
  digit: 'decimal-pad',
  number: 'number-pad',
  mobile: 'phone-pad',
} as const;

export function Input(props: Props) {
  const { type = 'text', multiline, rows = 3 } = props;
  const fontSize = useContext(TextSize);
  const lineHeight = Math.round(fontSize * 1.45);
  const field = useRef<TextInput>(null);
  const { text, type: typeText, settle } = useTypedText(props, field);
  useEffect(() => {
    if (props.focus && field.current) raiseKeyboard(field.current);
  }, [props.focus]);

  const report = (handler: Props['onChange'], value: string) => handler?.({ detail: { value } });
  return (
    <TextInput
      ref={field}
      allowFontScaling={false}
      value={text}
      keyboardType={keyboards[type]}
      placeholder={props.placeholder}
      placeholderTextColor={props.placeholderColor ?? theme.colors.quiet}
      secureTextEntry={props.password}
      editable={!props.disabled}
      returnKeyType={props.confirmType}
      // What is sent may be refused: the field keeps the focus until the screen takes it away.
      blurOnSubmit={props.confirmType === 'send' ? false : undefined}
      multiline={multiline}
      numberOfLines={multiline ? rows : undefined}
      style={enlarged([
        styles.input,
        { fontSize },
        multiline && { minHeight: rows * lineHeight, lineHeight, textAlignVertical: 'top' },
        props.style,
      ])}
      onChangeText={(value) => {
        typeText(value);
        report(props.onChange, value);
      }}
      onSubmitEditing={() => report(props.onConfirm, text)}
      onBlur={() => {
        settle();
        report(props.onEndEditing, text);
      }}
    />
  );
}

/**
 * What stands in the field: the typed text until the screen has drawn itself anew, then what the screen holds. A
 * screen that follows late hands back texts which have been typed over meanwhile: taking them would drop letters.
 */
function useTypedText(props: Props, field: RefObject<TextInput | null>) {
  const given = String(props.value ?? '');
  const [text, setText] = useState(given);
  const awaited = useRef<string[]>([]);
  const composing = useComposing(field);

  // The props are new only when the screen has drawn itself, also when it holds the same value as before.
  useLayoutEffect(() => {
    if (composing) return;
    const echo = awaited.current.lastIndexOf(given);
    awaited.current.splice(0, echo < 0 ? Infinity : echo + 1);
    if (echo < 0) setText(given);
  }, [props, given, composing]);

  return {
    text,
    type: (typed: string) => {
      awaited.current.push(typed);
      setText(typed);
    },
    /** Once nobody types, the field shows what the screen holds. */
    settle: () => {
      awaited.current = [];
      setText(given);
    },
  };
}

const styles = StyleSheet.create({
  input: {
    padding: 0,
    color: theme.colors.text,
    includeFontPadding: false,
    // No frame of the browser's own around the focused field.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
