import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { canonicalNumber, reportedValue } from '@/blocks/components/field-values';
import { usePage } from '@/frame/page-context';
import type { Handler } from '@/toolkit/views/handler';
import { Input } from '@/toolkit/views/input';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

type Quantity = number | string;

interface Props {
  value: Quantity | null | undefined;
  step?: number;
  /** "−" does not go below it, "+" not above `max`; what is typed may. */
  min?: number;
  max?: number;
  size?: 'small';
  /** Nothing can be typed; the buttons still work. */
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** A typed text that is not written as a number comes as it is. */
  onChange: (quantity: Quantity) => void;
  /** The field has been left, as it also is by the confirming key. */
  onEndTyping?: Handler;
}

const sizes = {
  small: { button: 20, glyph: 12, gap: 3, width: 24, text: 11 },
  regular: { button: 24, glyph: 14, gap: 5, width: 36, text: 13 },
};
const background = 'rgb(242, 243, 245)';

/** A quantity between a button for less and one for more. */
export function Stepper(props: Props) {
  const { value, step = 1, min = -Infinity, max = Infinity, size = 'regular', onChange } = props;
  const { pm } = usePage();
  const { button, glyph, gap, width, text } = sizes[size];
  const held = Number.parseFloat(String(value));
  // Long numbers get smaller digits.
  const fontSize = Math.min(text, (width * 1.6) / String(value ?? '').length);

  const stepButton = (sign: string, label: string, next: number) => (
    <Press
      accessibilityLabel={label}
      style={{
        width: pm(button),
        height: pm(button),
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: background,
      }}
      onClick={() => onChange(Number.isNaN(held) ? (props.min ?? 0) : next)}
    >
      <Txt style={{ fontSize: pm(glyph), color: 'rgb(67, 67, 67)' }}>{sign}</Txt>
    </Press>
  );
  return (
    <View style={[{ flexDirection: 'row', gap: pm(gap) }, props.containerStyle]}>
      {stepButton('−', '减少', Math.max(held - step, min))}
      <Input
        type="number"
        value={value}
        disabled={props.disabled}
        style={[
          {
            width: pm(width),
            height: pm(button),
            fontSize: pm(fontSize),
            textAlign: 'center',
            backgroundColor: background,
          },
          props.inputStyle,
        ]}
        onChange={(event) => onChange(canonicalNumber(reportedValue(event)))}
        onEndEditing={props.onEndTyping}
      />
      {stepButton('+', '增加', Math.min(held + step, max))}
    </View>
  );
}

export const Tolvanec168617 = Stepper;
