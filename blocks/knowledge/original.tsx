/*
 * Shows members' original works by product and category, with search, likes and favourites.
 * `onShow` first loads both category lists, which also choose the first entry of each as filter,
 * and then loads the works. Later changes of a filter reload the list through `restart`, and the
 * word counts from the next load on. A like or favourite goes to the server first, is then marked
 * in `state.items`, and a reload brings the new counts. Cards get plain data and handlers and keep
 * no state.
 */
import { View } from 'react-native';

import { priceformat, qiniu } from '@/api/filters';
import { CategoryColumn, SearchLabel, SearchPill } from '@/blocks/shared/list/list-controls';
import { Tabs } from '@/blocks/shared/list/tabs';
import { Avatar } from '@/blocks/shared/member/avatar';
import { loadMember } from '@/blocks/shared/member/member';
import { Card } from '@/blocks/shared/page/cards';
import { labelled } from '@/blocks/shared/values/labelled';
import { publicName } from '@/blocks/shared/values/public-name';
import { defineScreen } from '@/frame/define-screen';
import { refused } from '@/frame/dialogs';
import { inTurn, once } from '@/frame/guards';
import { pagedListActions, pagedListState, wholeList, type PagedListState } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { ActionContext, Tap } from '@/frame/types';
import type { Essay, EssayCategory, EssayFilters, EssayProductCategory } from '@/records/knowledge';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/**
 * The server's record, not the bare essay: the uuid needed to open or mark a work stands outside
 * `data`.
 */
type Row = ServerRecord<Essay>;

interface State extends PagedListState<Row> {
  /**
   * Sent to the server as it stands, so its field names are those of the request.
   */
  filters: EssayFilters;
  /** Null until they have come, as are the next. */
  essay_products: ServerRecord<EssayProductCategory>[] | null;
  /**
   * Null and empty differ: null shows the offer to load again, an empty list counts as loaded.
   */
  essay_categorys: ServerRecord<EssayCategory>[] | null;
}

