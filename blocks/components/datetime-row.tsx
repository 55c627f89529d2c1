/*
 * Edits a date and time through two pickers side by side, or shows both as one text when only
 * read. Each picker gets its slice of the value and reports a whole date-time, in which the other
 * part is kept, or taken from the device's clock when there was no value.
 */
import { StyleSheet, View } from 'react-native';

import { EditableRow, FieldPicker, type ChosenLook, type EditableProps } from '@/blocks/components/field-row';
import { minuteText, withDate, withTime } from '@/blocks/components/field-values';
import { usePage } from '@/frame/page-context';

interface Props extends EditableProps, ChosenLook {
  /** "2024-03-05T09:30:00.000", the time of the place where it is used. */
  value?: string | null;
  /** The first and the last day that can be chosen. */
  start?: string;
  end?: string;
  /** Between date and time, in design units. */
  gapWidth?: number;
  onChange?: (dateTime: string) => void;
}

export function DatetimeRow(props: Props) {
  const { value, start, end, gapWidth = 10, placeholder, onChange } = props;
  const { pm } = usePage();
  // "2024-03-05T09:30:00.000" gives "2024-03-05" and "09:30"; without a value both are undefined,
  // and only the date picker shows a placeholder.
  const [date, time] = [value?.slice(0, 10), value?.slice(11, 16)];
  const look = {
    pickerStyle: [styles.asWideAsText, props.pickerStyle],
    valueInputStyle: props.valueInputStyle,
  };
  return (
    <EditableRow
      {...props}
      preview={value && minuteText(value)}
      valueStyle={[props.mode === 'input' && styles.sideBySide, props.valueStyle]}
    >
      <FieldPicker<string>
        {...look}
        mode="date"
        value={date}
        start={start}
        end={end}
        shown={date}
        placeholder={placeholder}
        onChange={(picked) => onChange?.(withDate(value, picked))}
      />
      {!!value && <View style={{ width: pm(gapWidth) }} />}
      <FieldPicker<string>
        {...look}
        mode="time"
        value={time}
        shown={time}
        onChange={(picked) => onChange?.(withTime(value, picked))}
      />
    </EditableRow>
  );
}

/**
 * `asWideAsText` undoes the pickers' usual flexGrow of 1, which would push date and time apart; a
 * caller's `pickerStyle` comes later and still wins.
 */
const styles = StyleSheet.create({
  sideBySide: { flexDirection: 'row', justifyContent: 'flex-start' },
  asWideAsText: { flexGrow: 0 },
});

export const Tolvanec182374 = DatetimeRow;
