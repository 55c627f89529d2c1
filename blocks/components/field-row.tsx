import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { reportedValue } from '@/blocks/components/field-values';
import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Picker } from '@/toolkit/views/picker';
import type { PickerKind } from '@/toolkit/views/picker-modes';
import { fontScale, Txt } from '@/toolkit/views/text';

export interface FieldLook {
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<ViewStyle>;
}

export interface FieldProps extends FieldLook {
  label?: string;
  /** Puts a red star to the label. */
  required?: boolean;
}

/** A label and its field. Its height, the thin line below and the label's width are those of the screen, if it has any. */
export function FieldRow(props: FieldProps & { children?: ReactNode }) {
  const { label, required, containerStyle, labelStyle, labelTextStyle, valueStyle, children } = props;
  const { pm } = usePage();
  return (
    <View style={[styles.row, containerStyle ?? [styles.line, { minHeight: pm(40) }]]}>
      {!!label && (
        <View style={[styles.label, labelStyle ?? { width: pm(62) * fontScale() }]}>
          <Txt style={[styles.labelText, { fontSize: pm(12) }, labelTextStyle]}>{label}</Txt>
          {required && <Txt style={[{ fontSize: pm(12) }, labelTextStyle, styles.star]}>*</Txt>}
        </View>
      )}
      <View style={[styles.value, valueStyle]}>{children}</View>
    </View>
  );
}

export interface EditableProps extends FieldProps {
  /** Whether the field is filled in or only read. */
  mode: 'input' | 'preview';
  previewPlaceholder?: string;
  previewTextStyle?: StyleProp<TextStyle>;
}

/** A field whose control gives way to a text while the form is only read. */
export function EditableRow(props: EditableProps & { preview?: string | null; children?: ReactNode }) {
  const { mode, preview, previewPlaceholder, previewTextStyle, children } = props;
  return (
    <FieldRow {...props}>
      {mode === 'input' && children}
      {mode === 'preview' && (
        <FieldText lines={1} placeholder={previewPlaceholder} style={previewTextStyle}>
          {preview}
        </FieldText>
      )}
    </FieldRow>
  );
}

interface FieldTextProps {
  lines?: number;
  placeholder?: string;
  style?: StyleProp<TextStyle>;
  children?: string | null;
}

/** The text of a field that is not typed into; without one, its placeholder. */
export function FieldText({ lines, placeholder, style, children }: FieldTextProps) {
  const { pm } = usePage();
  return (
    <Txt lines={lines} style={[{ fontSize: pm(12) }, !children && styles.placeholder, style]}>
      {children || placeholder}
    </Txt>
  );
}

export interface ChosenLook {
  placeholder?: string;
  pickerStyle?: StyleProp<ViewStyle>;
  valueInputStyle?: StyleProp<TextStyle>;
}

type PickerProps<V> = PickerKind &
  ChosenLook & {
    /** The chosen value as a text. */
    shown?: string | null;
    onChange: (picked: V) => void;
  };

/** The control of a field that is chosen from wheels. */
export function FieldPicker<V>(props: PickerProps<V>) {
  const { shown, placeholder, pickerStyle, valueInputStyle, onChange, ...kind } = props;
  return (
    <Picker
      {...kind}
      style={[fieldStyles.control, pickerStyle]}
      onChange={(event) => onChange(reportedValue<V>(event))}
    >
      <FieldText placeholder={placeholder} style={valueInputStyle}>
        {shown}
      </FieldText>
    </Picker>
  );
}

export const fieldStyles = StyleSheet.create({
  /** As high as the row, so that a tap beside the text counts too. */
  control: { flexGrow: 1, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  /** Pictures, and what stands beside them. */
  pictures: { flexWrap: 'wrap', alignContent: 'center' },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { borderBottomWidth: 1, borderColor: '#f2f2f2' },
  label: { flexDirection: 'row' },
  labelText: { flexShrink: 1 },
  value: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  star: { color: theme.colors.accent },
  placeholder: { color: theme.colors.quiet },
});
