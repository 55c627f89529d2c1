/*
 * Builds what members see of one another: profiles, follows and fans, posts, blocks, and the
 * search for a person by text or by code. Most handlers turn an id into a member through memberOf,
 * which refuses an unknown one, and then show the public side of that person. What is returned
 * depends on who asks: owners get their hidden lists and unpublished notes, others get the public
 * part. The blocks are the one table that is written to here.
 */
import { blockType, followType, refuseIfShutOut, shownNote } from '@/dev-server/operations/community';
import { memberWith, ownMember, publicPerson } from '@/dev-server/operations/member';
import { Refusal } from '@/dev-server/protocol';
import type { RecordStore } from '@/dev-server/record-store';
import type { Mark, Relation } from '@/dev-server/samples/community';
import type { Handlers, Session } from '@/dev-server/session';
import type { Note } from '@/records/community';
import type { Follow } from '@/records/profile';
import type { ServerRecord } from '@/records/reply';

/**
 * Throws for an unknown id, so callers can take the result apart without a check of their own.
 */
function memberOf(siteuser_id: number, session: Session) {
  const member = memberWith(siteuser_id, session);
  if (!member) throw new Refusal('用户不存在');
  return member;
}

const personOf = (id: number, session: Session) =>
  publicPerson(memberOf(id, session).data.siteuser_id__toone);

/**
 * Counts the follows that point at this person; the other direction, whom they follow, is counted
 * by siteuser_id instead.
 */
const fansCount = (to_siteuser_id: number, { follows }: Session) =>
  follows.where({ to_siteuser_id }).all().length;

/** What somebody has published, as far as the signed-in member may see it. */
function published(type: Note['type'], siteuser_id: number, session: Session) {
  // Without a signed-in member the left side is undefined and equals no id, so a guest gets the
  // public notes.
  const isOwn = session.member?.id === siteuser_id;
  // For the owner the spread adds nothing, and the scope is not filtered at all.
  const notes = session.notes.where({ type, siteuser_id, ...(!isOwn && { scope: 'public' }) });
  return notes.all().map((note) => shownNote(note, session));
}

function markedNotes(marks: RecordStore<Mark>, siteuser_id: number, session: Session) {
  const uuids = new Set(
    marks
      .where({ siteuser_id })
      .all()
      .map(({ data }) => data.item_uuid),
  );
  // The marks give no more than a set of uuids, and the notes are read from their own table. A
  // marked note that is no longer public, or is of another type, drops out, even for the person
  // who marked it. The result follows the order of the notes, not the order in which they were
  // marked.
  const notes = session.notes.where({ type: 'notes', scope: 'public' }).all();
  return notes.filter(({ uuid }) => uuids.has(uuid)).map((note) => shownNote(note, session));
}

/** A follow as a list shows it that is about the one who is followed, or about the fans. */
function shownFollow(
  { data, ...record }: ServerRecord<Relation>,
  about: keyof Relation,
  session: Session,
): ServerRecord<Follow> {
  // Both people are joined to the row whichever list it is for; `about` decides for whom
  // follow_type is worked out. If 5 follows 8, the row names 8 among the follows of 5, and 5 among
  // the fans of 8.
  const { siteuser_id, to_siteuser_id } = data;
  return {
    ...record,
    data: {
      ...data,
      siteuser_id__toone: personOf(siteuser_id, session),
      member_uuid__toone: {
        ...memberOf(siteuser_id, session),
        data: { fans_count: fansCount(siteuser_id, session) },
      },
      to_siteuser_id__toone: personOf(to_siteuser_id, session),
      follow_type: followType(data[about], session),
    },
  };
}

/**
 * Anchored at both ends, so a code with anything before or after the card's address does not
 * match. The first group is the slug, the second the digits of the id.
 */
const CARD = /^velcani:\/\/app\/(\w+)\/siteuser\?id=(\d+)$/;

