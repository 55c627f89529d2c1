import type { FollowType, Note, NoteRecord } from '@/records/community';
import type { Customer, PublicPerson } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** Who has shut out whom: nobody, the signed-in member the other one, or the other one the member. */
export type BlockType = 'block' | 'blocked' | 'reverse_blocked' | 'self';

/** A member as the community shows them. */
export interface Profile {
  siteuser_id: number;
  siteuser_id__toone?: PublicPerson | null;
  sex: Customer['sex'];
  follows_count: number;
  fans_count: number;
  /** Of all that the member has published. */
  likes_count: number;
  stars_count: number;
}

export interface ProfileSummary {
  follow_type: FollowType;
  block_type: BlockType;
  notes: NoteRecord[];
}

/** What else a profile shows, all of it at once. */
export interface ProfileMore {
  articles: NoteRecord[];
  stars_notes: NoteRecord[];
  likes_notes: NoteRecord[];
}

/** That somebody follows another member. */
export interface Follow {
  siteuser_id: number;
  siteuser_id__toone?: PublicPerson | null;
  /** Who follows. */
  member_uuid__toone?: ServerRecord<{ fans_count: number }> | null;
  to_siteuser_id: number;
  to_siteuser_id__toone?: PublicPerson | null;
  /** What the signed-in member is to whom the list is about: the one who is followed, or the fan. */
  follow_type: FollowType;
}

export interface FollowLists {
  follows?: ServerRecord<Follow>[];
  fans?: ServerRecord<Follow>[];
  /** Fans who are followed back. */
  friends?: ServerRecord<Follow>[];
  /** What the member keeps from others. */
  display_config?: { hide_follows?: boolean; hide_fans?: boolean };
}

/** That the signed-in member has shut out another one. */
export interface Block {
  to_siteuser_id: number;
  to_siteuser_id__toone?: PublicPerson | null;
}

/** Whose posts a page lists. */
export interface Poster {
  siteuser_id: number;
  siteuser_id__toone?: PublicPerson | null;
  follow_type: FollowType;
}

/** How many posts there are, in all and by what the review has made of them. */
export interface PostCounts {
  count: number;
  group_by__state?: Partial<Record<NonNullable<Note['state']>, number>>;
}

declare module '@/records/operations' {
  interface Operations {
    'zelnote_userprofile_web.userprofile_summary': (kwargs: { current_siteuser_id: number }) => Reply & {
      object?: ServerRecord<Profile>;
      summary?: ProfileSummary;
    };
    'zelnote_userprofile_web.userprofile_more': (kwargs: {
      current_siteuser_id: number;
    }) => Reply & { more?: ProfileMore };
    'zelnote_follows_web.list_follows_all': (kwargs: { current_siteuser_id: number }) => Reply & FollowLists;

    /** 0 stands for the signed-in member. */
    'zelnote_feeds_web.user': (kwargs: {
      current_siteuser_id: number;
    }) => Reply & { object?: ServerRecord<Poster> };
    'zelnote_feeds_web.user_list': (
      query: Pick<ListQuery, 'limit' | 'offset' | 'filters'>,
    ) => Page<NoteRecord> & { aggs?: PostCounts };

    'zelnote_blocks_web.list_blocks': (
      query: Pick<ListQuery, 'limit' | 'offset'>,
    ) => Page<ServerRecord<Block>>;
    'zelnote_blocks_web.submit_blocks': (kwargs: { target_state: boolean; to_siteuser_id: number }) => Reply;

    /** Finds one member by user name or number. */
    'zeluser_userqrcode_web.search_siteuser': (kwargs: {
      search_text: string;
    }) => Reply & { object?: Pick<PublicPerson, 'id'> };
    /** Turns the text of a code into the link of a page, of the type "vuqhref". */
    'zeluser_userqrcode_web.parse_qrcode_result': (kwargs: {
      qrcode_result: string;
    }) => Reply & { parse_type?: string; parse_result?: string };
  }
}
