import {
  deleteNote,
  followedNotes,
  noteDetail,
  notePage,
  publishNote,
} from '@/dev-server/operations/community';
import type { Handlers, Session } from '@/dev-server/session';

const REVIEW_TIME = 10_000;

/** The posts that all may see. */
const publicPosts = ({ notes }: Session) => notes.where({ type: 'feeds', scope: 'public', state: 'pass' });

export const feedOperations = {
  'zelnote_feeds_web.list_public': (query, session) => notePage(publicPosts(session), session, query),

  'zelnote_feeds_web.list_follows': (asked, session) => ({
    notes: followedNotes(publicPosts(session), session, asked),
  }),

  'zelnote_feeds_web.detail': ({ uuid }, session) => noteDetail(uuid, session),

  'zelnote_feeds_web.submit': ({ formData }, session) => {
    const { topics, agenda } = session;
    const { data } = publishNote(formData, session, { type: 'feeds', state: 'audit' });
    if (data.topic_uuid) {
      const { join_count } = topics.get(data.topic_uuid).data;
      topics.update(data.topic_uuid, { join_count: join_count + 1 });
    }
    agenda.after(REVIEW_TIME, () => {
      data.state = 'pass';
    });
    return {};
  },

  'zelnote_feeds_web.delete': deleteNote,

  'zelnote_topic_web.list': (query, { topics }) => topics.page(query),

  'zelnote_topic_web.detail': ({ uuid }, { topics }) => ({ object: topics.get(uuid) }),

  'zelnote_topic_web.add_view_count': ({ item_uuid }, { topics }) => {
    const { view_count } = topics.get(item_uuid).data;
    topics.update(item_uuid, { view_count: view_count + 1 });
    return {};
  },
} satisfies Partial<Handlers>;
