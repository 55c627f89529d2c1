/*
 * Builds the detail screen for one type of published item by joining the shared store to the
 * shared page layout. The store gets the calls that load and delete a note; the layout gets the
 * design's `content` with a comment heading below it, a delete button for the author's own bar,
 * and a row of actions for the foot. Taps go back to the store, and the changed state is drawn
 * again from `render`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Button } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Note, NoteMarks } from '@/records/community';
import type { SiteUser } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { CommentCount } from './comments';
import { Count } from './count';
import { CommentPill, DetailPage } from './detail-page';
import { detailActions, detailState, type DetailState } from './detail.store';

interface Design {
  type: string;
  /** What stands above the comments. */
  content: (item: ServerRecord<Note>) => ReactNode;
  /** Comments can be reported. */
  reportable?: boolean;
}

/** The page of a note or an article: its author, all of it, the comments on it, and what a member can do. */
export const detailScreen = ({ type, content, reportable }: Design) =>
  defineScreen<DetailState>()({
    type,
    navBar: null,
    ground: theme.colors.card,
    needs: ['item'],

    workflowStoreOptionsFactory: (p) => ({
      actions: {
        onCreateState: detailState,
        ...detailActions(p, {
          rows: 'notes',
          // The two calls name the same kind of value differently: `uuid` to load, `notes_uuid` to
          // delete.
          load: (uuid) => p.app.run('zelnote_notes_web.detail', { uuid }),
          remove: (notes_uuid) => p.app.run('zelnote_notes_web.delete', { notes_uuid }),
        }),
      },
    }),

    render: (view) => {
      const { state, on } = view;
      // `item` is read below without a null check and relies on `needs` above to name it as
      // required. `summary` and `siteuser` may still be null here, and the parts that get them
      // allow for it.
      const { item, summary, siteuser } = state;
      return (
        <DetailPage
          view={view}
          reportable={reportable}
          own={
            <Button look="outlined" height={20} color={theme.colors.quiet} onClick={on('deleteNotes')}>
              删除
            </Button>
          }
          foot={
            <ActionRow
              note={item.data}
              summary={summary}
              onComment={on('addComment')}
              onLike={on('toggleLikes')}
              onStar={on('toggleStars')}
            />
          }
        >
          {content(item)}
          <CommentHead count={item.data.comments_count} siteuser={siteuser} onClick={on('addComment')} />
        </DetailPage>
      );
    },
  });

interface RowProps {
  note: Note;
  summary: NoteMarks | null;
  onComment: Handler;
  onLike: Handler;
  onStar: Handler;
}

/** What can be done with it, under the page. */
function ActionRow({ note, summary, onComment, onLike, onStar }: RowProps) {
  const s = useStyles();
  // The numbers come from the note, the member's own marks from `summary`, so the counts can be
  // drawn before the marks are known.
  const { likes_count, stars_count, comments_count } = note;
  // With `summary` null the empty object leaves both marks undefined, so `Count` gets no colour
  // and draws a plain, unfilled icon. Once `is_siteuser_like` is true the heart gets the accent
  // colour and is filled, while the number beside it stays plain.
  const { is_siteuser_like: isLiked, is_siteuser_star: isStarred } = summary ?? {};
  return (
    <View style={s.actions}>
      <CommentPill onClick={onComment} />
      <Count
        icon="heart"
        label="点赞"
        count={likes_count}
        color={isLiked && theme.colors.accent}
        onClick={onLike}
      />
      <Count icon="star" label="收藏" count={stars_count} color={isStarred && '#ffb400'} onClick={onStar} />
      <Count icon="comment" label="评论" count={comments_count} onClick={onComment} />
    </View>
  );
}

interface HeadProps {
  count: number;
  /** Who is signed in; visitors are not asked to write. */
  siteuser: SiteUser | null;
  /**
   * Runs `addComment`, as do the pill and the comment count in the foot, and so brings back a
   * comment already begun on this item. The picture icon lies inside the same press area: a tap on
   * it opens the input and chooses no picture.
   */
  onClick: Handler;
}

function CommentHead({ count, siteuser, onClick }: HeadProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.head}>
      <CommentCount count={count} style={s.count} />
      {siteuser && (
        <View style={s.line}>
          <Avatar source={qiniu(siteuser._display_avatar, 'e,60,60')} size={28} />
          <Press style={s.pill} onClick={onClick}>
            <Txt lines={1} style={s.hint}>
              {t('说点什么...')}
            </Txt>
            <Icon name="picture" size={pm(14)} color={theme.colors.quiet} />
          </Press>
        </View>
      )}
    </View>
  );
}

/**
 * `actions` is as wide as the comment field that takes its place, pm(300), and as high as the foot
 * around it, pm(40).
 */
const useStyles = partStyles((pm) => ({
  actions: { flexDirection: 'row', alignItems: 'center', gap: pm(10), width: pm(300), height: pm(40) },

  head: { padding: pm(10), gap: pm(10) },
  count: { fontSize: pm(12) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(28),
    paddingHorizontal: pm(12),
    borderRadius: pm(14),
    backgroundColor: '#f2f2f2',
  },
  hint: { flex: 1, fontSize: pm(11), color: theme.colors.quiet },
}));
