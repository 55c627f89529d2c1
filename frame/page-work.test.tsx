/*
 * Registers a small screen under `app_kelvora-about` and plays failed, empty and endless work on
 * it. Its actions differ in when they speak and what they dispatch, which is what `PageWork` goes
 * by when it chooses between a notice in the page, a toast and silence. Each test sets the reply
 * to `TERMS` before the step that asks for it.
 */
import { act, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { PageScreens } from '@/app/screen-registry';
import { defineScreen } from '@/frame/define-screen';
import { toast, withLoading } from '@/frame/dialogs';
import type { Terms } from '@/records/terms';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

const TERMS = 'zelterms_terms_web.list';

/** A page without a bar that shows a document, and can load it again. */
PageScreens['app_kelvora-about'] = () =>
  defineScreen<{ terms: Terms | null }>()({
    type: '1',
    navBar: null,
    needs: ['terms'],
    workflowStoreOptionsFactory: (p) => ({
      actions: {
        // `render` reads `state.terms.name` without a check, so it relies on `needs` to hold it
        // back while this is null.
        onCreateState: () => ({ terms: null }),
        onShow: ({ dispatch }) => dispatch('load'),
        async load({ commit }) {
          const { objects } = await p.app.run(TERMS, {
            limit: 1,
            offset: 0,
            filters: { data__name: '用户协议' },
          });
          // An empty `objects` leaves null without any error, which is how the page comes to say
          // "暂无内容" and not that loading failed.
          commit('setState', { 'state.terms': objects[0]?.data ?? null });
        },
        // Two loads under one tap, so two can fail. The first is told; for the second the toast
        // count has already risen since the tap, and `PageWork.tap` stays silent.
        reload: ({ dispatch }) => Promise.all([dispatch('load'), dispatch('load')]),
        // The toast has to come before the dispatch: a failing `load` then finds the count raised,
        // and is not reported over the success.
        async sign({ dispatch }) {
          toast(p, '已同意');
          await dispatch('load');
        },
        // The promise never settles, so `withLoading` never gets to hide its indicator by itself.
        refuse: () => withLoading(p, () => new Promise(() => {}), { title: '处理中', mask: true }),
      },
    }),
    createStyles: () => ({}),
    render: ({ state, on }) => (
      <>
        <Press onClick={on('reload')}>
          <Txt>{state.terms.name}</Txt>
        </Press>
        <Press onClick={on('sign')}>
          <Txt>同意</Txt>
        </Press>
        <Press onClick={on('refuse')}>
          <Txt>不同意</Txt>
        </Press>
      </>
    ),
  });

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());

// The first two rows bring no usable answer and share one text, the third shows the server's own
// message, and the last is a good reply without rows.
test.each([
  ['加载失败，点击重试', { drop: true }],
  ['加载失败，点击重试', { http_status: 502, text: '<h1>Bad Gateway</h1>' }],
  ['请先登录', { result: { status: 'error', message: '请先登录' } }],
  ['暂无内容', { result: { objects: [] } }],
] as const)('a page without what it needs says "%s", and a tap loads it', async (notice, reply) => {
  await openPage('home');
  await nextReply({ of: TERMS, ...reply });
  goTo('about');
  await see(notice);
  await see('返回');
  await tap(notice);
  await see('用户协议');
});

test('what is shown stays; a member whose tap comes to nothing is told so, once', async () => {
  await openPage('about');
  await see('用户协议');
  await nextReply({ of: TERMS, every: 1, drop: true });
  await tap('用户协议');
  await see('网络异常，请稍后重试');
  await see('用户协议');
});

// Waiting for the logged error first makes sure that the reload has failed by the time the toast
// is looked for.
test('a member who has read that it worked hears nothing of a reload that failed', async () => {
  await openPage('about');
  await see('用户协议');
  await nextReply({ of: TERMS, http_status: 502, text: '<html>' });
  await tap('同意');
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  await see('已同意');
});

test('what a page waits for keeps nobody who has left it', async () => {
  await openPage('about');
  await tap('不同意');
  await see('处理中');
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await gone('处理中');
});
