/*
 * Lays out a form description as read-only rows, one for each field, with the value looked up in
 * the form data by the field's key. A filled picture field becomes thumbnails that open a preview;
 * otherwise the value is turned into text according to the field's type. An empty text gives way
 * to the placeholder, so the conversion signals "not filled in" with an empty string or undefined
 * and never picks the placeholder itself.
 */
import { View, type StyleProp, type TextStyle } from 'react-native';

import { htmlToText, priceformat } from '@/api/filters';
import { FieldRow, FieldText, fieldStyles, type FieldLook } from '@/blocks/components/field-row';
import { indexOfValue, listOf, minuteText, namesOfChosen } from '@/blocks/components/field-values';
import { PreviewThumbnails } from '@/blocks/components/thumbnail';
import { usePage } from '@/frame/page-context';
import type { FormDescription, FormField, FormValues } from '@/records/forms';
import type { MediaEntry } from '@/records/media';

interface Props extends FieldLook {
  form?: FormDescription | null;
  formData?: FormValues | null;
  /** Stands for an empty value. */
  placeholder?: string;
  valueInputStyle?: StyleProp<TextStyle>;
}

/** Shows what was filled in. */
export function FormView({ form, formData, placeholder = '无', valueInputStyle, ...look }: Props) {
  const { pm } = usePage();
  return (
    <View>
      {form?.fields?.map((field) => {
        const value = formData?.[field.key];
        // An empty picture value skips the thumbnails and falls through to the text branch, where
        // it ends as the placeholder.
        const images = value ? imagesOf(field, value) : undefined;
        return (
          <FieldRow
            key={field.key}
            {...look}
            label={field.label}
            labelStyle={look.labelStyle ?? { width: pm(80) }}
            valueStyle={look.valueStyle ?? { alignItems: 'flex-end', paddingVertical: pm(6) }}
          >
            {images ? (
              <View style={[fieldStyles.line, fieldStyles.pictures, { gap: pm(5) }]}>
                <PreviewThumbnails images={images} />
              </View>
            ) : (
              <FieldText placeholder={placeholder} style={[{ textAlign: 'right' }, valueInputStyle]}>
                {textOf(field, value)}
              </FieldText>
            )}
          </FieldRow>
        );
      })}
    </View>
  );
}

/**
 * Undefined means "not a picture field" and sends the row to the text branch.
 */
function imagesOf({ type }: FormField, value: unknown) {
  if (type === 'image') return [value as string];
  if (type === 'images') return listOf<MediaEntry>(value).map((entry) => entry.value);
  return undefined;
}

/** Empty for a value that was not filled in; a number may be 0. */
function textOf({ type, choices = [] }: FormField, value: unknown) {
  // False, null and undefined become empty here, while 0 becomes "0". The types below that need
  // the raw value read it themselves.
  const text = value || value === 0 ? String(value as string | number) : '';
  switch (type) {
    case 'number':
      return text;
    case 'price':
      // An empty text stops here unformatted. A price of 0 arrives as "0", which is a truthy
      // string, so it is formatted as ¥ 0.00.
      return text && String(priceformat(text, 'cnyint'));
    case 'bool':
      // Compares strictly, so that false reads 否 while a missing value stays empty.
      return value === true ? '是' : value === false ? '否' : '';
    case 'select':
    case 'radio':
      // A stored key that is no longer among the choices gives undefined, which shows as the
      // placeholder.
      return choices[indexOfValue(choices, 'key', value)]?.name;
    case 'checkbox':
      return namesOfChosen(choices, listOf(value));
    case 'datetime':
      return minuteText(text);
    case 'richtext':
      return htmlToText(text);
    default:
      // For the remaining types a plain 0 counts as empty, unlike for a number.
      return value ? text : '';
  }
}

export const Tolvanec182638 = FormView;
