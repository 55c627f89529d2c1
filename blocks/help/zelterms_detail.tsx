/*
 * Shows one terms document in a scrolling card, with a bar below that leads back. The document
 * comes from the rows the terms list has put under `mergeterms_web_list` or else from the server,
 * and it also gives the navigation bar its title. While there is none, `NotLoaded` takes the
 * card's place and the way back stays.
 */
import { View } from 'react-native';

import { DisplayRichtext } from '@/api/richtext';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { takeRow } from '@/blocks/shared/page/handover';
import { firstOf } from '@/blocks/shared/values/first-of';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { NotLoaded } from '@/frame/not-loaded';
import type { ListQuery, ServerRecord } from '@/records/reply';
import type { Terms } from '@/records/terms';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';

interface State {
  item: ServerRecord<Terms> | null;
}

/** Shows the document of a `uuid` or, without one, that of a `type`. */
export const ScreenAppkelvorazeltermsdetail = defineScreen<State>()({
  type: '541264',
  // A function rather than a fixed object, because the title is known only once the item is in the
  // state.
  navBar: ({ state }) => ({
    title: state.item?.data.name,
    headerBackgroundColor: theme.colors.page,
  }),

  workflowStoreOptionsFactory: (p) => {
    // Gives undefined when nothing matches, which lets the callers chain their attempts with `??`.
    const find = async (filters: ListQuery['filters']) =>
      (await p.app.run('zelterms_terms_web.list', firstOf(filters))).objects[0];
    return {
      actions: {
        onCreateState: () => ({ item: null }),

        onShow: loadInto<State>()('item', async ({ item }) => {
          const { uuid, type } = p.query;
          if (!uuid && !type) return null;
          // A uuid outranks a type: when the query has both, the type is ignored.
          const isWanted = (one: ServerRecord<Terms>) => (uuid ? one.uuid === uuid : one.data.type === type);
          // Skipped once a document is held, so a later show asks the server again.
          const row = item ? undefined : takeRow('mergeterms_web_list', isWanted);
          if (row) return row;
          // A uuid that is not found ends here as null and does not fall back to the type. For a
          // type, the second request is sent only if the first finds no active document.
          if (uuid) return (await find({ uuid })) ?? null;
          // Drafts and former versions bear the type too.
          return (
            (await find({ data__type: type, data__active: true })) ??
            (await find({ data__type: type })) ??
            null
          );
        }),
      },
    };
  },

  createStyles: (pm) => ({ room: { flex: 1 }, content: { paddingBottom: pm(20) } }),

  render: ({ state: { item }, p, pm, s }) => (
    <>
      {item ? (
        <Scroll showScrollbar style={s.room} contentStyle={s.content}>
          <ListCard>
            <DisplayRichtext value={item.data.description} contentWidth={pm(280)} fontSize={pm(12)} />
          </ListCard>
        </Scroll>
      ) : (
        <View style={s.room}>
          <NotLoaded />
        </View>
      )}
      <BottomBar ground={theme.colors.page}>
        <Button color={theme.colors.accent} onClick={() => p.navigateBack()}>
          返回
        </Button>
      </BottomBar>
    </>
  ),
});
