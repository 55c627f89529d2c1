/*
 * Serves notes, their comments and the marks members leave on them, shaped for whoever asks. A
 * stored note goes out through shownNote and a comment through shownComment, which add author,
 * marks and counts from other tables. Permissions rest on followType and blockType, both seen from
 * the asking member: lists leave out the authors that shutOut names, while commenting, marking and
 * following call refuseIfShutOut before anything is stored. Likes and stars also keep a running
 * count on the item, which submitMark changes along with the mark.
 */
import { memberWith, withAuthor } from '@/dev-server/operations/member';
import { ownConfig } from '@/dev-server/operations/member-config';
import { Refusal } from '@/dev-server/protocol';
import type { RecordStore } from '@/dev-server/record-store';
import type { Mark, StoredComment } from '@/dev-server/samples/community';
import { coverOf, type StoredNote } from '@/dev-server/samples/note';
import type { Handlers, Session } from '@/dev-server/session';
import type {
  Comment,
  FollowType,
  Note,
  NoteDetail,
  NoteForm,
  NoteMarks,
  NoteRecord,
} from '@/records/community';
import type { Operations } from '@/records/operations';
import type { BlockType } from '@/records/profile';
import type { ServerRecord } from '@/records/reply';

const isMarked = (marks: RecordStore<Mark>, { member }: Session, item_uuid: string) =>
  member !== null && marks.of(member).where({ item_uuid }).all().length > 0;

/**
 * The relation as the asking member sees it; a guest gets 'follow', and the member's own id gives
 * 'self' without a look at the table.
 */
export function followType(siteuser_id: number, { member, follows }: Session): FollowType {
  if (!member) return 'follow';
  if (member.id === siteuser_id) return 'self';
  return follows.of(member).where({ to_siteuser_id: siteuser_id }).all().length ? 'followed' : 'follow';
}

export function blockType(siteuser_id: number, { member, blocks }: Session): BlockType {
  if (!member) return 'block';
  if (member.id === siteuser_id) return 'self';
  if (blocks.of(member).where({ to_siteuser_id: siteuser_id }).all().length) return 'blocked';
  // The opposite direction is looked at last, so when both have shut each other out the answer is
  // 'blocked'.
  const isShutOut = blocks.where({ siteuser_id, to_siteuser_id: member.id }).all().length > 0;
  return isShutOut ? 'reverse_blocked' : 'block';
}

const marksOf = ({ uuid, data }: ServerRecord<StoredNote>, session: Session): NoteMarks => ({
  follow_type: followType(data.siteuser_id, session),
  is_siteuser_like: isMarked(session.likes, session, uuid),
  is_siteuser_star: isMarked(session.stars, session, uuid),
});

/** A note as the app gets it. Of the marks it has those that the list asks for by "with_" and their name. */
export function shownNote(note: ServerRecord<StoredNote>, session: Session, asked: object = {}): NoteRecord {
  // Counted afresh with the answers included, unlike likes and stars, whose counts are kept on the
  // note.
  const comments_count = session.comments.where({ item_uuid: note.uuid }).all().length;
  // The presence of the key decides, not its value: { with_is_siteuser_like: true } keeps
  // is_siteuser_like and drops the other two. With nothing asked, all three are left out.
  const marks = Object.entries(marksOf(note, session)).filter(([mark]) => `with_${mark}` in asked);
  const { data, ...record } = withAuthor(note, session);
  return {
    ...record,
    ...(Object.fromEntries(marks) as object),
    data: { ...data, ...postParts(data, session), comments_count },
  };
}

const stateNames = { audit: '审核中', pass: '已通过', fail: '已驳回' };

/**
 * A note without a state or a topic gets no key for it at all.
 */
const postParts = ({ topic_uuid, state }: StoredNote, { topics }: Session): Partial<Note> => ({
  ...(state && { _state_display: stateNames[state] }),
  ...(topic_uuid && { topic_uuid__toone: topics.get(topic_uuid) }),
});

