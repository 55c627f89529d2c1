/*
 * Renders a row for each field of a form description and picks the control by the field's type.
 * The editor holds no values itself: a row reports its new value, which is merged into a copy of
 * all values and passed to the caller.
 */
import { View, type StyleProp, type TextStyle } from 'react-native';

import { CheckboxRow, type ChoiceLook } from '@/blocks/components/checkbox-row';
import { ChoiceRow } from '@/blocks/components/choice-row';
import { DatetimeRow } from '@/blocks/components/datetime-row';
import { FieldRow, type ChosenLook, type FieldLook } from '@/blocks/components/field-row';
import { listOf } from '@/blocks/components/field-values';
import { ImageListRow } from '@/blocks/components/image-list-row';
import { ImageRow } from '@/blocks/components/image-row';
import { NumberRow } from '@/blocks/components/number-row';
import { SwitchRow } from '@/blocks/components/switch-row';
import { TextRow } from '@/blocks/components/text-row';
import { usePage } from '@/frame/page-context';
import type { FormDescription, FormField, FormValues } from '@/records/forms';
import type { MediaEntry } from '@/records/media';

interface Look extends FieldLook, ChosenLook, ChoiceLook {
  /** Of values that are chosen or uploaded; `valueInputStyle` is that of typed ones. */
  valueTextStyle?: StyleProp<TextStyle>;
}

/**
 * The caller has to hand the reported values back as `value`. Otherwise the next change is merged
 * into the old ones, and the previous change is lost.
 */
interface Props extends Look {
  form?: FormDescription | null;
  value?: FormValues | null;
  /** Reports all values, the changed one among them. */
  onChange?: (values: FormValues) => void;
}

/** Fills in a form that the tenant has put together. */
export function FormEditor({ form, value, placeholder = '请输入', onChange, ...look }: Props) {
  const { pm } = usePage();
  return (
    <View>
      {form?.fields?.map((field) => (
        <FieldEditor
          key={field.key}
          {...look}
          placeholder={placeholder}
          labelStyle={look.labelStyle ?? { width: pm(80) }}
          field={field}
          value={value?.[field.key]}
          onChange={(changed) => onChange?.({ ...value, [field.key]: changed })}
        />
      ))}
    </View>
  );
}

interface FieldEditorProps extends Look {
  field: FormField;
  /**
   * What it holds depends on the field's type, and stored data may not match it. The casts below
   * check nothing at run time; only lists are guarded, by `listOf`, which turns anything else into
   * an empty list.
   */
  value: unknown;
  onChange: (value: unknown) => void;
}

function FieldEditor({ field, value, valueTextStyle, ...look }: FieldEditorProps) {
  const { label, type, choices } = field;
  // `look` also carries `onChange` and the placeholder to the row. `as const` keeps the mode the
  // literal 'input', which the rows' types ask for.
  const typed = { ...look, label, mode: 'input' } as const;
  // Replaces the style of typed values even when `valueTextStyle` is undefined, so that style
  // never reaches chosen ones.
  const chosen = { ...typed, valueInputStyle: valueTextStyle };
  switch (type) {
    case 'text':
    case 'textarea':
    case 'richtext':
      return <TextRow {...typed} value={value as string} />;
    case 'number':
      return <NumberRow {...typed} value={value as number | string} />;
    case 'bool':
      return <SwitchRow {...typed} value={value as boolean} activeBgColor="rgb(20, 158, 255)" />;
    case 'image':
      return <ImageRow {...chosen} value={value as string} uploadedText="已上传" />;
    case 'images':
      // Stands after the spread, so it overrides the form's general placeholder.
      return <ImageListRow {...chosen} value={listOf<MediaEntry>(value)} placeholder="选择图片" />;
    case 'datetime':
      return <DatetimeRow {...chosen} value={value as string} />;
    case 'select':
    case 'radio':
      // Without a list of choices there is nothing to pick from, and the field ends up as a bare
      // label below.
      if (choices) return <ChoiceRow {...chosen} choices={choices} value={value as string} />;
      break;
    case 'checkbox':
      if (choices) return <CheckboxRow {...chosen} choices={choices} value={listOf<string>(value)} />;
  }
  // Also reached by types that have no case above: the label stays visible, but nothing can be
  // entered.
  return <FieldRow {...typed} />;
}

export const Tolvanec184016 = FormEditor;
