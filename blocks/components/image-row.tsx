/*
 * Shows one stored picture in a labelled row, in one of two modes. In input mode the row is an
 * upload control that swaps the thumbnail for a spinner while it is busy and passes onChange
 * straight to the upload container. In preview mode nothing can be replaced, and the thumbnail
 * opens a preview instead. The key itself stays with the caller; only the busy flag is held here.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import {
  FieldRow,
  FieldText,
  fieldStyles,
  type ChosenLook,
  type EditableProps,
} from '@/blocks/components/field-row';
import { PreviewThumbnails, Thumbnail } from '@/blocks/components/thumbnail';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';

interface Props extends EditableProps, ChosenLook {
  /** Stored file key. */
  value?: string | null;
  /** Stands beside the picture, which another upload would replace. */
  uploadedText?: string;
  onChange?: (key: string) => void;
}

export function ImageRow(props: Props) {
  const { mode, value, uploadedText = '点击上传', pickerStyle, onChange } = props;
  const { pm } = usePage();
  // Set by the upload container through onBusy, and read only in input mode.
  const [isBusy, setBusy] = useState(false);
  // Shared by both modes, so that the row keeps its layout when the mode changes.
  const box = [fieldStyles.control, fieldStyles.line, { gap: pm(5) }, pickerStyle];
  return (
    <FieldRow {...props}>
      {mode === 'input' && (
        <TolvaneUploadContainer containerStyle={box} onBusy={setBusy} onChange={onChange}>
          {isBusy ? (
            <ActivityIndicator size="small" color={theme.colors.quiet} />
          ) : (
            !!value && <Thumbnail image={value} />
          )}
          <FieldText placeholder={props.placeholder} style={props.valueInputStyle}>
            {value && uploadedText}
          </FieldText>
        </TolvaneUploadContainer>
      )}
      {mode === 'preview' && (
        <View style={box}>
          {!!value && <PreviewThumbnails images={[value]} />}
          <FieldText lines={1} placeholder={props.previewPlaceholder} style={props.previewTextStyle}>
            {value && '已上传'}
          </FieldText>
        </View>
      )}
    </FieldRow>
  );
}

export const Tolvanec182377 = ImageRow;
