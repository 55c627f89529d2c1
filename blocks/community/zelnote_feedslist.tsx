/*
 * Shows the home of the posts in two tabs: those of followed members, and all public ones under a
 * strip of topics. homeActions gets one loader for each list and looks after paging and tabs,
 * while feedRowActions adds what can be done to a row. Each time the page is shown, the topics
 * load alongside the lists. A swipe and a tap on a tab both end in openTab, so `activeTab` is the
 * one source for the bar and the pages.
 */
import { View } from 'react-native';

import { formatByTemplate, qiniu } from '@/api/filters';
import { Button } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { NoteRecord, Topic } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { FeedCard } from './feed-card';
import { feedRowActions } from './feed-rows.store';
import { FeedsBar, SheetTop, VioletTabs } from './feeds-parts';
import { homeActions, homeState, type HomeState } from './home.store';
import { TabPages } from './pager-tabs';
import { shuffle } from './shuffle';

/**
 * Adds the topic strip to the shared home state, which already holds both lists and the active
 * tab.
 */
interface State extends HomeState {
  topicItems: ServerRecord<Topic>[];
}

export const ScreenAppkelvorazelnotefeedslist = defineScreen<State>()({
  type: '539415',
  navBar: null,
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => {
    // The first loader serves the public list page by page, and the second one fetches the posts
    // of those who are followed. Their order is the signature of homeActions, so swapping them
    // would fill each tab with the other's posts.
    const home = homeActions(
      async ({ query, items, refresherTriggered }) => {
        // `query` brings the limits of the wanted page. The rows already loaded go to shuffle
        // along with the new page, except after a pull, when it starts from an empty list.
        const page = await p.app.run('zelnote_feeds_web.list_public', {
          ...query,
          filters: { data__type: 'feeds' },
          order_by: [],
          with_follow_type: true,
          with_member_config: true,
          with_is_siteuser_like: true,
        });
        // Only a pull mixes them anew.
        return shuffle(page, refresherTriggered ? [] : items);
      },
      () => p.app.run('zelnote_feeds_web.list_follows', { type: 'feeds', with_is_siteuser_like: true }),
    );
    // Later entries win in this object. onCreateState and onShow must stay below the spread of
    // `home`, or its versions would replace them and the topics would neither have a first value
    // nor load.
    return {
      actions: {
        ...home,
        ...feedRowActions(p),

        // The strip needs an empty list from the start, because `render` reads its length before
        // the first load has ended.
        onCreateState: () => ({ ...homeState(), topicItems: [] }),

        // home.onShow is called by hand, since this entry replaces it. Both loads start at once,
        // and the result waits for the two of them.
        onShow: (context) => Promise.all([context.dispatch('loadTopic'), home.onShow(context)]),

        loadTopic: loadInto<State>()('topicItems', async () => {
          // At most ten topics are fetched, highest order value first. The descending id settles
          // ties, which keeps the strip from changing its order between loads.
          const { objects } = await p.app.run('zelnote_topic_web.list', {
            limit: 10,
            offset: 0,
            filters: {},
            order_by: ['-data__order__float', '-id'],
          });
          return objects;
        }),
      },
    };
  },

  createStyles: () => ({
    page: { flex: 1, backgroundColor: '#f3f4f6' },
    list: { flex: 1, backgroundColor: theme.colors.card },
  }),

  render: (view) => {
    const { state, on, s } = view;
    // The pages stand in the order of the tab ids: follows first, then all posts. Only the second
    // list hands addFollows to its cards, as the authors in the first are followed already.
    // Without topics the strip is left out and takes no space.
    return (
      <>
        <HomeBar tab={state.activeTab} onTab={on('openTab')} />
        <TabPages value={state.activeTab} onChange={on('openTab')}>
          <View style={s.page}>
            <SheetTop />
            <View style={s.list}>
              <PagedList
                view={view}
                list="followsNotes"
                row={(row) => <FeedCard row={row} list="all" onLike={on('toggleLikes', row)} />}
              />
            </View>
          </View>
          <View style={s.page}>
            {state.topicItems.length > 0 && <Topics topics={state.topicItems} />}
            <SheetTop />
            <View style={s.list}>
              <PagedList
                view={view}
                row={(row: NoteRecord) => (
                  <FeedCard
                    row={row}
                    list="all"
                    onLike={on('toggleLikes', row)}
                    onFollow={on('addFollows', row)}
                  />
                )}
              />
            </View>
          </View>
        </TabPages>
      </>
    );
  },
});

/**
 * A tab's id is its index, so 关注 is 0 and 推荐 is 1. Moving a name here means moving its page in
 * TabPages as well.
 */
const tabs = ['关注', '推荐'].map((name, id) => ({ id, name }));

function HomeBar({ tab, onTab }: { tab: number; onTab: (tab: number) => void }) {
  const { p } = usePage();
  const s = useStyles();
  return (
    <FeedsBar showChildren backArrowVisibility="hidden">
      <View style={s.bar}>
        <VioletTabs tabs={tabs} value={tab} onChange={onTab} />
        <Button
          look="white"
          width={60}
          height={24}
          color={theme.colors.text}
          onClick={() => p.app.goToPappUrl('zelnote_topiclist')}
        >
          话题广场
        </Button>
      </View>
    </FeedsBar>
  );
}

/**
 * The heat text is translated with its `${t1}` still in place and filled afterwards, so one
 * translation serves all counts: a view_count of 1286 gives "1286热度". The quotes are plain ones on
 * purpose, as a template literal would look for a variable t1.
 */
function Topics({ topics }: { topics: ServerRecord<Topic>[] }) {
  const { p, t } = usePage();
  const s = useStyles();
  return (
    <Scroll horizontal style={s.topics} contentStyle={s.topicRow}>
      {topics.map(({ uuid, data }) => (
        <Press key={uuid} style={s.topic} onClick={() => p.app.goToPappUrl('zelnote_topicdetail', { uuid })}>
          <Picture source={qiniu(data.image, 'e,300,300')} style={s.picture} />
          <View style={s.words}>
            <Txt lines={1} style={s.topicName}>
              {t(data.name)}
            </Txt>
            <Txt lines={1} style={s.heat}>
              {formatByTemplate(t('${t1}热度'), { t1: data.view_count })}
            </Txt>
          </View>
        </Press>
      ))}
    </Scroll>
  );
}

/**
 * The widths of a topic add up exactly: 5 padding, 40 picture, 5 gap, 75 words and 5 padding make
 * 130. In height, the picture and its padding make 50. A change to one of these needs a change to
 * the others.
 */
const useStyles = partStyles((pm) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    paddingHorizontal: pm(15),
  },

  topics: { flexGrow: 0, height: pm(60) },
  topicRow: { gap: pm(5), paddingHorizontal: pm(10) },
  topic: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(5),
    width: pm(130),
    height: pm(50),
    padding: pm(5),
    borderRadius: pm(10),
    backgroundColor: theme.colors.card,
  },
  picture: { width: pm(40), height: pm(40), borderRadius: pm(8) },
  words: { width: pm(75) },
  topicName: { fontSize: pm(11), fontWeight: 'bold' },
  heat: { fontSize: pm(9), lineHeight: pm(20), color: theme.colors.quiet },
}));
