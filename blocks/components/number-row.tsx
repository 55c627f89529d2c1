/*
 * Connects a numeric text input to a value the caller owns. Each change is read from the event,
 * passed through canonicalNumber and reported, and the preview shows the same value as plain text.
 */
import type { StyleProp, TextStyle } from 'react-native';

import { EditableRow, fieldStyles, type EditableProps } from '@/blocks/components/field-row';
import { canonicalNumber, reportedValue } from '@/blocks/components/field-values';
import { usePage } from '@/frame/page-context';
import { Input } from '@/toolkit/views/input';

interface Props extends EditableProps {
  /**
   * Takes a string as well, so that an unfinished text reported by onChange can be handed back
   * unchanged.
   */
  value?: number | string | null;
  placeholder?: string;
  valueInputStyle?: StyleProp<TextStyle>;
  /** Reports a number, or the text while it is not one yet. */
  onChange?: (value: number | string) => void;
}

export function NumberRow(props: Props) {
  const { value, onChange } = props;
  const { pm } = usePage();
  // Only null and undefined give an empty preview; 0 is shown as "0".
  return (
    <EditableRow {...props} preview={String(value ?? '')}>
      <Input
        type="digit"
        value={value}
        placeholder={props.placeholder}
        style={[fieldStyles.control, { fontSize: pm(12) }, props.valueInputStyle]}
        onChange={(event) => onChange?.(canonicalNumber(reportedValue(event)))}
      />
    </EditableRow>
  );
}

export const Tolvanec182133 = NumberRow;
