/*
 * Lets the writer of a post choose its media, pictures or one video, and shows what is chosen. The
 * first entry decides the view: an empty tile that opens a popup, a grid of pictures, or the video
 * beside a tile that replaces it. The media belong to the caller: changes go out through
 * `onChange`, and stored files through the function that `onUpload` returns for their type. Only
 * the open popup and the number of running uploads are kept here.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { qiniu } from '@/api/filters';
import type { FileChoice } from '@/blocks/components/choose-files';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { RemoveBadge } from '@/blocks/shared/form/remove-badge';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { MediaEntry } from '@/records/media';
import type { UploadData } from '@/records/stored-file';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { VideoTile } from './video-tile';

type MediaType = MediaEntry['type'];

/**
 * `satisfies` makes sure that each media type has an entry, so `choices[type]` is never undefined.
 * Only pictures can be chosen several at a time.
 */
const choices = {
  image: { zovurAccept: 'ActionSheet:Images', multiple: true, vuqappCount: 9 },
  video: { zovurAccept: 'ActionSheet:Videos', zovurExtension: 'video/mp4' },
} satisfies Record<MediaType, FileChoice>;

interface UploadProps {
  /** Gets each file once it is stored. */
  onUpload: (type: MediaType) => (file: UploadData) => void;
}

interface MediaProps extends UploadProps {
  /** Pictures, or one video. */
  media: MediaEntry[];
  /**
   * Removing the video passes an empty list; once the caller hands that back, the empty tile
   * returns.
   */
  onChange: (media: MediaEntry[]) => void;
}

/** What the post shows beside its text. */
export function PostMedia({ media, onChange, onUpload }: MediaProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  const [isChoosing, setChoosing] = useState(false);
  const [uploads, setUploads] = useState(0);
  // Adds to the latest number, so that two reports before a render both count. Each true needs one
  // false after it: two starts and one end go 0, 1, 2, 1, and the spinner stays. A missing end
  // would keep it turning and the empty tile closed to taps.
  const count = (busy: boolean) => setUploads((before) => before + (busy ? 1 : -1));
  const [first] = media;
  // Shared by the empty tile and the one that replaces a video, so both show a running upload
  // alike.
  const add = uploads ? (
    <ActivityIndicator color={theme.colors.quiet} />
  ) : (
    <Icon name="plus" size={pm(24)} color={theme.colors.quiet} />
  );
  // While something uploads, the empty tile has no handler, and the popup cannot be opened for a
  // second choice.
  return (
    <>
      {!first && (
        <Press style={[s.tile, s.square]} onClick={uploads ? undefined : () => setChoosing(true)}>
          {add}
          {!uploads && <Txt style={s.caption}>{t('图片/视频')}</Txt>}
        </Press>
      )}
      {first?.type === 'image' && (
        <PictureGrid value={media} size={90} busy={uploads > 0} onChange={onChange} onBusy={count} />
      )}
      {first?.type === 'video' && (
        <View style={s.video}>
          <View style={s.tiles}>
            <View>
              <VideoTile video={first} style={s.tall}>
                <Picture source={qiniu(first.poster, 'e,270,480')} style={s.tall} />
              </VideoTile>
              <RemoveBadge label="删除视频" onClick={() => onChange([])} />
            </View>
            <TolvaneUploadContainer
              {...choices.video}
              provider="default"
              accessibilityLabel={t('更换视频')}
              containerStyle={[s.tile, s.tall, uploads > 0 && s.waiting]}
              onBusy={count}
              onResponse={onUpload('video')}
            >
              {add}
            </TolvaneUploadContainer>
          </View>
          <Txt style={s.hint}>{t('建议拍摄或者上传 20M 以内 MP4 格式的视频')}</Txt>
        </View>
      )}
      <Popup position="center" value={isChoosing} onValueChange={setChoosing}>
        <MediaChoice
          onUpload={onUpload}
          onBusy={(busy) => {
            // Counted in `PostMedia` and not in the popup's content, so the number holds after the
            // popup has closed.
            count(busy);
            // Runs for both reports: the start closes the popup, the end finds it closed.
            setChoosing(false);
          }}
        />
      </Popup>
    </>
  );
}

/**
 * `type` picks the file choice and the upload handler. The words are translated only when drawn,
 * as `t` comes from a hook.
 */
const kinds: { type: MediaType; icon: IconName; name: string; note?: string }[] = [
  { type: 'image', icon: 'picture', name: '图片' },
  { type: 'video', icon: 'video', name: '视频', note: '20M以内MP4格式' },
];

interface ChoiceProps extends UploadProps {
  /** True once files are chosen, false when the last of them is stored or lost. */
  onBusy: (busy: boolean) => void;
}

/** Takes the first pictures, or a video. */
function MediaChoice({ onUpload, onBusy }: ChoiceProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  // `onUpload(type)` is called while rendering; what it returns is the handler that gets each
  // file.
  return (
    <View style={s.box}>
      {kinds.map(({ type, icon, name, note }) => (
        <TolvaneUploadContainer
          key={type}
          {...choices[type]}
          provider="default"
          containerStyle={[s.tile, s.kind]}
          onBusy={onBusy}
          onResponse={onUpload(type)}
        >
          <Icon name={icon} size={pm(20)} />
          <Txt style={s.name}>{t(name)}</Txt>
          {note && <Txt style={s.hint}>{t(note)}</Txt>}
        </TolvaneUploadContainer>
      ))}
    </View>
  );
}

/**
 * `waiting` blocks taps on the tile that replaces a video while an upload runs, as that tile has
 * no handler here to leave out. `tall` sizes both the poster and that tile, so they stand level.
 */
const useStyles = partStyles((pm) => ({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(5),
    borderRadius: pm(5),
    backgroundColor: '#f5f5f5',
  },
  square: { width: pm(90), height: pm(90) },
  tall: { width: pm(90), height: pm(160), borderRadius: pm(5) },
  waiting: { pointerEvents: 'none' },
  caption: { fontSize: pm(10), color: theme.colors.quiet },

  video: { gap: pm(8) },
  tiles: { flexDirection: 'row', gap: pm(8) },
  hint: { fontSize: pm(9), color: '#ff6600' },

  box: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    width: pm(230),
    paddingVertical: pm(25),
    borderRadius: pm(theme.radius),
    backgroundColor: theme.colors.card,
  },
  kind: { width: pm(80), height: pm(80) },
  name: { fontSize: pm(12) },
}));
