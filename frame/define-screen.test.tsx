/*
 * Tests what `defineScreen` does around a page: telling its store of load, show, hide and unload,
 * counting views, and catching errors while it is drawn. Small pages take the place of real ones
 * in `PageScreens`, and the tests then reach them by navigation as a user would. The first page
 * writes to the shared list `life`, which the tests must empty between steps.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';

import { PageScreens } from '@/app/screen-registry';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow, wait } from '@/frame/guards';
import { duringOwnDialog } from '@/platform/own-dialog';
import type { Navigation } from '@/runtime/href';
import { followAppState } from '@/testing/app-state';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { reportedEvents } from '@/testing/stand-in';
import { Txt } from '@/toolkit/views/text';

const life: unknown[] = [];
/**
 * The values of the payload follow the name: a show with the reason "init" becomes `['show',
 * 'init']`, and an empty payload leaves the name alone.
 */
const note = (name: string) => (_: unknown, payload: object) => {
  life.push([name, ...Object.values(payload)]);
};

/** A page that notes each moment of its life. */
PageScreens['app_kelvora-about'] = () =>
  defineScreen()({
    type: '1',
    navBar: { title: '记事' },
    workflowStoreOptionsFactory: () => ({
      actions: { onLoad: note('load'), onShow: note('show'), onHide: note('hide'), onUnload: note('unload') },
    }),
    createStyles: () => ({}),
    render: () => null,
  });

/** A page for members only. */
PageScreens['app_kelvora-download'] = () =>
  defineScreen<{ name: string }>()({
    type: '2',
    navBar: { title: '会员' },
    workflowStoreOptionsFactory: (p) => ({
      actions: {
        // Gives the state a name before the first drawing, since `render` reads it before the show
        // has filled it.
        onCreateState: () => ({ name: '' }),
        onShow: gatedShow(p, ({ commit }) => commit('setState', { 'state.name': '你好' })),
      },
    }),
    createStyles: () => ({}),
    render: ({ state }) => <Txt>{state.name}</Txt>,
  });

const Block = defineScreen()({
  type: '4',
  navBar: null,
  workflowStoreOptionsFactory: () => ({ actions: {} }),
  createStyles: () => ({}),
  render: () => <Txt>附录</Txt>,
});

/** A page with a part that is a screen too. */
function Including() {
  // The inner screen gets the route and navigation of its page, so a view counted for it would
  // bear the same address.
  return <Block route={useRoute()} navigation={useNavigation<Navigation>()} spctx={{}} />;
}
PageScreens['app_kelvora-zelhelp_helpdetail'] = () =>
  defineScreen()({
    type: '5',
    navBar: null,
    workflowStoreOptionsFactory: () => ({ actions: {} }),
    createStyles: () => ({}),
    render: () => <Including />,
  });

/** A page whose first state cannot be made. */
let isBroken = true;
PageScreens['app_kelvora-preview'] = () =>
  defineScreen()({
    type: '3',
    navBar: null,
    workflowStoreOptionsFactory: () => ({
      actions: {
        onCreateState() {
          // Fails until a test clears the flag, which lets the retry succeed on the same page.
          if (isBroken) throw new Error('broken');
          return {};
        },
      },
    }),
    createStyles: () => ({}),
    render: () => <Txt>预览</Txt>,
  });

const appGoes = followAppState();

test('the store hears of each moment in the life of its page, and of no other', async () => {
  await openPage('about');
  await see('记事');
  await act(() => wait(60));
  // `splice(0)` returns the notes and empties the list, so each check sees only what came since
  // the last one.
  expect(life.splice(0)).toEqual([['load'], ['show', 'init']]);

  goTo('video');
  await see('返回');
  appGoes('background');
  appGoes('active');
  // While another page covers this one, the app's comings and goings are not its concern. Being
  // covered is no hide either.
  expect(life).toEqual([]);
  await tap('返回', -1);
  expect(life.splice(0)).toEqual([['show', 'focus']]);

  appGoes('background');
  appGoes('active');
  expect(life.splice(0)).toEqual([
    ['hide', 'background'],
    ['show', 'active'],
  ]);
  // A photo picker sends the app to the background, which is no leave.
  await duringOwnDialog(async () => {
    appGoes('background');
    appGoes('active');
  });
  expect(life).toEqual([]);

  await tap('返回');
  await gone('记事');
  // Leaving for good gives a hide first and the unload last.
  expect(life).toEqual([['hide', 'destory'], ['unload']]);
});

test('of a page that lies on the stack twice, the upper one alone follows the app', async () => {
  await openPage('about');
  await see('记事');
  goTo('about');
  // The picker of the test before counts as open a little longer.
  await act(() => wait(600));
  // Drops the notes from opening both pages; two pairs below would mean that the covered one had
  // listened too.
  life.length = 0;
  appGoes('background');
  appGoes('active');
  expect(life).toEqual([
    ['hide', 'background'],
    ['show', 'active'],
  ]);
});

test('a page is viewed once, whatever it includes', async () => {
  await openPage('zelhelp_helpdetail');
  await see('附录');
  // The wait gives a second view, if there were one, time to be reported.
  await act(() => wait(1200));
  const views = (await reportedEvents()).filter(
    ({ vuqapp_event, vuqapp_url }) =>
      vuqapp_event === 'zovur.view' && vuqapp_url?.endsWith('zelhelp_helpdetail'),
  );
  expect(views).toHaveLength(1);
});

test('a visitor who leaves the login page is back where they came from', async () => {
  await openPage('download', null);
  await see('登录');
  await act(() => wait(60));
  await tap('返回', -1);
  // Going back must skip the members' page as well, or its guard would meet the visitor again.
  await gone('会员');
  await see('文明');
});

test('a page that fails to draw says so, and can be tried again', async () => {
  // Keeps the expected error out of the test output; it is restored before the retry, so that
  // later errors show.
  const log = jest.spyOn(console, 'error').mockImplementation();
  await openPage('preview');
  await see('页面出现错误，请联系开发者');
  expect(screen.getByText(/app_kelvora-preview/)).toBeOnTheScreen();
  await see('返回');
  log.mockRestore();
  // Has to change before the tap, as the retry makes the first state anew.
  isBroken = false;
  await tap('点击重试');
  await see('预览');
});
