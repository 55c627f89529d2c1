import type { PageName } from '@/config/pages';
import { defineScreen, type Pages } from '@/frame/define-screen';
import { defineStore } from '@/frame/define-store';
import { busyGuard } from '@/frame/guards';
import type { Tap, Typed } from '@/frame/types';
import { Input } from '@/toolkit/views/input';
import { Press } from '@/toolkit/views/press';

/**
 * Mistakes that the compiler finds. This file never runs: the type check reads it, and fails as soon as it lets one of
 * them pass.
 */

interface State {
  name: string;
  isOpen: boolean;
  tab: 'new' | 'old';
}
const start: State = { name: '', isOpen: false, tab: 'new' };

const Switch = (_: { onChange: (value: boolean) => void }) => null;

export const screen = defineScreen<State>()({
  navBar: null,
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => start,
      open: (_, { context }: Tap<PageName>) => p.app.goToPappUrl(context.eventData),
      openMistyped: () =>
        // @ts-expect-error No page has this name.
        p.app.goToPappUrl('zeladres_edit'),
      search: ({ commit }, { data }: Typed) => commit('setState', { 'state.name': data.detail.value }),
      close: busyGuard(async ({ commit }) => {
        // @ts-expect-error No tab is called so.
        commit('setState', { 'state.isOpen': false, 'state.tab': 'middle' });
        // @ts-expect-error The state has no such field.
        commit('setState', { 'state.isopen': false });
      }),
    },
  }),
  createStyles: () => ({}),
  render: ({ state, on, set }) => (
    <>
      <Input value={state.name} onChange={set('name')} />
      <Input value={state.name} onChange={on('search')} onConfirm={on('close')} />
      <Switch onChange={set('isOpen', 'close')} />
      <Press onClick={on('open', 'zeladdress_edit')} />

      <Switch
        // @ts-expect-error A switch reports no name.
        onChange={set('name')}
      />
      <Input
        value={state.name}
        // @ts-expect-error An input reports no yes or no.
        onChange={set('isOpen')}
      />
      <Press
        // @ts-expect-error A tap reports nothing to write.
        onClick={set('name')}
      />
      <Press
        // @ts-expect-error A tap reports nothing to search for.
        onClick={on('search')}
      />
      <Press
        // @ts-expect-error The action needs the page's name.
        onClick={on('open')}
      />
      <Press
        // @ts-expect-error There is no such action.
        onClick={on('opne')}
      />
    </>
  ),
});

export const withoutTab = defineStore<State>()(() => ({
  actions: {
    // @ts-expect-error The first state lacks the tab.
    onCreateState: () => ({ name: '', isOpen: false }),
  },
}));

// @ts-expect-error There is no first state.
export const withoutState = defineStore<State>()(() => ({ actions: {} }));

export const pages: Pages = {
  'app_kelvora-zeladdress_edit': () => screen,
  // @ts-expect-error No page has this slug.
  'app_kelvora-zeladres_edit': () => screen,
};
