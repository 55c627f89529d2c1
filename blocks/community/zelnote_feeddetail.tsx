/*
 * Shows one post with its comments, and lets its author delete it. The store is made of the shared
 * detail state and actions, to which this page adds only the server operations for loading and
 * removing a post. `item` carries the post itself and `summary` what the server says about the
 * reader's relation to it, so the post can be drawn while the summary is still null.
 */
import { View } from 'react-native';

import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Note, NoteMarks } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { CommentPill, DetailPage } from './detail-page';
import { detailActions, detailState, type DetailState } from './detail.store';
import { PostFoot, TopicChip } from './feed-card';
import { PublishButton, VIOLET } from './feeds-parts';
import { MediaGrid } from './media-grid';
import { PostText } from './post-text';

/**
 * `render` reads `item.data` without a check, so it counts on `item` being there; that is why
 * `needs` names it.
 */
export const ScreenAppkelvorazelnotefeeddetail = defineScreen<DetailState>()({
  type: '539416',
  navBar: null,
  ground: theme.colors.card,
  needs: ['item'],

  // The store options are built from `p`, because both operations run through `p.app`. `rows`
  // names the kind of list that these posts belong to.
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: detailState,
      ...detailActions(p, {
        rows: 'feeds',
        load: (uuid) => p.app.run('zelnote_feeds_web.detail', { uuid, state: '' }),
        remove: (notes_uuid) => p.app.run('zelnote_feeds_web.delete', { notes_uuid }),
      }),
    },
  }),

  createStyles: (pm) => ({
    state: { flexShrink: 0, fontSize: pm(11), color: '#ff6600' },
    heading: { paddingTop: pm(12), paddingHorizontal: pm(10), fontSize: pm(13), fontWeight: 'bold' },
  }),

  render: (view) => {
    const { state, on, s, t } = view;
    // The button for a new post gives way while the comment input is open, and comes back as soon
    // as `showInput` is false.
    const { item, summary } = state;
    return (
      <>
        <DetailPage
          plainComments
          view={view}
          avatarSize={35}
          color={VIOLET}
          own={<Txt style={s.state}>{t(item.data._state_display)}</Txt>}
          foot={<CommentPill onClick={on('addComment')} />}
        >
          <Post item={item} summary={summary} onLike={on('toggleLikes')} onDelete={on('deleteNotes')} />
          <Txt style={s.heading}>{t('评论')}</Txt>
        </DetailPage>
        {!state.showInput && <PublishButton />}
      </>
    );
  },
});

interface PostProps {
  item: ServerRecord<Note>;
  /** Null until the server has told it. */
  summary: NoteMarks | null;
  onLike: Handler;
  onDelete: Handler;
}

/**
 * The delete button depends on `follow_type` being 'self'. With a null summary the optional
 * chaining yields undefined, so the button stays away until the server has confirmed the author,
 * and isLiked is undefined for as long. A post without images passes an empty list to MediaGrid.
 */
function Post({ item, summary, onLike, onDelete }: PostProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { data } = item;
  return (
    <View style={s.post}>
      <TopicChip opens post={data} />
      <PostText text={data.description} />
      <MediaGrid media={data.images ?? []} />
      <PostFoot row={item} isLiked={summary?.is_siteuser_like} onLike={onLike}>
        {summary?.follow_type === 'self' && (
          <Press style={s.delete} onClick={onDelete}>
            <Icon name="trash" size={pm(15)} color={theme.colors.quiet} />
            <Txt style={s.deleteText}>{t('删除')}</Txt>
          </Press>
        )}
      </PostFoot>
    </View>
  );
}

/**
 * The delete button takes the full height of the row it stands in, which makes the area to press
 * larger than its icon and word.
 */
const useStyles = partStyles((pm) => ({
  post: {
    gap: pm(8),
    marginHorizontal: pm(10),
    paddingTop: pm(10),
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.hairline,
  },
  delete: { flexDirection: 'row', alignItems: 'center', gap: pm(4), height: '100%' },
  deleteText: { fontSize: pm(11), color: theme.colors.quiet },
}));
