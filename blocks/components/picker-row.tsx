/*
 * Translates between the caller's values and the row numbers a selector works with. The current
 * value is looked up in the range to find its row and label, and a picked row is turned back into
 * its value.
 */
import { FieldPicker, FieldRow, type ChosenLook, type FieldProps } from '@/blocks/components/field-row';
import { indexOfValue } from '@/blocks/components/field-values';

interface Props<V> extends FieldProps, ChosenLook {
  range?: readonly { label: string; value: V }[];
  value?: V | null;
  onChange?: (value: V) => void;
}

export function PickerRow<V>(props: Props<V>) {
  const { range = [], value, onChange } = props;
  const index = indexOfValue(range, 'value', value);
  const choose = (picked: number) => {
    // A row outside the range, as with an empty one, reports nothing.
    const entry = range[picked];
    if (entry) onChange?.(entry.value);
  };
  return (
    <FieldRow {...props}>
      <FieldPicker<number>
        mode="selector"
        range={range}
        value={index}
        shown={range[index]?.label}
        placeholder={props.placeholder}
        pickerStyle={props.pickerStyle}
        valueInputStyle={props.valueInputStyle}
        onChange={choose}
      />
    </FieldRow>
  );
}

export const Tolvanec182135 = PickerRow;
