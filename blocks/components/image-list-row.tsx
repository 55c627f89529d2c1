/*
 * Edits a list of pictures that the caller owns. An upload is added through addImage and a long
 * press filters a picture out; both hand a new array to onChange, and the row changes when that
 * array returns as the value. The thumbnails and the upload control share one line.
 */
import {
  FieldRow,
  FieldText,
  fieldStyles,
  type ChosenLook,
  type FieldProps,
} from '@/blocks/components/field-row';
import { MOST_IMAGES, addImage } from '@/blocks/components/field-values';
import { Thumbnail } from '@/blocks/components/thumbnail';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { usePage } from '@/frame/page-context';
import type { MediaEntry } from '@/records/media';
import type { UploadData } from '@/records/stored-file';

interface Props extends FieldProps, ChosenLook {
  value?: readonly MediaEntry[] | null;
  onChange?: (images: MediaEntry[]) => void;
}

/** A few pictures; a long press takes one away. */
export function ImageListRow(props: Props) {
  const { valueStyle, onChange } = props;
  // A missing list is treated as empty, so the first upload needs no special case.
  const images = props.value ?? [];
  const { p, pm } = usePage();
  const add = (file: UploadData) => {
    // Without a new list from addImage nothing is reported, and the user is told the limit
    // instead.
    const more = addImage(images, file);
    if (more) onChange?.(more);
    else p.alert(`最多上传 ${MOST_IMAGES} 张图片`);
  };
  return (
    <FieldRow {...props} valueStyle={[fieldStyles.line, fieldStyles.pictures, { gap: pm(5) }, valueStyle]}>
      {images.map(({ value }, index) => (
        <Thumbnail
          key={`${index}:${value}`}
          image={value}
          accessibilityLabel="图片，长按删除"
          onLongPress={() => onChange?.(images.filter((other) => other.value !== value))}
        />
      ))}
      <TolvaneUploadContainer
        containerStyle={[fieldStyles.control, { minHeight: pm(24) }, props.pickerStyle]}
        onResponse={add}
      >
        <FieldText style={props.valueInputStyle} placeholder={props.placeholder} />
      </TolvaneUploadContainer>
    </FieldRow>
  );
}

export const Tolvanec184002 = ImageListRow;
