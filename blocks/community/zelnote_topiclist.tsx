/*
 * Lists topics page by page under two tabs that choose the order. The order is kept in state as
 * one comma-separated string, which is also the id of its tab, and is split into fields for each
 * request. Switching tabs writes the string and restarts the list; tapping a row opens the topic
 * by its uuid.
 */
import { View } from 'react-native';

import { formatByTemplate, qiniu } from '@/api/filters';
import { Tag } from '@/blocks/shared/page/tag';
import { defineScreen } from '@/frame/define-screen';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Topic } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { FeedsBar, SheetTop, VioletTabs } from './feeds-parts';

/**
 * Each id is the order itself: field names separated by commas, with a minus for descending. The
 * second one sorts by data__order__float and falls back on id where that is equal, which keeps the
 * order of ties steady from page to page.
 */
const orders = [
  { id: '-id', name: '最新' },
  { id: '-data__order__float,-id', name: '推荐' },
];

interface State extends PagedListState<ServerRecord<Topic>> {
  /**
   * Holds one of the ids in orders; a value that matches none would leave no tab chosen.
   */
  order_by: string;
}

export const ScreenAppkelvorazelnotetopiclist = defineScreen<State>()({
  navBar: null,
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The same string as the second tab's id, so the page opens on 推荐. Splitting it gives
      // ['-data__order__float', '-id'].
      onCreateState: () => ({ ...pagedListState(16), order_by: '-data__order__float,-id' }),

      ...pagedListActions<State>()(({ query, order_by }) =>
        p.app.run('zelnote_topic_web.list', { ...query, filters: {}, order_by: order_by.split(',') }),
      ),
    },
  }),

  // The grey of the page shows behind the title bar, while tabs and list bring their own card
  // colour.
  createStyles: (pm) => ({
    page: { flex: 1, backgroundColor: '#f3f4f6' },
    tabs: { paddingHorizontal: pm(15), backgroundColor: theme.colors.card },
    list: { flex: 1, backgroundColor: theme.colors.card },
  }),

  render: (view) => {
    // The tabs call set with 'restart', so a new order begins a new list; pages fetched in the old
    // order would otherwise be mixed with the new ones.
    const { state, set, s } = view;
    return (
      <View style={s.page}>
        <FeedsBar title="话题广场" />
        <SheetTop />
        <View style={s.tabs}>
          <VioletTabs tabs={orders} value={state.order_by} onChange={set('order_by', 'restart')} />
        </View>
        <View style={s.list}>
          <PagedList
            view={view}
            empty="暂无话题"
            row={(topic: ServerRecord<Topic>) => <TopicRow topic={topic} />}
          />
        </View>
      </View>
    );
  },
});

/**
 * The whole row is one press target. Counts are filled into the translated template, so a
 * join_count of 12 reads 12人已参与.
 */
function TopicRow({ topic: { uuid, data } }: { topic: ServerRecord<Topic> }) {
  const { p, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.row} onClick={() => p.app.goToPappUrl('zelnote_topicdetail', { uuid })}>
      <Picture source={qiniu(data.image, 'e,300,300')} style={s.picture} />
      <View style={s.words}>
        <View style={s.line}>
          <Txt lines={1} style={s.name}>{`# ${t(data.name)}`}</Txt>
          {data.is_hot && <Tag color="#ff5f8f">热</Tag>}
        </View>
        <View style={s.counts}>
          <Txt style={s.count}>{formatByTemplate(t('${t1}人已参与'), { t1: data.join_count })}</Txt>
          <Txt style={s.count}>{formatByTemplate(t('${t1}热度'), { t1: data.view_count })}</Txt>
        </View>
      </View>
    </Press>
  );
}

/**
 * The name may shrink and is cut to one line, so a long one leaves room for the hot tag beside it.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(10), padding: pm(10) },
  picture: { width: pm(54), height: pm(54), borderRadius: pm(8) },
  words: { flex: 1, gap: pm(6) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  name: { flexShrink: 1, maxWidth: pm(200), fontSize: pm(13), fontWeight: 'bold' },
  counts: { flexDirection: 'row', gap: pm(20) },
  count: { fontSize: pm(10), color: theme.colors.quiet },
}));