export const ScreenAppkelvoraoriginal = defineScreen<State>()({
  type: '175053',
  navBar: { hiddenHeader: true },

  workflowStoreOptionsFactory: (p) => {
    /** A tap means the mark as it showed then: of two quick ones, the second finds nothing left to do. */
    const toggle = (
      operation: 'essay_like.toggle' | 'essay_favorite.toggle',
      mark: 'is_like' | 'is_favorite',
    ) =>
      inTurn(async (context: ActionContext<State>, { context: { eventData: work } }: Tap<Row>) => {
        // `work` is the row as it was drawn when the tap was made, while `state` is the present
        // one. The toggle depends on that difference.
        const { state, commit, dispatch } = context;
        // The wish is fixed here, before any waiting: a row drawn without the mark means "set it",
        // however late this runs. A missing mark counts as not set.
        const isWanted = !work.data[mark];
        // Reads `state.items` at each call, so after a reload it judges the new list. A work that
        // is no longer in the list counts as not done.
        const isDone = () =>
          state.items.some(({ uuid, data }) => uuid === work.uuid && Boolean(data[mark]) === isWanted);
        // The server operation is a toggle, so sending it for a mark that is already as wished
        // would undo it. Example: two quick taps on an unliked work both wish for true; the first
        // sets it, the second stops here.
        if (isDone()) return;
        try {
          // A refusal ends the matter before the row is touched, so the old mark stays.
          if (refused(p, await p.app.run(operation, { uuid: work.uuid }))) return;
          // New objects for the changed row and its data, the same ones for the others. The counts
          // stay old until the reload.
          const items = state.items.map((row) =>
            row.uuid === work.uuid ? { ...row, data: { ...row.data, [mark]: isWanted } } : row,
          );
          // Has to come before the reload, so the mark stays even if that fails, and a waiting
          // second tap finds it.
          commit('setState', { 'state.items': items });
          // Brings the counts. The outcome of the tap is told already: this load fails in silence.
          void p.store.dispatch('reloadItems');
        } catch (error) {
          // It may have been taken all the same, and another tap would undo it.
          await dispatch('reloadItems');
          // The error is told only if the reloaded list does not show the wished mark. When just
          // the reply was lost, the list shows it and the member sees no error.
          if (!isDone()) throw error;
        }
      });

    return {
      actions: {
        // All filters start as null. The two uuids are filled by the loads below, the word by
        // typing.
        onCreateState: () => ({
          ...pagedListState(16),
          filters: {
            data__essayp_uuid: null,
            data__essay_category_uuid: null,
            data__name__icontains: null,
          },
          essay_products: null,
          essay_categorys: null,
        }),

        ...pagedListActions<State>()(async ({ filters }) => {
          // The filters are those of the moment the load starts, so a word typed earlier goes
          // along with any reload, including the one after a like.
          const { objects } = await p.app.run('essay_web.list', { filters });
          return wholeList(objects);
        }),

        // The order matters: the works are asked for with the uuids that the two loads put into
        // the filters. These do not depend on each other and run side by side.
        async onShow({ state, dispatch }) {
          void dispatch('loadMember');
          // If a load fails and its list stays null, the check below keeps a request with a
          // missing category from being sent.
          await Promise.all([dispatch('loadProducts'), dispatch('loadCategorys')]);
          if (state.essay_products && state.essay_categorys) await dispatch('reloadItems');
        },

        loadProducts: once(async ({ commit }) => {
          // `once` also guards the choice: running this again would put the filter back to the
          // first product after the member had picked another. An empty reply gives a null filter.
          const { objects } = await p.app.run('essay_product_category_web.list');
          commit('setState', {
            'state.essay_products': objects,
            'state.filters.data__essayp_uuid': objects[0]?.uuid ?? null,
          });
        }),

        loadCategorys: once(async ({ commit }) => {
          // Asks for the categories of type "user" and, like the products, chooses the first in
          // the same commit, so the tabs do not show without a chosen one unless the list is
          // empty.
          const { objects } = await p.app.run('essay_category.list', { type: 'user' });
          commit('setState', {
            'state.essay_categorys': objects,
            'state.filters.data__essay_category_uuid': objects[0]?.uuid ?? null,
          });
        }),

        /** Asked for its effect: the server makes the record of a member who comes for the first time. */
        loadMember: () => loadMember(p, 'member_web'),

        // Needs just the uuid; the detail page is given nothing of the work that is already here.
        openWork: (_, { context: { eventData: uuid } }: Tap<string>) =>
          p.app.goToPappUrl('originaldetail', { uuid }),

        like: toggle('essay_like.toggle', 'is_like'),
        follow: toggle('essay_favorite.toggle', 'is_favorite'),
      },
    };
  },

  // The pane leaves room for the card: 240 less its margins of 10 on either side is 220, the width
  // of the cover. Change one and the others have to follow.
  createStyles: (pm) => ({
    page: { flex: 1, backgroundColor: theme.colors.card },
    title: { textAlign: 'center', fontWeight: 'bold', fontSize: pm(15), lineHeight: pm(40) },
    content: { flex: 1, flexDirection: 'row' },
    pane: { width: pm(240) },
  }),

  render: (view) => {
    // `set` for the word names no action, so typing is stored and sends nothing until the search
    // is confirmed. The two category controls name `restart`, which takes a typed word along: "小楷"
    // and then a tap on "书法" searches for both.
    const { state, on, set, s, t } = view;
    // Both have to be there before the columns show. An empty array passes this test, so a server
    // without categories gives empty columns and not `NotLoaded`.
    const { essay_products, essay_categorys } = state;
    return (
      <View style={s.page}>
        <Txt lines={1} style={s.title}>
          {t('个人原创')}
        </Txt>
        <SearchPill
          value={state.filters.data__name__icontains}
          placeholder="请输入编码关键词"
          onChange={set('filters.data__name__icontains')}
          onConfirm={on('searchItems')}
        >
          <SearchLabel onClick={on('searchItems')} />
        </SearchPill>
        {essay_products && essay_categorys ? (
          <View style={s.content}>
            <CategoryColumn
              categories={essay_products}
              value={state.filters.data__essayp_uuid}
              width={80}
              ground="#f2f2f2"
              onChange={set('filters.data__essayp_uuid', 'restart')}
            />
            <View style={s.pane}>
              <Tabs
                look="words"
                tabs={essay_categorys.map(({ uuid, data }) => ({ id: uuid, name: data.name }))}
                value={state.filters.data__essay_category_uuid}
                color={theme.colors.brand}
                onChange={set('filters.data__essay_category_uuid', 'restart')}
              />
              <PagedList
                view={view}
                empty="暂无内容"
                row={(row: Row) => (
                  <WorkCard
                    work={row.data}
                    onClick={on('openWork', row.uuid)}
                    onFollow={on('follow', row)}
                    onLike={on('like', row)}
                  />
                )}
              />
            </View>
          </View>
        ) : (
          <NotLoaded />
        )}
      </View>
    );
  },
});

/**
 * The handlers come bound to their row from `on`, so the card need not know its own uuid.
 */
interface WorkProps {
  work: Essay;
  onClick: Handler;
  onFollow: Handler;
  onLike: Handler;
}

