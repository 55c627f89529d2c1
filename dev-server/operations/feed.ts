/*
 * Answers requests about posts and their topics. A submitted post is stored as being in audit, and
 * a timer on the agenda lets it pass; only then do the public list and the list of followed
 * members include it. Paging, details, storing and deleting are shared with the other notes
 * through the community functions, while the counters of the topics are kept here.
 */
import {
  deleteNote,
  followedNotes,
  noteDetail,
  notePage,
  publishNote,
} from '@/dev-server/operations/community';
import { DAY } from '@/dev-server/order-course';
import type { StoredNote } from '@/dev-server/samples/note';
import type { Handlers, Session } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { ServerRecord } from '@/records/reply';

const REVIEW_TIME = 10_000;

/** The posts that all may see. */
const publicPosts = ({ notes }: Session) => notes.where({ type: 'feeds', scope: 'public', state: 'pass' });

/**
 * `publicPosts` filters by this state at each request, so changing the stored record is enough to
 * publish the post.
 */
function awaitReview({ data }: ServerRecord<StoredNote>, { agenda }: Tables, delay = REVIEW_TIME) {
  agenda.after(delay, () => {
    data.state = 'pass';
  });
}

/** The posts among the samples go on after a day, as the orders do. */
export function resumePosts(tables: Tables) {
  for (const post of tables.notes.where({ state: 'audit' }).all()) awaitReview(post, tables, DAY);
}

export const feedOperations = {
  'zelnote_feeds_web.list_public': (query, session) => notePage(publicPosts(session), session, query),

  'zelnote_feeds_web.list_follows': (asked, session) => ({
    notes: followedNotes(publicPosts(session), session, asked),
  }),

  'zelnote_feeds_web.detail': ({ uuid }, session) => noteDetail(uuid, session),

  'zelnote_feeds_web.submit': ({ formData }, session) => {
    const { topics } = session;
    const post = publishNote(formData, session, { type: 'feeds', state: 'audit' });
    const { topic_uuid } = post.data;
    if (topic_uuid) {
      // The topic counts a post as soon as it is submitted, without waiting for it to pass. A post
      // without a topic changes no counter.
      const { join_count } = topics.get(topic_uuid).data;
      topics.update(topic_uuid, { join_count: join_count + 1 });
    }
    awaitReview(post, session);
    return {};
  },

  'zelnote_feeds_web.delete': deleteNote,

  'zelnote_topic_web.list': (query, { topics }) => topics.page(query),

  'zelnote_topic_web.detail': ({ uuid }, { topics }) => ({ object: topics.get(uuid) }),

  'zelnote_topic_web.add_view_count': ({ item_uuid }, { topics }) => {
    // Every request counts as a view, whoever makes it.
    const { view_count } = topics.get(item_uuid).data;
    topics.update(item_uuid, { view_count: view_count + 1 });
    return {};
  },
} satisfies Partial<Handlers>;
