/*
 * Draws one post as a card in a list: its author, words, media and a foot with likes and comments.
 * `list` decides which of these show, so the same card serves the public lists, a member's page
 * and the member's own posts. The card keeps no state: likes and follows go out through the
 * callbacks, and what it shows changes when the list passes another row. Taps that lead to another
 * page are handled here. The topic chip and the foot are exported, so they can stand outside a
 * card too.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { dateformat, formatByTemplate, qiniu } from '@/api/filters';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Button } from '@/blocks/shared/page/button';
import { putRows } from '@/blocks/shared/page/handover';
import { publicName } from '@/blocks/shared/values/public-name';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Note, NoteRecord } from '@/records/community';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { openMember } from './actions';
import { Count } from './count';
import { VIOLET } from './feeds-parts';
import { MediaGrid } from './media-grid';
import { PostText } from './post-text';

interface Props {
  row: NoteRecord;
  /**
   * Whose posts the list holds: those of "all", those on one "topic", or those of one "member", who may be the
   * member's "own" self and then sees what the review has said.
   */
  list: 'all' | 'topic' | 'member' | 'own';
  onLike: Handler;
  /**
   * Without it no follow button is drawn, whatever the row's `follow_type` says.
   */
  onFollow?: Handler;
}

/** A post in a list: a tap on its text opens it. */
export function FeedCard({ row, list, onLike, onFollow }: Props) {
  const { p } = usePage();
  const s = useStyles();
  const { data } = row;
  // The row is put down before the page opens, so that the page can take it by its uuid at its
  // first load. In the other order it could look before the row is there. The comment count in the
  // foot opens the post the same way.
  const open = () => {
    putRows('feeds', [row]);
    p.app.goToPappUrl('zelnote_feeddetail', { uuid: row.uuid });
  };
  return (
    <View style={s.card}>
      {(list === 'all' || list === 'topic') && <AuthorLine row={row} onFollow={onFollow} />}
      <Press style={s.words} onClick={open}>
        {list === 'own' && <ReviewLines row={row} />}
        <TopicChip post={data} opens={list === 'all'} />
        <PostText brief text={data.description} />
      </Press>
      <MediaGrid media={data.images ?? []} />
      <PostFoot
        row={row}
        hidesTime={list === 'own'}
        isLiked={row.is_siteuser_like ?? false}
        onLike={onLike}
        onComment={open}
      />
    </View>
  );
}

/**
 * Offers the button only while `follow_type` is 'follow'; a member who is followed already has
 * another value there, and gets none.
 */
function AuthorLine({ row: { data, follow_type }, onFollow }: Pick<Props, 'row' | 'onFollow'>) {
  const { p, t } = usePage();
  const s = useStyles();
  // May be missing. The avatar and the name then get undefined, while the tap still finds the
  // profile, as it goes by `siteuser_id` in the post itself.
  const author = data.siteuser_id__toone;
  return (
    <View style={s.line}>
      <Press style={s.author} onClick={() => openMember(p, data.siteuser_id)}>
        <Avatar source={qiniu(author?._display_avatar, 'e,60,60')} size={35} />
        <Txt lines={1} style={s.name}>
          {t(publicName(author))}
        </Txt>
      </Press>
      {follow_type === 'follow' && onFollow && (
        <Button width={50} height={26} color={VIOLET} onClick={onFollow}>
          关注
        </Button>
      )}
    </View>
  );
}

/** When and where the post was written, and what the review has made of it. */
function ReviewLines({ row: { created, data } }: Pick<Props, 'row'>) {
  const { t } = usePage();
  const s = useStyles();
  // The remark needs both the state 'fail' and a text. `Boolean` turns an empty text into false,
  // because React Native does not accept a bare string outside a text element.
  return (
    <>
      <View style={s.line}>
        <Txt lines={1} style={s.when}>
          {`${dateformat(created, 'date')} ${t(data.location_name)}`}
        </Txt>
        <Txt style={s.state}>{t(data._state_display)}</Txt>
      </View>
      {data.state === 'fail' && Boolean(data.fail_remark) && (
        <Txt style={s.remark}>{formatByTemplate(t('驳回理由：${t1}'), { t1: data.fail_remark })}</Txt>
      )}
    </>
  );
}

/** What the post is about. */
export function TopicChip({ post, opens }: { post: Note; opens: boolean }) {
  const { p, t } = usePage();
  const s = useStyles();
  const topic = post.topic_uuid__toone;
  // Stands after the hooks, so that they run in the same order whether or not the post has a
  // topic.
  if (!topic) return null;
  const open = () => p.app.goToPappUrl('zelnote_topicdetail', { uuid: topic.uuid });
  // Without a handler the chip is only a label. The card does that in every list but 'all'.
  return (
    <Press style={s.chip} onClick={opens ? open : undefined}>
      <Txt lines={1} style={s.topic}>
        {formatByTemplate(t('# ${t1}'), { t1: topic.data.name })}
      </Txt>
    </Press>
  );
}

interface FootProps {
  row: NoteRecord;
  /**
   * Hides the place as well as the time. The card sets it for 'own', where the lines above the
   * text give both already.
   */
  hidesTime?: boolean;
  /** By the member. Until it is known, likes are not shown. */
  isLiked: boolean | undefined;
  onLike: Handler;
  onComment?: Handler;
  /** What else can be done with the post. */
  children?: ReactNode;
}

/** The line under a post. */
export function PostFoot(props: FootProps) {
  const { created, data } = props.row;
  const { hidesTime, isLiked, onLike, onComment, children } = props;
  const { t } = usePage();
  const s = useStyles();
  // The first text is drawn even when it has nothing to say: it takes the free width and so keeps
  // the counts at the right end.
  return (
    <View style={s.foot}>
      <Txt lines={1} style={s.when}>
        {!hidesTime && dateformat(created, 'recent')}
        {!hidesTime &&
          Boolean(data.location_name) &&
          `  ${formatByTemplate(t('发布于 ${t1}'), { t1: data.location_name })}`}
      </Txt>
      {isLiked !== undefined && (
        <Count
          quiet
          icon="heart"
          label="点赞"
          count={data.likes_count}
          color={isLiked && theme.colors.accent}
          onClick={onLike}
        />
      )}
      <Count quiet icon="comment" label="评论" count={data.comments_count} onClick={onComment} />
      {children}
    </View>
  );
}

/**
 * `author` and `name` may shrink, so a long name is cut and leaves room for the follow button.
 * `alignSelf` keeps the chip as wide as its words instead of the whole card.
 */
const useStyles = partStyles((pm) => ({
  card: {
    gap: pm(8),
    paddingTop: pm(12),
    paddingHorizontal: pm(10),
    borderBottomWidth: 0.5,
    borderBottomColor: '#f2f2f2',
    backgroundColor: theme.colors.card,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(10) },
  author: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  name: { flexShrink: 1, maxWidth: pm(180), fontSize: pm(13), fontWeight: '500' },

  words: { gap: pm(6) },
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: pm(8),
    paddingVertical: pm(4),
    borderRadius: pm(8),
    backgroundColor: '#f5f5f8',
  },
  topic: { fontSize: pm(10), color: VIOLET },
  state: { fontSize: pm(10), color: '#ff6600' },
  remark: {
    padding: pm(8),
    borderRadius: pm(5),
    backgroundColor: '#f5f5f5',
    fontSize: pm(11),
    lineHeight: pm(17),
    color: '#666666',
  },

  foot: { flexDirection: 'row', alignItems: 'center', gap: pm(14), height: pm(36) },
  when: { flex: 1, fontSize: pm(10), color: theme.colors.quiet },
}));
