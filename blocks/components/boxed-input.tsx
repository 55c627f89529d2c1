import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { reportedValue } from '@/blocks/components/field-values';
import { partStyles } from '@/frame/part-styles';
import { Input } from '@/toolkit/views/input';

interface Props {
  value: string | number | null | undefined;
  placeholder?: string;
  placeholderTextColor?: string;
  /** A "digit" input takes decimals, too. */
  type?: 'text' | 'number' | 'digit';
  confirmType?: 'done';
  containerStyle?: StyleProp<ViewStyle>;
  valueInputStyle?: StyleProp<TextStyle>;
  onChange: (text: string) => void;
  /** On the keyboard's confirm key and on the end of editing, so often twice in a row. */
  onComfirm?: (nothing: object) => void;
}

/** A text field in a frame. */
export function BoxedInput(props: Props) {
  const s = useStyles();
  const confirm = () => props.onComfirm?.({});
  // Typed values are texts. A 0 that the form begins with only shines through: 12 typed in front of it would be 120.
  const isUntouched = props.value === 0;
  return (
    <View style={props.containerStyle}>
      <Input
        value={isUntouched ? '' : props.value}
        type={props.type}
        placeholder={props.placeholder ?? (isUntouched ? '0' : undefined)}
        placeholderColor={props.placeholderTextColor}
        confirmType={props.confirmType}
        style={[s.field, props.valueInputStyle]}
        onChange={(event) => props.onChange(reportedValue(event))}
        onConfirm={confirm}
        onEndEditing={confirm}
      />
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  field: {
    height: pm(32),
    paddingHorizontal: pm(8),
    borderWidth: pm(1),
    borderColor: '#eee',
    borderRadius: pm(3),
    fontSize: pm(12),
  },
}));

export const Tolvanec168610 = BoxedInput;
