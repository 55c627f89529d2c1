/*
 * Puts a date picker into a labelled row and reports the picked day. Unlike the date and time row,
 * it has no read-only mode.
 */
import { FieldPicker, FieldRow, type ChosenLook, type FieldProps } from '@/blocks/components/field-row';

interface Props extends FieldProps, ChosenLook {
  /** "2024-02-29", like the first and the last day that can be chosen. */
  value?: string | null;
  start?: string;
  end?: string;
  onChange?: (date: string) => void;
}

export function DateRow(props: Props) {
  // The same string is the picker's value and the shown text; when it is empty, the placeholder
  // appears.
  const { value, start, end, onChange } = props;
  return (
    <FieldRow {...props}>
      <FieldPicker<string>
        mode="date"
        value={value}
        start={start}
        end={end}
        shown={value}
        placeholder={props.placeholder}
        pickerStyle={props.pickerStyle}
        valueInputStyle={props.valueInputStyle}
        onChange={(date) => onChange?.(date)}
      />
    </FieldRow>
  );
}

export const Tolvanec182372 = DateRow;
