/*
 * Takes a search word, remembers it on the phone and opens the result page with it. Words from
 * earlier searches and the product categories are offered as shortcuts below the field. Storage
 * holds the lasting copy of the history: confirming and clearing both write there first and then
 * commit the matching list to the state, so the screen follows what was stored. The history and
 * the categories load side by side, and each has its own place on the page, so one can be drawn
 * while the other is still on its way.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { SearchPill } from '@/blocks/shared/list/list-controls';
import { Button } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import { ComNavBar } from '@/runtime/navigation-bar';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/**
 * One remembered word. The id doubles as the React key in Words, so two entries must not share
 * one.
 */
interface SearchHistoryEntry {
  /** When it was first searched for. */
  id: number;
  /**
   * Stored trimmed, and held once: handleConfirm compares it exactly, so "Tea" and "tea" are two
   * entries.
   */
  name: string;
}

interface State {
  /** What is typed. */
  value: string;
  /** The oldest first. */
  history: SearchHistoryEntry[];
  /** Null until they have come. */
  categoryTree: { id: string; name: string }[] | null;
}

/** Phones out there hold their history under this odd name. */
const HISTORY = 'search:history:undefined';

/**
 * Whatever is not an array counts as an empty history, which covers the null that clearHistory
 * writes. The entries themselves are taken as they are, so a change to their shape has to cope
 * with lists already stored.
 */
async function readHistory(p: ZovurVuqProxy) {
  const stored = await p.getStorage(HISTORY);
  return Array.isArray(stored) ? (stored as SearchHistoryEntry[]) : [];
}

const GROUND = '#f8f8f8';
/**
 * Bound to the State type once, so that both loaders below need only name the field they fill.
 */
const load = loadInto<State>();

export const ScreenAppkelvorazelprodsearch = defineScreen<State>()({
  type: '538465',
  // Holds the search, so it is drawn with the page.
  navBar: null,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The tree starts as null and not as an empty list, because render draws NotLoaded for null
      // but a bare heading for an empty list.
      onCreateState: () => ({ value: '', history: [], categoryTree: null }),

      onLoad: ({ dispatch }) => Promise.all([dispatch('loadHistory'), dispatch('loadCategorys')]),

      loadHistory: load('history', () => readHistory(p)),

      loadCategorys: load('categoryTree', async () => {
        const { objects } = await p.app.run('zelprod_category_admin.get_category_tree');
        return objects.map(({ uuid, data }) => ({ id: uuid, name: data.name }));
      }),

      // Blanks at either end are dropped, so " tea " is searched for as "tea", and a field with
      // nothing but blanks does nothing. The history is read from storage again instead of from
      // the state, because a word may be confirmed before loadHistory has finished; adding to the
      // still empty state would then overwrite the older words.
      async handleConfirm({ state, commit }) {
        const name = state.value.trim();
        if (!name) return;
        const before = await readHistory(p);
        const isKnown = before.some((entry) => entry.name === name);
        // A known word keeps its place and its id. With tea and ink stored, another search for tea
        // leaves the list as it is, while cup gives tea, ink, cup.
        const history = isKnown ? before : [...before, { id: Date.now(), name }];
        await p.setStorage(HISTORY, history);
        commit('setState', { 'state.history': history });
        p.app.goToPappUrl('zelprod_searchresult', { query: name });
      },

      // Leaves the history alone, since the word was taken from it. Unlike handleConfirm it passes
      // redirectTo.
      clickItem: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelprod_searchresult', { query: context.eventData }, { redirectTo: true }),

      // Asks before it deletes, as the words cannot be brought back from anywhere else. Without a
      // confirmation neither storage nor state is touched.
      async clearHistory({ commit }) {
        const { confirm } = await p.showModal({
          title: '提示',
          content: '是否清除搜索历史记录？',
          cancelText: '取消',
          confirmText: '确定删除',
        });
        if (!confirm) return;
        await p.setStorage(HISTORY, null);
        commit('setState', { 'state.history': [] });
      },

      openCategory: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelprod_list', { category_uuid: context.eventData }),
    },
  }),

  createStyles: (pm) => ({
    // Beside the arrow.
    search: { alignSelf: 'stretch', flex: 1, justifyContent: 'center', marginLeft: 34 },
    page: { flex: 1 },
    content: { gap: pm(15), padding: pm(10) },
    clear: { fontSize: pm(11), color: theme.colors.quiet },
  }),

  // The history block goes away together with its delete button once there are no words, so
  // clearHistory is not offered for an empty list.
  render: ({ state, on, set, s, t }) => (
    <>
      <ComNavBar showChildren headerBackgroundColor={GROUND}>
        <View style={s.search}>
          <SearchPill
            focus
            value={state.value}
            placeholder="搜索产品"
            ground={GROUND}
            onChange={set('value')}
            onConfirm={on('handleConfirm')}
          >
            <Button height={22} onClick={on('handleConfirm')}>
              搜索
            </Button>
          </SearchPill>
        </View>
      </ComNavBar>
      <Scroll showScrollbar style={s.page} contentStyle={s.content}>
        {state.history.length > 0 && (
          <Words
            title="搜索历史"
            words={state.history}
            onClick={({ name }) => on('clickItem', name)}
            beside={
              <Press onClick={on('clearHistory')}>
                <Txt style={s.clear}>{t('全部删除')}</Txt>
              </Press>
            }
          />
        )}
        {state.categoryTree ? (
          <Words title="常用分类" words={state.categoryTree} onClick={({ id }) => on('openCategory', id)} />
        ) : (
          <NotLoaded />
        )}
      </Scroll>
    </>
  ),
});

interface WordsProps<W> {
  title: string;
  words: W[];
  /** Gives what a tap on a word does. */
  onClick: (word: W) => Handler;
  /** Stands beside the title. */
  beside?: ReactNode;
}

/**
 * Needs an id for the key and a name for the label. The handler is built from the whole word,
 * because the two callers need different parts of it: the history passes on the name, the
 * categories the id.
 */
function Words<W extends { id: string | number; name: string }>(props: WordsProps<W>) {
  const { title, words, onClick, beside } = props;
  const { t } = usePage();
  const s = useStyles();
  return (
    <View>
      <View style={s.head}>
        <Txt style={s.title}>{t(title)}</Txt>
        {beside}
      </View>
      <View style={s.words}>
        {words.map((word) => (
          <Press key={word.id} style={s.word} onClick={onClick(word)}>
            <Txt lines={1} style={s.text}>
              {t(word.name)}
            </Txt>
          </Press>
        ))}
      </View>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: pm(8) },
  title: { fontSize: pm(13), fontWeight: 'bold' },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) },
  word: {
    maxWidth: '100%',
    paddingHorizontal: pm(12),
    paddingVertical: pm(5),
    borderRadius: pm(13),
    backgroundColor: theme.colors.card,
  },
  text: { fontSize: pm(12) },
}));
