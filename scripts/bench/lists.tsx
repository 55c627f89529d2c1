/*
 * Renders the same list of 500 rows on two pages, once from a screen's store and once from React's
 * useState, so that the cost of changing one row can be compared. As it loads or mounts, each page
 * hands its own way of renaming a row to offerCommits, which puts timeCommits on globalThis for a
 * caller in the browser.
 */
import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { View } from 'react-native';

import { defineScreen } from '@/frame/define-screen';
import type { Tap } from '@/frame/types';
import { ComNavBar } from '@/runtime/navigation-bar';
import type { Handler } from '@/toolkit/views/handler';
import { List } from '@/toolkit/views/list';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/** Two pages that differ only in what holds their rows. */

interface Member {
  id: number;
  name: string;
}

const members = (): Member[] => Array.from({ length: 500 }, (_, id) => ({ id, name: `会员${id}` }));

/** A row in sight. */
const CHANGED = 3;

const navBar = { title: '会员' };

const MemberList = ({ items, open }: { items: Member[]; open: (member: Member) => Handler }) => (
  <List
    items={items}
    itemKey={({ id }) => String(id)}
    row={(member) => (
      <Press onClick={open(member)}>
        <Txt>{member.name}</Txt>
        <Txt>{member.id}</Txt>
      </Press>
    )}
  />
);

/** Lets the bench commit again and again, each time until the new name is on the screen. */
function offerCommits(rename: (name: string) => void) {
  const timeCommits = (count: number) => {
    const start = performance.now();
    // flushSync has React render each rename before the next, where batching could merge them. A
    // run of 20 ends on 会员19 and the next begins with 会员0, so each rename changes the name.
    for (let commit = 0; commit < count; commit++) flushSync(() => rename(`会员${commit}`));
    return (performance.now() - start) / count;
  };
  Object.assign(globalThis, { timeCommits });
}

export const ListOnStore = defineScreen<{ items: Member[] }>()({
  navBar,
  workflowStoreOptionsFactory: () => ({
    actions: {
      onCreateState: () => ({ items: members() }),
      onLoad: ({ commit }) =>
        offerCommits((name) => commit('setState', { [`state.items[${CHANGED}].name`]: name })),
      open(_, _tap: Tap<Member>) {},
    },
  }),
  createStyles: () => ({}),
  render: ({ state, on }) => <MemberList items={state.items} open={(member) => on('open', member)} />,
});

export function ListOnReactState() {
  const [items, setItems] = useState(members);
  // One handler serves all rows and renders, so its identity stays the same.
  const [open] = useState(() => () => {});
  // Offered once after mounting; the updater gets the held rows from React, so it works on the
  // latest ones.
  useEffect(
    () =>
      offerCommits((name) =>
        setItems((held) => held.map((member, index) => (index === CHANGED ? { ...member, name } : member))),
      ),
    [],
  );
  return (
    <View style={{ flex: 1 }}>
      <ComNavBar {...navBar} />
      <MemberList items={items} open={() => open} />
    </View>
  );
}
