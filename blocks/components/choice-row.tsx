/*
 * Lets one of several choices be picked while the form is filled in, and otherwise shows the
 * chosen one's name as text. Keys travel as values, names serve as labels.
 */
import { EditableRow, type ChosenLook, type EditableProps } from '@/blocks/components/field-row';
import { indexOfValue } from '@/blocks/components/field-values';
import { PickerRow } from '@/blocks/components/picker-row';
import type { FormChoice } from '@/records/forms';

interface Props extends EditableProps, ChosenLook {
  choices?: readonly FormChoice[];
  /** The key of the choice. */
  value?: string | null;
  onChange?: (key: string) => void;
}

export function ChoiceRow({ choices = [], ...props }: Props) {
  if (props.mode === 'input')
    return <PickerRow {...props} range={choices.map(({ key, name }) => ({ label: name, value: key }))} />;
  // A key without a matching choice gives index -1, so the preview is undefined and the
  // placeholder stands in.
  return <EditableRow {...props} preview={choices[indexOfValue(choices, 'key', props.value)]?.name} />;
}

export const Tolvanec184009 = ChoiceRow;
