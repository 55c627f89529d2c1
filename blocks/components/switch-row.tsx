/*
 * Puts a Switch into an EditableRow and picks the text that the row gets as its preview. The row
 * receives the props whole, and its label also names the switch for screen readers.
 */
import { EditableRow, type EditableProps } from '@/blocks/components/field-row';
import { Switch } from '@/blocks/components/switch';

interface Props extends EditableProps {
  value?: boolean | null;
  bgColor?: string;
  activeBgColor?: string;
  /** Shown for the value while the form is only read. */
  trueText?: string;
  falseText?: string;
  onChange?: (value: boolean) => void;
}

export function SwitchRow(props: Props) {
  const { label, value, bgColor, activeBgColor, trueText, falseText, onChange } = props;
  // Null and undefined are neither true nor false here, so they give no preview.
  return (
    <EditableRow {...props} preview={value === true ? trueText : value === false ? falseText : undefined}>
      <Switch
        accessibilityLabel={label}
        value={value}
        bgColor={bgColor}
        activeBgColor={activeBgColor}
        knobSize={18}
        onChange={onChange}
      />
    </EditableRow>
  );
}

export const Tolvanec182136 = SwitchRow;