/** A comment as the app gets it, with its answers, the oldest first. */
function shownComment(comment: ServerRecord<StoredComment>, session: Session): ServerRecord<Comment> {
  const { comments, likes } = session;
  const { uuid, created, data } = comment;
  const person = (id: number | null) => memberWith(id, session)?.data.siteuser_id__toone;
  const author = person(data.siteuser_id);
  // In a thread under comment A, an answer to A has A in both fields and names nobody; an answer
  // to B within that thread has B against A, so the person addressed is named.
  const isToAnswer = data.to_comments_uuid !== data.parent_uuid;
  // The time shown loses its year and seconds. Answers go through this same function, which ends
  // at comments that nobody has answered.
  return {
    ...comment,
    data: {
      ...data,
      _is_siteuser_like: isMarked(likes, session, uuid),
      _display_nickname: author?._hide_mobile_nickname ?? '',
      _display_avata: author?._display_avatar ?? null,
      _display_created: created.slice(5, 16).replace('T', ' '),
      _display_to_name: isToAnswer ? person(data.to_siteuser_id)?._hide_mobile_nickname : undefined,
      replys: comments
        .where({ parent_uuid: uuid })
        .page({ order_by: 'id' }, (answer) => shownComment(answer, session)).objects,
    },
  };
}

/** Where one has shut out the other, neither learns more of them than that. */
export function refuseIfShutOut(siteuser_id: number, session: Session) {
  const relation = blockType(siteuser_id, session);
  if (relation === 'blocked') throw new Refusal('您已拉黑对方');
  if (relation === 'reverse_blocked') throw new Refusal('您已被对方拉黑');
}

/** Members choose who may comment on what they publish. */
function refuseUnwelcomeComment(siteuser_id: number, session: Session) {
  const { member, follows, memberConfigs } = session;
  if (member?.id === siteuser_id) return;
  refuseIfShutOut(siteuser_id, session);
  // Without a stored setting the type is undefined, none of the tests below matches and the
  // comment is allowed.
  const [config] = memberConfigs.where({ siteuser_id }).all();
  const type = config?.data.comment_privacy_type;
  // This says that the author follows the commenter, which is enough for 'follows'; 'friends' also
  // needs the commenter to follow the author, which followType tells.
  const isFollowed = follows.where({ siteuser_id, to_siteuser_id: member?.id }).all().length > 0;
  if (type === 'none') throw new Refusal('对方不允许评论');
  if (type === 'follows' && !isFollowed) throw new Refusal('对方只允许其关注的人评论');
  if (type === 'friends' && !(isFollowed && followType(siteuser_id, session) === 'followed'))
    throw new Refusal('对方只允许互相关注的人评论');
}

/** Turns over what a member has marked, and counts it where the item is kept. */
function submitMark<Count extends 'likes_count' | 'stars_count'>(
  marks: RecordStore<Mark>,
  items: RecordStore<Record<Count | 'siteuser_id', number>>,
  count: Count,
  { item_uuid, target_state }: { item_uuid: string; target_state?: boolean },
  session: Session,
) {
  const own = marks.of(session.member).where({ item_uuid });
  const item = items.get(item_uuid).data;
  // Only an explicit false, which takes a mark back, gets past a block; an undefined target is
  // checked even if the toggle would remove the mark.
  if (target_state !== false) refuseIfShutOut(item.siteuser_id, session);
  // Rows are counted before and after the toggle, so the total moves by what really changed: 0
  // then 1 adds one, 1 then 0 takes one off, and a request that changes no row adds nothing.
  const before = own.all().length;
  const isOn = own.toggle(target_state);
  // Changes the item's data in place, so get() has to yield the stored object and not a copy.
  item[count] += own.all().length - before;
  return isOn;
}

/** Whom the member has shut out, and who has shut out the member: lists leave out what they have published. */
function shutOut({ member, blocks }: Session) {
  if (!member) return [];
  const byMember = blocks.of(member).all();
  const ofMember = blocks.where({ to_siteuser_id: member.id }).all();
  // Covers both directions: if member 1 has shut out 2, and 3 has shut out 1, member 1 gets [2,
  // 3]. An id occurs twice when the block is mutual.
  return [
    ...byMember.map(({ data }) => data.to_siteuser_id),
    ...ofMember.map(({ data }) => data.siteuser_id),
  ];
}

/** A list of some of the notes. */
export const notePage = (
  notes: Session['notes'],
  session: Session,
  query: Parameters<Operations['zelnote_notes_web.list_public']>[0],
) => ({
  ...notes.page(
    { ...query, filters: { ...query.filters, data__siteuser_id__notin: shutOut(session) } },
    (note) => shownNote(note, session, query),
  ),
  member_config: query.with_member_config && session.member ? ownConfig(session) : null,
});

