/*
 * Shows one topic, with picture, counts and summary, above a paged list of the feeds posted under
 * it. Showing the page loads the topic first; the list is fetched and a view counted once there is
 * one. What render draws hangs on item: a loading view, an empty notice or the list. Likes and
 * follows on a card go to the shared row actions.
 */
import { View } from 'react-native';

import { formatByTemplate, qiniu } from '@/api/filters';
import { DisplayRichtext } from '@/api/richtext';
import { Button } from '@/blocks/shared/page/button';
import { Tag } from '@/blocks/shared/page/tag';
import { defineScreen } from '@/frame/define-screen';
import { refused } from '@/frame/dialogs';
import { loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { Notice, NothingHere } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { NoteRecord, Topic } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

import { FeedCard } from './feed-card';
import { feedRowActions } from './feed-rows.store';
import { FeedsBar, SheetTop, VIOLET } from './feeds-parts';

interface State extends PagedListState<NoteRecord> {
  /** Null when there is no such topic. */
  item: ServerRecord<Topic> | null | undefined;
}

export const ScreenAppkelvorazelnotetopicdetail = defineScreen<State>()({
  navBar: null,
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // item starts as undefined, not null, so that the first paint shows NotLoaded instead of the
      // notice for a topic that does not exist.
      onCreateState: () => ({ ...pagedListState(16), item: undefined }),

      ...pagedListActions<State>()(({ query }) =>
        p.app.run('zelnote_feeds_web.list_public', {
          ...query,
          filters: { data__topic_uuid: p.query.uuid, data__type: 'feeds' },
          order_by: [],
          with_follow_type: true,
          with_member_config: true,
          with_is_siteuser_like: true,
        }),
      ),

      async onShow({ state, dispatch }) {
        // Awaited because the next line reads the item that loadTopic fills in. The two requests
        // after it do not depend on each other and run together.
        await dispatch('loadTopic');
        if (state.item) await Promise.all([dispatch('reloadItems'), dispatch('addViewCount')]);
      },

      loadTopic: loadInto<State>()('item', async ({ item = null }) => {
        // The returned value becomes item. Without a uuid it is null and no request is made. A
        // reply without an object brings up an alert and gives back the item already held, so a
        // failed reload keeps the topic on screen. On a first load item is undefined, the default
        // makes it null, and the empty notice appears.
        const { uuid } = p.query;
        if (!uuid) return null;
        const { object, message } = await p.app.run('zelnote_topic_web.detail', { uuid });
        if (!object) await p.alert('提示', message || '操作错误(action126)');
        return object ?? item;
      }),

      async addViewCount() {
        // The assertion on uuid holds because onShow dispatches this after a topic was found, and
        // loadTopic finds none without a uuid.
        const reply = await p.app.run('zelnote_topic_web.add_view_count', { item_uuid: p.query.uuid! });
        refused(p, reply, '操作错误(action200)');
      },

      ...feedRowActions(p),
    },
  }),

  // The list's bottom padding of pm(60) lets the last card scroll clear of the button, which
  // floats pm(30) above the bottom. Change the two together.
  createStyles: (pm) => ({
    list: { paddingBottom: pm(60) },
    call: { position: 'absolute', left: 0, right: 0, bottom: pm(30), alignItems: 'center' },
  }),

  render: (view) => {
    const { state, p, on, s } = view;
    const { item, items } = state;
    // One button for two places: within the notice when the list is empty, and floating over the
    // page once there are items. It is built on each render, even before the topic has arrived,
    // hence the optional uuid.
    const call = (
      <Button
        width={200}
        color={VIOLET}
        onClick={() => p.app.goToPappUrl('zelnote_feedcreate', { topic_uuid: item?.uuid })}
      >
        聊聊这个话题
      </Button>
    );
    return (
      <>
        <FeedsBar title="话题" />
        {item === undefined && <NotLoaded />}
        {item === null && <NothingHere text="暂无动态" />}
        {item && (
          <PagedList
            view={view}
            header={<TopicHead topic={item.data} />}
            row={(row: NoteRecord) => (
              <FeedCard
                row={row}
                list="topic"
                onLike={on('toggleLikes', row)}
                onFollow={on('addFollows', row)}
              />
            )}
            empty={
              <Notice icon="empty" text="暂无动态">
                {call}
              </Notice>
            }
            contentStyle={s.list}
          />
        )}
        {items.length > 0 && <View style={s.call}>{call}</View>}
      </>
    );
  },
});

function TopicHead({ topic }: { topic: Topic }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // The templates are in plain quotes, so JavaScript leaves ${t1} alone. The text is translated
  // first and filled in afterwards: a view_count of 25 gives 25热度.
  const count = (template: string, value: number) => (
    <Tag look="soft" ground={theme.colors.card}>
      {formatByTemplate(t(template), { t1: value })}
    </Tag>
  );
  // The summary block is left out when empty, so the head's gap does not open twice around
  // nothing.
  return (
    <View style={s.head}>
      <View style={s.line}>
        <Picture source={qiniu(topic.image, 'e,300,300')} style={s.picture} />
        <View style={s.words}>
          <Txt lines={1} style={s.name}>{`#${t(topic.name)}`}</Txt>
          <View style={s.counts}>
            {count('${t1}热度', topic.view_count)}
            {count('${t1}人已参与', topic.join_count)}
          </View>
        </View>
      </View>
      {Boolean(topic.summary) && (
        <View style={s.summary}>
          <DisplayRichtext value={topic.summary} contentWidth={pm(290)} fontSize={pm(12)} />
        </View>
      )}
      <SheetTop />
    </View>
  );
}

/**
 * words takes up what the fixed picture leaves of the row, while the name is capped at pm(190) and
 * cut to one line.
 */
const useStyles = partStyles((pm) => ({
  head: { paddingTop: pm(10), gap: pm(10), backgroundColor: '#f3f4f6' },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(12), paddingHorizontal: pm(15) },
  picture: { width: pm(72), height: pm(72), borderRadius: pm(8) },
  words: { flex: 1, gap: pm(8) },
  name: { maxWidth: pm(190), fontSize: pm(14), fontWeight: 'bold' },
  counts: { flexDirection: 'row', gap: pm(8) },
  summary: { paddingHorizontal: pm(15) },
}));
