/*
 * A form row that shows the names of the ticked choices and opens a sheet to change them. The
 * ticks are not kept here: each tap hands a new array of keys to onChange, and the boxes change
 * only when the parent gives it back as value. Just whether the sheet is open is local state.
 */
import { useState } from 'react';
import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import {
  FieldRow,
  FieldText,
  fieldStyles,
  type ChosenLook,
  type FieldProps,
} from '@/blocks/components/field-row';
import { namesOfChosen } from '@/blocks/components/field-values';
import { usePage } from '@/frame/page-context';
import type { FormChoice } from '@/records/forms';
import { Icon } from '@/toolkit/views/icon';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Sheet } from '@/toolkit/views/sheet';
import { Txt } from '@/toolkit/views/text';

/**
 * Both styles come last in their style arrays, so they override the row's own settings.
 */
export interface ChoiceLook {
  choiceContainerStyle?: StyleProp<ViewStyle>;
  choiceTextStyle?: StyleProp<TextStyle>;
}

interface Props extends FieldProps, ChosenLook, ChoiceLook {
  /**
   * Keys must be unique, as they identify the rows for React and decide which boxes are ticked.
   */
  choices: readonly FormChoice[];
  /** The keys of the ticked choices, in the order in which they were ticked. */
  value: readonly string[];
  /**
   * Called at every tap, not when the sheet closes, so closing it neither confirms nor undoes
   * anything.
   */
  onChange: (keys: string[]) => void;
}

/** Any number of choices, ticked in a sheet. */
export function CheckboxRow(props: Props) {
  const { choices, value, onChange } = props;
  // Only a press on the row opens the sheet; whatever the popup reports closes it.
  const [open, setOpen] = useState(false);
  const { pm } = usePage();
  // Builds a new array and leaves value untouched. From ['b', 'a'], tapping c gives ['b', 'a',
  // 'c'], and tapping b gives ['a']. A key ticked again therefore moves to the end.
  const toggle = (key: string) =>
    onChange(value.includes(key) ? value.filter((other) => other !== key) : [...value, key]);
  return (
    <FieldRow {...props}>
      <Press style={[fieldStyles.control, props.pickerStyle]} onClick={() => setOpen(true)}>
        <FieldText lines={1} placeholder={props.placeholder} style={props.valueInputStyle}>
          {namesOfChosen(choices, value)}
        </FieldText>
      </Press>
      <Popup value={open} onValueChange={() => setOpen(false)}>
        <Sheet>
          <Scroll style={{ height: pm(200) }} contentStyle={{ padding: pm(10) }}>
            {choices.map(({ key, name }) => (
              <Pressable
                key={key}
                role="checkbox"
                aria-checked={value.includes(key)}
                style={[fieldStyles.line, { minHeight: pm(35), gap: pm(8) }, props.choiceContainerStyle]}
                onPress={() => toggle(key)}
              >
                <TickBox ticked={value.includes(key)} size={pm(13)} />
                <Txt lines={1} style={[{ flex: 1, fontSize: pm(12) }, props.choiceTextStyle]}>
                  {name}
                </Txt>
              </Pressable>
            ))}
          </Scroll>
        </Sheet>
      </Popup>
    </FieldRow>
  );
}

const TICK_COLOR = 'rgb(33, 150, 243)';

/**
 * Only draws the state; the tap and the checkbox role belong to the row around it.
 */
function TickBox({ ticked, size }: { ticked: boolean; size: number }) {
  // The border takes 1.5 on each side, which is the 3 subtracted for the icon: a box of 13 leaves
  // 10 for the check mark.
  const box: ViewStyle = { width: size, height: size, borderRadius: size / 5, borderWidth: 1.5 };
  return (
    <View style={[box, { borderColor: TICK_COLOR, backgroundColor: ticked ? TICK_COLOR : undefined }]}>
      {ticked && <Icon name="check" color="#ffffff" size={size - 3} />}
    </View>
  );
}
