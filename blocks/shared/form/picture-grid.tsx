import { useLayoutEffect, useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { qiniu } from '@/api/filters';
import type { FileChoice } from '@/blocks/components/choose-files';
import { toMediaEntry } from '@/blocks/components/field-values';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { RemoveBadge } from '@/blocks/shared/form/remove-badge';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { MediaEntry } from '@/records/media';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

const manyPictures: FileChoice = {
  multiple: true,
  vuqappCount: 9,
  zovurAccept: 'ActionSheet:Images',
  beforeModalBody: '是否允许使用相机拍照上传图片？',
};

interface Props {
  /** The newest first. */
  value: readonly MediaEntry[];
  /** Gets all pictures after an upload or a deletion; without it they are only shown. */
  onChange?: (pictures: MediaEntry[]) => void;
  /** What the last tile offers. */
  choice?: FileChoice;
  /** More pictures are on their way, chosen elsewhere. */
  busy?: boolean;
  /** True when an upload begins, false when it has ended. */
  onBusy?: (busy: boolean) => void;
  /** Of a tile, in design units. */
  size?: number;
}

/** Pictures in tiles. A tap shows them in full, a badge takes one away, and the last tile adds more. */
export function PictureGrid(props: Props) {
  const { value, onChange, choice = manyPictures, busy: isBusy, onBusy, size = 65 } = props;
  const { p, pm, t } = usePage();
  const s = useStyles();
  const tile = [s.tile, { width: pm(size), height: pm(size) }];
  const [uploads, setUploads] = useState(0);
  const change = useChange(value, onChange);
  const show = (picture: MediaEntry) =>
    p.previewImage({ urls: value.map((entry) => qiniu(entry.value)), current: qiniu(picture.value) });
  return (
    <View style={s.grid}>
      {(isBusy || uploads > 0) && (
        <View style={tile}>
          <ActivityIndicator color={theme.colors.quiet} />
        </View>
      )}
      {value.map((picture, index) => (
        <View key={`${value.length - index}:${picture.value}`}>
          <Press accessibilityLabel={t('查看图片')} onClick={() => show(picture)}>
            <Picture source={qiniu(picture.value, 'e,200,200')} style={tile} />
          </Press>
          {onChange && (
            <RemoveBadge
              label="删除图片"
              onClick={() => change((pictures) => pictures.filter((other) => other !== picture))}
            />
          )}
        </View>
      ))}
      {onChange && (
        <TolvaneUploadContainer
          {...choice}
          provider="default"
          containerStyle={tile}
          onBusy={(busy) => {
            setUploads((count) => count + (busy ? 1 : -1));
            onBusy?.(busy);
          }}
          onResponse={(file) => change((pictures) => [toMediaEntry(file), ...pictures])}
        >
          <Icon name="plus" size={pm(20)} color={theme.colors.quiet} />
          <Txt style={s.caption}>{t('上传图片')}</Txt>
        </TolvaneUploadContainer>
      )}
    </View>
  );
}

/** Changes what the grid holds: two uploads may end before the screen has drawn the first one. */
function useChange(value: Props['value'], onChange: Props['onChange']) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  }, [value]);
  return (changed: (pictures: Props['value']) => MediaEntry[]) => {
    const pictures = changed(latest.current);
    latest.current = pictures;
    onChange?.(pictures);
  };
}

const useStyles = partStyles((pm) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(5),
    borderRadius: pm(5),
    backgroundColor: '#f5f5f5',
  },
  caption: { fontSize: pm(10), color: theme.colors.quiet },
}));
