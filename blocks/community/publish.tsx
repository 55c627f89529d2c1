/*
 * Holds the parts that pages for writing a post have in common: the bar with the publish button,
 * the strip of pictures and the row that shows who may see the post. They are driven by props, and
 * taps and stored files go back to the page through its handlers. The one state kept here is
 * whether the strip is busy with an upload.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { qiniu } from '@/api/filters';
import type { FileChoice } from '@/blocks/components/choose-files';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { SendButton } from '@/blocks/shared/form/form-page';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Scope } from '@/records/community';
import type { MediaEntry } from '@/records/media';
import type { UploadData } from '@/records/stored-file';
import { ComNavBar } from '@/runtime/navigation-bar';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/** The navigation bar of a page on which something is written; its button publishes it. */
export function PublishBar({ label, onClick }: { label: string; onClick: Handler }) {
  const s = useStyles();
  return (
    <ComNavBar showChildren headerBackgroundColor={theme.colors.card}>
      <View style={s.bar}>
        <SendButton height={26} color={theme.colors.accent} onClick={onClick}>
          {label}
        </SendButton>
      </View>
    </ComNavBar>
  );
}

/**
 * The strip does not keep what it uploads. A file given to `onUpload` appears only when the owner
 * adds it to `pictures` and passes them in again.
 */
interface StripProps {
  pictures: readonly MediaEntry[];
  /** Gets each file once it is stored. */
  onUpload: (file: UploadData) => void;
  /** What can be added: pictures, up to nine at once, unless told. */
  choice?: FileChoice;
  /** Of a tile, in design units. */
  height?: number;
  /** The size spec of the pictures. */
  fop?: string;
}

/** Pictures side by side, and at their end a tile that adds more. */
export function PictureStrip(props: StripProps) {
  // `nine` is declared further down, which works because this body first runs after the whole
  // module has loaded.
  const { pictures, onUpload, choice = nine, height = 90, fop = 'e,600,600' } = props;
  const { pm, t } = usePage();
  const s = useStyles();
  // Set by the upload container. While it is true the tile shows a spinner and the `waiting` style
  // lets no touch through, so a second choice cannot start during the first.
  const [isBusy, setBusy] = useState(false);
  // Shared by the pictures and the adding tile, so they stay equal in size. Only the height
  // varies: with a height of 120 a tile is 120 high and still 90 wide, in design units.
  const tile = [s.tile, { height: pm(height) }];
  // Keys by index hold as long as pictures are only added at the end, as `handleUploadResponse`
  // does. Taking one out of the middle would move the later pictures to other keys.
  return (
    <Scroll horizontal showScrollbar bounces style={s.strip} contentStyle={s.tiles}>
      {pictures.map((picture, index) => (
        <Picture key={index} source={qiniu(picture.value, fop)} style={tile} />
      ))}
      <TolvaneUploadContainer
        {...choice}
        provider="default"
        accessibilityLabel={t('添加')}
        containerStyle={[tile, isBusy && s.waiting]}
        onBusy={setBusy}
        onResponse={onUpload}
      >
        {isBusy ? (
          <ActivityIndicator color={theme.colors.quiet} />
        ) : (
          <Icon name="plus" size={pm(24)} color={theme.colors.quiet} />
        )}
      </TolvaneUploadContainer>
    </Scroll>
  );
}

/**
 * The nine limits a single choice and takes no account of the pictures already in the strip.
 */
const nine: FileChoice = { zovurAccept: 'ActionSheet:Images', multiple: true, vuqappCount: 9 };

/** Who may see what is published. */
export function ScopeRow({ scope, onClick }: { scope: Scope; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // Only 'self' gets the lock; any other scope reads as public.
  const isOwn = scope === 'self';
  return (
    <Press style={s.scope} onClick={onClick}>
      <Icon name={isOwn ? 'lock' : 'browser'} size={pm(14)} />
      <Txt style={s.label}>{t(isOwn ? '仅自己可见' : '公开可见')}</Txt>
      <Icon name="chevron-right" size={pm(20)} color={theme.colors.quiet} />
    </Press>
  );
}

/**
 * A scroll view grows by default, so without `flexGrow: 0` the strip would take the free height of
 * the page. In `scope` the label's `flex: 1` pushes the chevron to the far edge.
 */
const useStyles = partStyles((pm) => ({
  bar: { width: '100%', alignItems: 'flex-end', paddingRight: pm(10) },

  strip: { flexGrow: 0 },
  tiles: { gap: pm(5), paddingVertical: pm(5), paddingHorizontal: pm(10) },
  tile: {
    width: pm(90),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(5),
    backgroundColor: '#f5f5f5',
  },
  waiting: { pointerEvents: 'none' },

  scope: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    height: pm(44),
    marginHorizontal: pm(10),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  label: { flex: 1, fontSize: pm(12) },
}));
