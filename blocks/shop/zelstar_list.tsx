/*
 * Lists what the user has marked as a favourite, one kind at a time, and opens the link of the one
 * that is tapped. Showing the page is gated, so a visitor has to sign in first. The tabs are
 * loaded before the items, because the first tab decides which kind the list asks for. A tap and
 * the arrow on a card both go by linkOf, so a card without an arrow is one whose tap only brings
 * up a message.
 */
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { Tabs } from '@/blocks/shared/list/tabs';
import { ListCard } from '@/blocks/shared/page/cards';
import { yuan } from '@/blocks/shared/values/money';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { toast } from '@/frame/dialogs';
import { gatedShow } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { Favourite, FavouriteTab } from '@/records/favourite';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

interface State extends PagedListState<ServerRecord<Favourite>> {
  tabs: FavouriteTab[];
  /** The kind that is shown; empty for all. */
  activeTab: string;
}

export const ScreenAppkelvorazelstarlist = defineScreen<State>()({
  type: '538557',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ...pagedListState(16), tabs: [], activeTab: '' }),

      ...pagedListActions<State>()(({ query, activeTab }) =>
        p.app.run('zelstar_star_web.list', {
          aggs: {},
          ...query,
          filters: { data__item_type: activeTab || undefined },
          order_by: [],
        }),
      ),

      onShow: gatedShow(p, async ({ dispatch }) => {
        // Has to finish before the items are asked for. On the first show activeTab is still
        // empty, and a list requested at the same time would go out without the kind that the tabs
        // then mark as chosen.
        await dispatch('loadTabs');
        await dispatch('reloadItems');
      }),

      // On a refusal the earlier tabs and the chosen one stay as they are, and onShow still goes
      // on to the items.
      async loadTabs({ state, commit }) {
        const tabs = await p.app.run('zelstar_star_web.list_tabs', { filters: {} });
        // A refusal comes as a record.
        if (!Array.isArray(tabs)) return;
        // A tab that was already chosen is kept, so coming back does not jump to the first. With
        // the keys "a" and "b", an empty choice becomes "a" while "b" stays "b"; with no tabs it
        // stays empty and the list covers all kinds.
        commit('setState', {
          'state.tabs': tabs,
          'state.activeTab': state.activeTab || (tabs[0]?.key ?? ''),
        });
      },

      // The whole favourite comes with the tap, since its link may sit in either of two places.
      // The placeholder is filled in just before opening: "/{pappSlug}/x" with the slug "shop"
      // becomes "/shop/x". Only its first occurrence is replaced.
      clickItem(_, { context }: Tap<Favourite>) {
        const link = linkOf(context.eventData);
        if (link) p.goToHref(link.replace('{pappSlug}', p.app.getPappSlug()));
        else toast(p, '此收藏不可访问');
      },
    },
  }),

  // A single tab is not drawn, as there is nothing to choose, but its key still filters the list.
  render: (view) => {
    const { state, on, set } = view;
    return (
      <>
        {state.tabs.length > 1 && (
          <Tabs
            repeatable
            tabs={state.tabs}
            value={state.activeTab}
            color={theme.colors.accent}
            onChange={set('activeTab', 'restart')}
          />
        )}
        <PagedList
          view={view}
          empty="暂无相关收藏"
          row={({ created, data }) => (
            <FavouriteCard favourite={data} created={created} onClick={on('clickItem', data)} />
          )}
        />
      </>
    );
  },
});

/**
 * The favourite's own link goes first; an empty one falls through to that of the linked item. The
 * result is undefined if the item is missing too.
 */
const linkOf = ({ vuqhref, item_uuid__toone: item }: Favourite) => vuqhref || item?.data.vuqhref;

interface CardProps {
  favourite: Favourite;
  created: string;
  onClick: Handler;
}

/**
 * The linked item may be gone. The card then falls back to the name kept in the favourite and
 * leaves out picture and price. A price of 0 is left out as well, and Boolean keeps that bare 0
 * from being drawn outside a text. The date appears for kinds other than products.
 */
function FavouriteCard({ favourite, created, onClick }: CardProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  const item = favourite.item_uuid__toone?.data;
  const hasPicture = item?.image && item.image !== NO_IMAGE;
  return (
    <ListCard style={s.card} onClick={onClick}>
      {hasPicture && <Picture source={qiniu(item.image, 'e,160,160')} style={s.picture} />}
      <View style={s.words}>
        <Txt lines={2} style={s.name}>
          {t(item?.name || favourite.name)}
        </Txt>
        {Boolean(item?.price) && (
          <Txt lines={1} style={s.price}>
            {yuan(item!.price)}
          </Txt>
        )}
        {favourite._item_type !== 'product' && (
          <Txt lines={1} style={s.date}>{`${t('收藏于')} ${dateformat(created, 'datetime')}`}</Txt>
        )}
      </View>
      {linkOf(favourite) && <Icon name="chevron-right" size={pm(16)} color={theme.colors.quiet} />}
    </ListCard>
  );
}

/**
 * The card lines its parts up at the bottom, which puts the arrow there; words stretches over the
 * full height so that the name still starts at the top.
 */
const useStyles = partStyles((pm) => ({
  card: { flexDirection: 'row', alignItems: 'flex-end', gap: pm(10), padding: pm(5) },
  picture: { width: pm(80), height: pm(80), borderRadius: pm(5) },
  words: { flex: 1, alignSelf: 'stretch', gap: pm(5), paddingVertical: pm(3) },
  name: { fontSize: pm(12), lineHeight: pm(17) },
  price: { fontSize: pm(12), fontWeight: 'bold', color: theme.colors.accent },
  date: { fontSize: pm(10), color: theme.colors.quiet },
}));
