import type { MediaEntry } from '@/records/media';
import type { PublicPerson, SiteUser } from '@/records/member';
import type { MemberConfig } from '@/records/member-config';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

export type Scope = 'public' | 'self';

/** What posts can be about. */
export interface Topic {
  name: string;
  /** Stored key. */
  image: string;
  /** Rich text; empty without one. */
  summary: string;
  is_hot: boolean;
  /** How many members have posted about it, and how often its page was opened. */
  join_count: number;
  view_count: number;
  /** A number as text: the highest is recommended first. */
  order: string;
}

interface VideoFields {
  /** Stored key. */
  video: string;
  video_info: Partial<MediaEntry>;
}

interface PostFields {
  topic_uuid: string | null;
  topic_uuid__toone?: ServerRecord<Topic> | null;
  /** Posts are reviewed before others see them. */
  state: 'audit' | 'pass' | 'fail';
  _state_display: string;
  /** Why the review has turned the post down. */
  fail_remark: string;
}

/**
 * What a member has published, of whichever type: the server keeps all of it as notes. "shortvideos" have the fields of
 * a video, and "feeds" are posts.
 */
export interface Note extends Partial<VideoFields>, Partial<PostFields> {
  type: 'notes' | 'articles' | 'shortvideos' | 'feeds';
  siteuser_id: number;
  siteuser_id__toone?: PublicPerson | null;
  /** The title. */
  name: string;
  /** The text. That of an article is a document of the rich-text editor, or HTML; all others are plain. */
  description: string;
  /** An article's text without its format. */
  summary: string;
  /** Stored key of the first picture. */
  image: string;
  /** The first picture's height, as a share of its width. */
  image_ratio: number | null;
  images: MediaEntry[];
  likes_count: number;
  stars_count: number;
  comments_count: number;
  scope: Scope;
  /** Longitude and latitude, and what the place is called. */
  location: string;
  location_name: string;
}

/** What the signed-in member is to an author: may follow, follows already, or is the author. */
export type FollowType = 'follow' | 'followed' | 'self';

/** What the signed-in member has to do with a note. */
export interface NoteMarks {
  follow_type: FollowType;
  is_siteuser_like: boolean;
  is_siteuser_star: boolean;
}

/** A note in a list, with those marks that the list was asked for. */
export type NoteRecord = ServerRecord<Note> & Partial<NoteMarks>;

/** All that the page of a note shows but its comments. */
export interface NoteDetail extends Reply {
  object?: ServerRecord<Note>;
  /** Who is signed in. */
  siteuser?: SiteUser | null;
  summary?: NoteMarks;
}

interface MarksWanted {
  with_follow_type?: boolean;
  with_is_siteuser_like?: boolean;
  with_is_siteuser_star?: boolean;
}

/** The member's settings come along when they are asked for. */
export interface NotePage extends Page<NoteRecord> {
  member_config?: ServerRecord<MemberConfig> | null;
}

/** A list of what all may see. */
type PublicNotes = (query: ListQuery & MarksWanted & { with_member_config?: boolean }) => NotePage;

/** What is sent to publish a note; the server adds the author and the counts. */
export interface NoteForm extends Omit<
  Note,
  'siteuser_id' | 'siteuser_id__toone' | 'image_ratio' | 'topic_uuid__toone' | '_state_display'
> {
  siteuser_id: null;
  _resource_uri: string;
}

export interface Comment {
  siteuser_id: number;
  name: string;
  /** Stored key of a picture; empty without one. */
  image: string;
  likes_count: number;
  _is_siteuser_like: boolean;
  _display_nickname: string;
  _display_avata: string | null;
  _display_created: string;
  /** Whom an answer is to, unless it is to the comment that it stands under. */
  _display_to_name?: string;
  /** The answers; they have none of their own. */
  replys?: ServerRecord<Comment>[];
}

/** What a comment is an answer to; nothing when it stands for itself. */
export interface CommentTarget {
  /** The comment that the answer stands under. */
  parent_uuid: string | null;
  /** Who is answered, and which comment or answer of theirs. */
  to_siteuser_id: number | null;
  to_comments_uuid: string | null;
}

export interface CommentSubmission extends CommentTarget {
  name: string;
  image: string;
  item_type: 'notes';
  item_uuid: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelnote_notes_web.list_public': PublicNotes;
    /** Of those whom the member follows, all at once. */
    'zelnote_notes_web.list_follows': (
      kwargs: MarksWanted & { type: Note['type'] },
    ) => Reply & { notes: NoteRecord[]; siteuser?: SiteUser | null };
    'zelnote_notes_web.detail': (kwargs: { uuid: string }) => NoteDetail;
    'zelnote_notes_web.submit_notes': (kwargs: { formData: NoteForm }) => Reply;
    'zelnote_notes_web.submit_shortvideos': (kwargs: { formData: NoteForm }) => Reply;
    'zelnote_notes_web.delete': (kwargs: { notes_uuid: string }) => Reply;

    'zelnote_feeds_web.list_public': PublicNotes;
    'zelnote_feeds_web.list_follows': (
      kwargs: MarksWanted & { type: 'feeds' },
    ) => Reply & { notes: NoteRecord[] };
    'zelnote_feeds_web.detail': (kwargs: { uuid: string; state: '' }) => NoteDetail;
    'zelnote_feeds_web.submit': (kwargs: { formData: NoteForm }) => Reply;
    'zelnote_feeds_web.delete': (kwargs: { notes_uuid: string }) => Reply;

    /** "order_by_random" in place of a sort key mixes them anew for each page. */
    'zelnote_topic_web.list': (query: ListQuery) => Page<ServerRecord<Topic>>;
    'zelnote_topic_web.detail': (kwargs: { uuid: string }) => Reply & { object?: ServerRecord<Topic> };
    'zelnote_topic_web.add_view_count': (kwargs: { item_uuid: string }) => Reply;

    'zelnote_comments_web.list_public': (kwargs: {
      item_type: 'notes';
      item_uuid: string;
    }) => Reply & { objects?: ServerRecord<Comment>[] };
    'zelnote_comments_web.submit_comments': (comment: CommentSubmission) => Reply;

    // Without a `target_state` these three turn over what there is.
    'zelnote_likes_web.submit_likes': (kwargs: {
      item_type: 'notes' | 'comments';
      item_uuid: string;
      target_state?: boolean;
    }) => Reply;
    'zelnote_stars_web.submit_stars': (kwargs: {
      item_type: 'notes';
      item_uuid: string;
      target_state?: boolean;
    }) => Reply;
    'zelnote_follows_web.submit_follows': (kwargs: {
      to_siteuser_id: number;
      target_state?: boolean;
    }) => Reply;
  }
}