export const profileOperations = {
  'zelnote_userprofile_web.userprofile_summary': ({ current_siteuser_id: id }, session) => {
    const { data, ...record } = memberOf(id, session);
    const { siteuser_id, sex } = data;
    // Has no filter on type or scope, so the sums below also count likes and stars of notes that
    // the visitor cannot open.
    const own = session.notes.where({ siteuser_id }).all();
    const sum = (count: 'likes_count' | 'stars_count') =>
      own.reduce((total, note) => total + note.data[count], 0);
    const block_type = blockType(id, session);
    // In any other case the notes come back empty, but the person and the counts are still sent,
    // so the page can show whom it is about.
    const isOpen = block_type === 'block' || block_type === 'self';
    return {
      object: {
        ...record,
        data: {
          siteuser_id,
          siteuser_id__toone: personOf(id, session),
          sex,
          follows_count: session.follows.where({ siteuser_id }).all().length,
          fans_count: fansCount(id, session),
          likes_count: sum('likes_count'),
          stars_count: sum('stars_count'),
        },
      },
      summary: {
        follow_type: followType(id, session),
        block_type,
        notes: isOpen ? published('notes', id, session) : [],
      },
    };
  },

  'zelnote_userprofile_web.userprofile_more': ({ current_siteuser_id: id }, session) => {
    // Has to come before anything is gathered, since the lists below do not look at blocks
    // themselves.
    refuseIfShutOut(id, session);
    return {
      more: {
        articles: published('articles', id, session),
        stars_notes: markedNotes(session.stars, id, session),
        likes_notes: markedNotes(session.likes, id, session),
      },
    };
  },

  'zelnote_follows_web.list_follows_all': ({ current_siteuser_id: id }, session) => {
    refuseIfShutOut(id, session);
    const { member, follows, memberConfigs } = session;
    const isOwn = member?.id === id;
    // Someone without a settings row hides nothing: both flags fall back to false.
    const [config] = memberConfigs.where({ siteuser_id: id }).all();
    const { hide_follows = false, hide_fans = false } = config?.data ?? {};
    const own = follows.where({ siteuser_id: id }).all();
    const fans = follows.where({ to_siteuser_id: id }).all();
    // Friends are the fans whom this person follows back. If 5 follows 8 and 9, and 3 and 8 follow
    // 5, the row kept is the one in which 8 follows 5, so the list is shown from the side of
    // 'siteuser_id'.
    const friends = fans.filter((fan) =>
      own.some(({ data }) => data.to_siteuser_id === fan.data.siteuser_id),
    );
    // A hidden list is empty for others and complete for its owner. The flags go out as
    // display_config, which tells a hidden list from one that is really empty.
    const shown = (list: typeof own, about: keyof Relation, isHidden: boolean) =>
      isHidden && !isOwn ? [] : list.map((follow) => shownFollow(follow, about, session));
    return {
      follows: shown(own, 'to_siteuser_id', hide_follows),
      fans: shown(fans, 'siteuser_id', hide_fans),
      // Each of them stands on both lists.
      friends: shown(friends, 'siteuser_id', hide_follows || hide_fans),
      display_config: { hide_follows, hide_fans },
    };
  },

  'zelnote_feeds_web.user': ({ current_siteuser_id }, session) => {
    // A missing id, or 0, means the signed-in member.
    const { data, ...record } = current_siteuser_id
      ? memberOf(current_siteuser_id, session)
      : ownMember(session);
    const { siteuser_id } = data;
    const siteuser_id__toone = personOf(siteuser_id, session);
    const follow_type = followType(siteuser_id, session);
    return { object: { ...record, data: { siteuser_id, siteuser_id__toone, follow_type } } };
  },

  'zelnote_feeds_web.user_list': (query, session) => {
    const { member, notes } = session;
    // The request must filter by the member's own id to count as their own. A list without that
    // filter holds public, passed posts, and the asking member's waiting ones are left out too.
    const isOwn = member !== null && query.filters?.data__siteuser_id === member.id;
    const posts = notes.where({ type: 'feeds', ...(!isOwn && { scope: 'public', state: 'pass' }) });
    // The counts by state are taken from the same narrowed posts as the page, so they do not tell
    // others how many posts are still waiting.
    return {
      ...posts.page(query, (post) => shownNote(post, session, { with_is_siteuser_like: true })),
      aggs: posts.counts('state', query),
    };
  },

  'zelnote_blocks_web.list_blocks': (query, session) =>
    session.blocks.of(session.member).page(query, ({ data: { to_siteuser_id }, ...record }) => ({
      ...record,
      data: { to_siteuser_id, to_siteuser_id__toone: personOf(to_siteuser_id, session) },
    })),

  'zelnote_blocks_web.submit_blocks': ({ target_state, to_siteuser_id }, { member, blocks }) => {
    // Stands before the toggle, so no block on oneself is stored.
    if (to_siteuser_id === member?.id) throw new Refusal('不能拉黑自己');
    blocks.of(member).where({ to_siteuser_id }).toggle(target_state);
    return { message: target_state ? '拉黑成功' : '已取消拉黑' };
  },

  'zeluser_userqrcode_web.search_siteuser': ({ search_text }, { members }) => {
    // Searches the full records, as the mobile number is needed for the comparison; publicPerson
    // is applied to the one found before it leaves.
    const people = members.all().map(({ data }) => data.siteuser_id__toone);
    // The text must equal the whole username or mobile number. Testing it first keeps an empty
    // search from matching a member whose field is empty.
    const found = people.find(
      ({ username, mobile }) => search_text && [username, mobile].includes(search_text),
    );
    if (!found) throw new Refusal('用户不存在');
    return { object: publicPerson(found) };
  },

  'zeluser_userqrcode_web.parse_qrcode_result': ({ qrcode_result }) => {
    // Without a match the empty array leaves id undefined, and the scanned text is returned as it
    // is. A card with slug `shop` and id `12` gives `app_shop-zelnote_userprofile?id=12`.
    const [, slug, id] = CARD.exec(qrcode_result) ?? [];
    return id
      ? { parse_type: 'vuqhref', parse_result: `app_${slug}-zelnote_userprofile?id=${id}` }
      : { parse_type: 'text', parse_result: qrcode_result };
  },
} satisfies Partial<Handlers>;