/**
 * Draws a work whose related records may be missing: price, attachments, avatar and further
 * authors each have their own check. The price shows if the category is a paid one, whatever the
 * price itself says.
 */
function WorkCard({ work, onClick, onFollow, onLike }: WorkProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  // `urllist` may be null in spite of its type. The optional length is then undefined, and
  // undefined > 0 is false, so the line for attachments is left out.
  const { is_favorite, is_like, urllist } = work;
  // Counts the other authors, without the one named before it: two uuids read "和其他2人", and null or
  // an empty list leaves the text out.
  const others = work.member_uuids?.length ?? 0;
  // Any link of this chain may be missing; the avatar is then undefined and still goes through
  // `qiniu`.
  const avatar = work.member_uuid__toone?.data.siteuser_id__toone?._display_avatar;
  return (
    <Card style={s.card} onClick={onClick}>
      <Picture source={qiniu(work.image, 'e,660,371')} style={s.cover} />
      <View style={s.line}>
        <Txt lines={1} style={s.code}>
          {labelled(`${t('编码')} : `, work.code)}
        </Txt>
        {work.essay_category_uuid__toone?.data.is_pay && (
          <Txt style={s.price}>{priceformat(work.price, 'float')}</Txt>
        )}
      </View>
      {urllist?.length > 0 && <Txt style={s.attached}>{t('附件')}</Txt>}
      <View style={s.line}>
        <Avatar source={qiniu(avatar, 'e,300,300')} size={20} />
        <Txt lines={1} style={s.author}>
          {t(publicName(work.siteuser_id__toone))}
        </Txt>
        {others > 0 && <Txt lines={1} style={s.others}>{`${t('和其他')}${others}${t('人')}`}</Txt>}
        <View style={s.arrow}>
          <Icon name="chevron-right" size={pm(18)} color={theme.colors.quiet} />
        </View>
      </View>
      <View style={s.counts}>
        <Count
          icon="star"
          of={work.tomany__essay_favorite__essay_uuid__aggs}
          marked={is_favorite}
          label={is_favorite ? '取消收藏' : '收藏'}
          onClick={onFollow}
        />
        <Count icon="eye" of={work.tomany__glance__essay_uuid__aggs} />
        <Count
          icon="heart"
          of={work.tomany__like__essay_uuid__aggs}
          marked={is_like}
          label={is_like ? '取消点赞' : '点赞'}
          onClick={onLike}
        />
      </View>
    </Card>
  );
}

/**
 * `marked`, `label` and `onClick` belong together and are left out for a number that is merely
 * shown, as with the views.
 */
interface CountProps {
  icon: IconName;
  of?: { count: number } | null;
  marked?: boolean;
  label?: string;
  onClick?: Handler;
}

/**
 * An icon with its number. For a mark, colour and filling both follow `marked`, and the label
 * names what a tap would do, so a liked work reads "取消点赞".
 */
function Count({ icon, of, marked, label, onClick }: CountProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  // Undefined counts as unmarked, which gives the count of views the quiet colour.
  const color = marked ? theme.colors.brand : theme.colors.quiet;
  return (
    <Press style={s.count} accessibilityLabel={label && t(label)} onClick={onClick}>
      <Icon name={icon} size={pm(16)} color={color} filled={marked} />
      <Txt style={s.number}>{t(of?.count)}</Txt>
    </Press>
  );
}

/**
 * The cover has the shape 16:9: 220 × 9 / 16 is 123.75. `arrow` takes the free space on its left
 * and so stands at the right edge, however short the names are.
 */
const useStyles = partStyles((pm) => ({
  card: { marginHorizontal: pm(10), marginBottom: pm(10), overflow: 'hidden', backgroundColor: '#f8f8f8' },
  cover: { width: pm(220), height: pm(123.75) },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    marginTop: pm(8),
    paddingHorizontal: pm(8),
  },
  code: { flex: 1, fontSize: pm(12), fontWeight: '600' },
  price: { fontSize: pm(12), color: '#F00' },
  attached: {
    marginTop: pm(4),
    paddingHorizontal: pm(8),
    textAlign: 'right',
    fontSize: pm(11),
    fontWeight: 'bold',
    color: theme.colors.brand,
  },
  author: { flexShrink: 1, fontSize: pm(11) },
  others: { flexShrink: 0, fontSize: pm(11) },
  arrow: { marginLeft: 'auto' },

  counts: {
    flexDirection: 'row',
    marginTop: pm(8),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  count: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(4),
    height: pm(34),
  },
  number: { fontSize: pm(11), color: '#666666' },
}));
