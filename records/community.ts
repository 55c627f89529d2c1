import type { MediaEntry } from '@/records/media';
import type { SiteUser } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

export type Scope = 'public' | 'self';

/** What a member has published, of whichever type: the server keeps all of it as notes. */
export interface Note {
  type: 'notes' | 'articles' | 'shortvideos' | 'feeds';
  siteuser_id: number;
  siteuser_id__toone?: SiteUser | null;
  /** The title. */
  name: string;
  /** The text. That of an article is a document of the rich-text editor, or HTML. */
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

/** What is sent to publish a note; the server adds the author and the counts. */
export interface NoteForm extends Omit<Note, 'siteuser_id' | 'siteuser_id__toone' | 'image_ratio'> {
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
    'zelnote_notes_web.list_public': (
      query: ListQuery & MarksWanted & { with_member_config?: boolean },
    ) => Page<NoteRecord>;
    /** Of those whom the member follows, all at once. */
    'zelnote_notes_web.list_follows': (
      kwargs: MarksWanted & { type: Note['type'] },
    ) => Reply & { notes: NoteRecord[]; siteuser?: SiteUser | null };
    'zelnote_notes_web.detail': (kwargs: { uuid: string }) => NoteDetail;
    'zelnote_notes_web.submit_notes': (kwargs: { formData: NoteForm }) => Reply;
    'zelnote_notes_web.delete': (kwargs: { notes_uuid: string }) => Reply;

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
