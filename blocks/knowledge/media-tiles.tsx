/*
 * Lays out small square tiles for stored pictures and videos, and tiles to upload more.
 * `MediaTiles` turns files into stored keys and opens the tapped one: a video on its own page, a
 * picture in a preview of all its neighbours. `UploadTile` wraps the upload container and holds
 * the one piece of state here, whether a file is on its way. `CoverTiles` joins the two for a
 * single picture, with the upload tile as the last child of the row.
 */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { qiniu } from '@/api/filters';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { RemoveBadge } from '@/blocks/shared/form/remove-badge';
import { fileFacts, NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { FileEntry } from '@/records/stored-file';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface MediaTilesProps {
  kind: 'image' | 'video';
  /**
   * Read again at every render; the tiles keep no copy, so a removed file goes once the owner
   * passes a shorter list.
   */
  files: readonly FileEntry[];
  /** Gets the place of the one to take away. */
  onRemove?: (index: number) => void;
  /** Stands behind the last tile. */
  children?: ReactNode;
}

/** Pictures or videos side by side; a tap shows one in full. */
export function MediaTiles({ kind, files, onRemove, children }: MediaTilesProps) {
  const { p, pm, t } = usePage();
  const s = useStyles();
  // Same order as `files`, so an index fits both. A file without a key becomes an empty string.
  // React uses these as keys too, so the files need different ones. The list is made before the
  // loop because the preview of one picture needs all of them.
  const keys = files.map((file) => fileFacts(file).key ?? '');
  return (
    <View style={s.tiles}>
      {files.map((file, index) => {
        // The bare key goes to the video page, while pictures pass through `qiniu`. `current` is
        // built by the same call as the entries of `urls`, so that it equals one of them.
        const key = keys[index];
        return (
          <View key={key}>
            {kind === 'video' ? (
              <Press
                accessibilityLabel={t('播放视频')}
                style={[s.tile, s.video]}
                onClick={() => p.app.goToPappUrl('video', { url: key })}
              >
                <Icon name="play" filled size={pm(20)} color="#ffffff" />
              </Press>
            ) : (
              <Press
                accessibilityLabel={t('查看图片')}
                onClick={() => p.previewImage({ urls: keys.map((one) => qiniu(one)), current: qiniu(key) })}
              >
                <Picture source={qiniu(key, 'e,300,300')} style={s.tile} />
              </Press>
            )}
            {onRemove && (
              <RemoveBadge
                label={kind === 'video' ? '删除视频' : '删除图片'}
                onClick={() => onRemove(index)}
              />
            )}
          </View>
        );
      })}
      {children}
    </View>
  );
}

/**
 * Taken from the container itself, so the types of the props below follow it when it changes.
 */
type Upload = ComponentProps<typeof TolvaneUploadContainer>;
/**
 * Just these props of the container can be set from outside. Provider, style and the wrapped
 * `onBusy` stay with the tile.
 */
interface UploadTileProps extends Pick<
  Upload,
  'zovurAccept' | 'onChange' | 'onResponseAll' | 'onBusy' | 'onProgress'
> {
  icon: IconName;
  label: string;
}

/** Takes one file at a time, and shows that it is on its way. */
export function UploadTile({ icon, label, onBusy, ...upload }: UploadTileProps) {
  // `onBusy` is taken out of the spread in the signature, because the tile listens to it as well;
  // the rest goes to the container unchanged.
  const { pm, t } = usePage();
  const s = useStyles();
  // Follows what the container reports. While true, the icon gives way to a spinner and the
  // `waiting` style takes no touches, so a second upload cannot be started by a tap.
  const [isBusy, setBusy] = useState(false);
  return (
    <TolvaneUploadContainer
      provider="default"
      {...upload}
      containerStyle={[s.tile, isBusy && s.waiting]}
      onBusy={(busy) => {
        // The tile's own state comes first, then the caller is told, if there is one.
        setBusy(busy);
        onBusy?.(busy);
      }}
    >
      {isBusy ? (
        <ActivityIndicator color={theme.colors.quiet} />
      ) : (
        <Icon name={icon} size={pm(20)} color={theme.colors.quiet} />
      )}
      <Txt lines={1} style={s.caption}>
        {t(label)}
      </Txt>
    </TolvaneUploadContainer>
  );
}

/**
 * Icon and label are fixed by the cover tile. `onResponseAll` is left out too, so a caller learns
 * of the new file through `onChange`.
 */
interface CoverTilesProps extends Omit<UploadTileProps, 'icon' | 'label' | 'onResponseAll'> {
  /** Stored file key. */
  image: string;
}

/** The cover, and the tile that replaces it. */
export const CoverTiles = ({ image, ...upload }: CoverTilesProps) => {
  // `NO_IMAGE` stands for "no cover yet". It must not reach `MediaTiles`, which would draw it as a
  // picture; an empty list leaves the upload tile alone, with the words for choosing instead of
  // replacing.
  const isThere = image !== NO_IMAGE;
  return (
    <MediaTiles kind="image" files={isThere ? [{ key: image }] : []}>
      <UploadTile {...upload} icon="picture" label={isThere ? '点击覆盖' : '选择封面'} />
    </MediaTiles>
  );
};

const useStyles = partStyles((pm) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) },
  tile: {
    width: pm(56),
    height: pm(56),
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(4),
    borderRadius: pm(5),
    backgroundColor: '#f5f5f5',
  },
  video: { backgroundColor: '#444444' },
  waiting: { pointerEvents: 'none' },
  caption: { fontSize: pm(9), color: theme.colors.quiet },
}));
