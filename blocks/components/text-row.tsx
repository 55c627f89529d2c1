/*
 * Puts an Input into an EditableRow and uses the same value as the row's preview. Nothing is
 * stored here: a change goes through reportedValue to the caller, who owns the text.
 */
import type { StyleProp, TextStyle } from 'react-native';

import { EditableRow, fieldStyles, type EditableProps } from '@/blocks/components/field-row';
import { reportedValue } from '@/blocks/components/field-values';
import { usePage } from '@/frame/page-context';
import { Input } from '@/toolkit/views/input';

interface Props extends EditableProps {
  value?: string | null;
  type?: 'text' | 'digit';
  password?: boolean;
  placeholder?: string;
  placeholderTextColor?: string;
  valueInputStyle?: StyleProp<TextStyle>;
  onChange?: (text: string) => void;
}

export function TextRow(props: Props) {
  const { value, onChange } = props;
  const { pm } = usePage();
  // The preview follows the spread, so it is the value whatever the props hold. In the input,
  // `valueInputStyle` comes last and can override the font size of 12.
  return (
    <EditableRow {...props} preview={value}>
      <Input
        type={props.type}
        value={value}
        password={props.password}
        placeholder={props.placeholder}
        placeholderColor={props.placeholderTextColor}
        style={[fieldStyles.control, { fontSize: pm(12) }, props.valueInputStyle]}
        onChange={(event) => onChange?.(reportedValue(event))}
      />
    </EditableRow>
  );
}

export const Tolvanec182132 = TextRow;