/** Those of whom the member follows. */
export const followedNotes = (notes: Session['notes'], session: Session, asked: object) =>
  notes
    .all({ data__siteuser_id__notin: shutOut(session) })
    .filter(({ data }) => followType(data.siteuser_id, session) === 'followed')
    .map((note) => shownNote(note, session, asked));

export function noteDetail(uuid: string, session: Session): NoteDetail {
  const note = session.notes.get(uuid);
  const summary = marksOf(note, session);
  // A note that has no state counts as passed.
  const { scope, state = 'pass' } = note.data;
  // Private notes, and those in audit or rejected, open for their author alone, who is recognised
  // by 'self'. Anyone else is told that the record does not exist.
  if ((scope === 'self' || state !== 'pass') && summary.follow_type !== 'self')
    throw new Refusal('记录不存在');
  // No marks are asked of shownNote here, because summary carries all three.
  return { object: shownNote(note, session), siteuser: session.member, summary };
}

/**
 * Later parts win: more overrides the form and the zero counts, which is how submit_shortvideos
 * sets the type whatever the form says.
 */
export const publishNote = (form: NoteForm, { member, notes }: Session, more: Partial<StoredNote> = {}) =>
  notes.of(member).create({
    ...form,
    ...coverOf(form.images),
    likes_count: 0,
    stars_count: 0,
    ...more,
  });

/**
 * Removes through the member's own notes, because the uuid comes from the request.
 */
export function deleteNote({ notes_uuid }: { notes_uuid: string }, { member, notes }: Session) {
  notes.of(member).remove(notes_uuid);
  return {};
}

export const communityOperations = {
  'zelnote_notes_web.list_public': (query, session) =>
    notePage(session.notes.where({ scope: 'public' }), session, query),

  'zelnote_notes_web.list_follows': ({ type, ...asked }, session) => ({
    siteuser: session.member,
    notes: followedNotes(session.notes.where({ type, scope: 'public' }), session, asked),
  }),

  'zelnote_notes_web.detail': ({ uuid }, session) => noteDetail(uuid, session),

  'zelnote_notes_web.submit_notes': ({ formData }, session) => {
    publishNote(formData, session);
    return {};
  },

  'zelnote_notes_web.submit_shortvideos': ({ formData }, session) => {
    publishNote(formData, session, { type: 'shortvideos' });
    return {};
  },

  'zelnote_notes_web.delete': deleteNote,

  'zelnote_comments_web.list_public': ({ item_uuid }, session) =>
    session.comments
      .where({ item_uuid, parent_uuid: null })
      .page({}, (comment) => shownComment(comment, session)),

  'zelnote_comments_web.submit_comments': ({ item_type: _notes, ...comment }, session) => {
    const own = session.comments.of(session.member);
    refuseUnwelcomeComment(session.notes.get(comment.item_uuid).data.siteuser_id, session);
    // Whoever is being answered need not be the note's author, who has been checked above.
    if (comment.to_siteuser_id) refuseIfShutOut(comment.to_siteuser_id, session);
    // The zero comes last, so a comment starts without likes whatever was sent; item_type has been
    // taken out and is not stored.
    own.create({ ...comment, likes_count: 0 });
    return {};
  },

  'zelnote_likes_web.submit_likes': (wanted, session) => {
    const { likes, notes, comments } = session;
    const items = wanted.item_type === 'notes' ? notes : comments;
    const isOn = submitMark(likes, items, 'likes_count', wanted, session);
    return { message: isOn ? '点赞成功' : '已取消点赞' };
  },

  'zelnote_stars_web.submit_stars': (wanted, session) => {
    const isOn = submitMark(session.stars, session.notes, 'stars_count', wanted, session);
    return { message: isOn ? '收藏成功' : '已取消收藏' };
  },

  'zelnote_follows_web.submit_follows': ({ to_siteuser_id, target_state }, session) => {
    const { member, follows } = session;
    if (to_siteuser_id === member?.id) throw new Refusal('不能关注自己');
    // As with marks, an explicit unfollow stays possible where one has shut out the other.
    if (target_state !== false) refuseIfShutOut(to_siteuser_id, session);
    const isOn = follows.of(member).where({ to_siteuser_id }).toggle(target_state);
    return { message: isOn ? '关注成功' : '已取消关注' };
  },
} satisfies Partial<Handlers>;
