/*
 * Lays out the page of one published item: an author bar, a scrolling thread with the item itself
 * as its header, and a strip at the bottom. It keeps no state of its own, but reads `view.state`,
 * sends comments, likes and follows to the store through `view.on`, and writes typed text straight
 * into `draft.comment` through `view.set`. `showInput` decides whether the strip holds the
 * caller's `foot` or the comment field.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Button } from '@/blocks/shared/page/button';
import { publicName } from '@/blocks/shared/values/public-name';
import { usePage } from '@/frame/page-context';
import type { ScreenView } from '@/frame/define-screen';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';
import type { Note, NoteMarks } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import { ComNavBar } from '@/runtime/navigation-bar';

import { openMember } from './actions';
import { CommentInput, CommentThread } from './comments';
import type { detailActions, DetailState } from './detail.store';

interface Props {
  /**
   * `item` is narrowed to a loaded record, since the author bar reads `item.data` without a check.
   * The caller must hold the page back until it is there.
   */
  view: Pick<ScreenView<DetailState, ReturnType<typeof detailActions>, object>, 'on' | 'set'> & {
    state: DetailState & { item: ServerRecord<Note> };
  };
  /** Stands in the navigation bar of the author's own. */
  own: ReactNode;
  avatarSize?: number;
  /** Of what follows the author. */
  color?: string;
  /** Comments are mere texts: they have no pictures, and nobody likes them. */
  plainComments?: boolean;
  /** Comments can be reported. */
  reportable?: boolean;
  /** Stands at the bottom, whatever is scrolled to, unless a comment is written there. */
  foot: ReactNode;
  children: ReactNode;
}

/** The page of what a member has published: its author in place of a title, and below it the comments. */
export function DetailPage({ view, plainComments, reportable, foot, children, ...bar }: Props) {
  // For an answer to an answer, `parent_uuid` is still the uuid of the top comment; the `reply`
  // action reads the two values as `eventData` and `eventData2`. Passing undefined for `onLike` or
  // the input's `onPicture` is what takes away the heart and the picture button. The input is
  // mounted only while `showInput` holds, so its `focus` can stay true: it asks for the focus
  // whenever it is opened.
  const { state, on, set } = view;
  const s = useStyles();
  return (
    <>
      <AuthorBar {...bar} item={state.item} summary={state.summary} onFollow={on('addFollows')} />
      <CommentThread
        comments={state.comments}
        reportable={reportable}
        header={children}
        refreshing={state.refresherTriggered}
        onRefresh={on('handlePullRefresh')}
        onRetry={on('loadComments')}
        onReply={(comment, parent_uuid) => on('reply', comment, parent_uuid)}
        onLike={plainComments ? undefined : (comment) => on('toggleCommentLike', comment)}
        onPicture={(image) => on('clickCommentImage', image)}
      />
      <View style={s.foot}>
        {state.showInput ? (
          <CommentInput
            focus
            draft={state.draft}
            onChange={set('draft.comment')}
            onConfirm={on('handleConfirm')}
            onPicture={plainComments ? undefined : on('handleImageUpdate')}
            onLeave={on('handleHideInput')}
          />
        ) : (
          foot
        )}
      </View>
    </>
  );
}

interface BarProps extends Pick<Props, 'own' | 'avatarSize' | 'color'> {
  item: ServerRecord<Note>;
  /** Null until the server has told it. */
  summary: NoteMarks | null;
  /**
   * Serves both the button that follows and the one shown once the author is followed, so the
   * action itself has to tell the two cases apart.
   */
  onFollow: Handler;
}

/**
 * While `summary` is null no follow type matches, and the right side stays empty. After that at
 * most one of the three fits: follow, followed, or `own` for the author.
 */
function AuthorBar(props: BarProps) {
  // An `avatarSize` or `color` that the caller leaves out arrives as undefined and takes its
  // default here. `color` tints only the button that follows; the other one is grey.
  const { item, summary, onFollow, own, avatarSize = 28, color = theme.colors.accent } = props;
  const { p, t } = usePage();
  const s = useStyles();
  // The author's record, where `siteuser_id` is the bare id. Without it the whole content of the
  // bar is left out, `own` included.
  const author = item.data.siteuser_id__toone;
  return (
    <ComNavBar showChildren systemBottomBarStyleType="translucent" headerBackgroundColor={theme.colors.card}>
      {author && (
        <View style={s.bar}>
          <Press style={s.author} onClick={() => openMember(p, item.data.siteuser_id)}>
            <Avatar source={qiniu(author._display_avatar, 'e,60,60')} size={avatarSize} />
            <Txt lines={1} style={s.name}>
              {t(publicName(author))}
            </Txt>
          </Press>
          {summary?.follow_type === 'follow' && (
            <Button look="outlined" height={20} color={color} onClick={onFollow}>
              关注
            </Button>
          )}
          {summary?.follow_type === 'followed' && (
            <Button look="outlined" height={20} color={theme.colors.quiet} onClick={onFollow}>
              已关注
            </Button>
          )}
          {summary?.follow_type === 'self' && own}
        </View>
      )}
    </ComNavBar>
  );
}

/** In place of the input while nobody writes a comment. */
export function CommentPill({ onClick }: { onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.pill} onClick={onClick}>
      <Icon name="edit" size={pm(12)} color={theme.colors.quiet} />
      <Txt lines={1} style={s.hint}>
        {t('说点什么...')}
      </Txt>
    </Press>
  );
}

/**
 * The height of `foot` is fixed at pm(40), so the list above does not move when the comment field,
 * pm(30) high, takes the place of what stood there.
 */
const useStyles = partStyles((pm) => ({
  /** Clear of the arrow. */
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    gap: pm(10),
    paddingLeft: pm(36),
    paddingRight: pm(16),
  },
  author: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  name: { flexShrink: 1, fontSize: pm(12) },

  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: pm(40),
    paddingHorizontal: pm(10),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },

  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(5),
    height: pm(24),
    paddingHorizontal: pm(10),
    borderRadius: pm(12),
    backgroundColor: '#f2f2f2',
  },
  hint: { flex: 1, fontSize: pm(11), color: theme.colors.quiet },
}));
