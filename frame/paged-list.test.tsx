/*
 * Registers a screen with two lists over different operations, lets one of them fail, and counts
 * requests to see that a retry concerns that list alone. Each state field's name also stands
 * before its list's actions and is the `list` given to `PagedList`, so the three must agree.
 */
import { PageScreens } from '@/app/screen-registry';
import { defineScreen } from '@/frame/define-screen';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Address } from '@/records/address';
import type { Receipt } from '@/records/receipt';
import type { ServerRecord } from '@/records/reply';
import { goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';
import { Txt } from '@/toolkit/views/text';

interface State {
  addresses: PagedListState<ServerRecord<Address>>;
  receipts: PagedListState<ServerRecord<Receipt>>;
}

/** A page with two lists. */
PageScreens['app_kelvora-about'] = () =>
  defineScreen<State>()({
    type: '1',
    navBar: null,
    workflowStoreOptionsFactory: (p) => ({
      actions: {
        onCreateState: () => ({ addresses: pagedListState(16), receipts: pagedListState(16) }),
        // `pagedListActions` gives an `onShow` only to a list that is the whole state; with named
        // lists the screen has to start each of them itself.
        onShow: ({ dispatch }) =>
          Promise.all([dispatch('addresses.reloadItems'), dispatch('receipts.reloadItems')]),
        ...pagedListActions<State>()('addresses', ({ query }) =>
          p.app.run('zeladdress_address_web.list', query),
        ),
        ...pagedListActions<State>()('receipts', ({ query }) => p.app.run('zelpiao_web.list', query)),
      },
    }),
    createStyles: () => ({}),
    render: (view) => (
      <>
        <PagedList view={view} list="addresses" row={({ data }) => <Txt>{data.mobile}</Txt>} />
        <PagedList view={view} list="receipts" row={({ data }) => <Txt>{data.name}</Txt>} />
      </>
    ),
  });

// Opening the page asks once for each list. The tap runs `receipts.restart`, which makes two
// requests for receipts and leaves addresses at one; a retry through `work.show` would have loaded
// both again.
test('of two lists in one page, the one that failed is tried again by itself', async () => {
  await openPage('home');
  await nextReply({ of: 'zelpiao_web.list', drop: true });
  goTo('about');
  await see('13800000001');
  await tap('加载失败，点击重试');
  await see('林晓');
  expect(await requestsFor('zeladdress_address_web.list')).toHaveLength(1);
  expect(await requestsFor('zelpiao_web.list')).toHaveLength(2);
});
