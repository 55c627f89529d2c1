import {
  act,
  cleanup,
  fireEvent,
  render,
  screen,
  userEvent,
  waitFor,
  within,
} from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { AlertHost } from '@/api/overlays/alert-host';
import { RootTree } from '@/app/RootTree';
import { freshStart, signIn } from '@/testing/stand-in';
import { EVENT_PUSH_MESSAGE, globalEvents } from '@/toolkit/events';

/** The sample member who has some of everything. */
export const MEMBER = '13800000001';

/**
 * Opens a page above the tabs of the launched app, signed in as a member or, with null, as a visitor. The href is a
 * page slug without its prefix, and its query: "zeladdress_list?type=select".
 */
export async function openPage(href: string, mobile: string | null = MEMBER) {
  // A test may start the app several times, and each phone runs one.
  cleanup();
  await freshStart();
  if (mobile) await signIn(mobile);
  render(
    <>
      <RootTree />
      <AlertHost />
    </>,
  );
  await see('文明');
  goTo(href);
}

export const goTo = (href: string) =>
  act(() => {
    globalEvents.emit(EVENT_PUSH_MESSAGE, { extras: { type: 'goto', vuq_href: `app_kelvora-${href}` } });
  });

/** Waits until a text, a placeholder or a labelled icon can be seen, or until so many of them can. */
export const see = (text: string | RegExp, times?: number) =>
  waitFor(() => found(text, times), { onTimeout: tellShown });

export const gone = (text: string | RegExp) => waitFor(() => found(text, 0));

/** Taps what bears the text; of several the nth, -1 for the last, or the one that stands beside another text. */
export async function tap(text: string | RegExp, which: number | string | RegExp = 0) {
  await see(text);
  const target = typeof which === 'number' ? visible(text).at(which)! : await beside(which, text);
  await userEvent.press(target);
}

/** What bears the text in the smallest part of the screen that holds both: the button in the row of a product. */
export const beside = (neighbour: string | RegExp, text: string | RegExp) =>
  waitFor(() => {
    let parts: ReactTestInstance[] = found(neighbour);
    while (parts.length) {
      const [nearest] = parts.flatMap((part) => visible(text, within(part)));
      if (nearest) return nearest;
      parts = parts.flatMap(({ parent }) => parent ?? []);
    }
    throw new Error(`"${String(text)}" is not beside "${String(neighbour)}"`);
  });

export async function type(placeholder: string, text: string) {
  await see(placeholder);
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
}

const visible = (text: string | RegExp, part: ReturnType<typeof within> = screen) => [
  ...part.queryAllByText(text),
  ...part.queryAllByLabelText(text),
  ...part.queryAllByPlaceholderText(text),
];

/** Jest's own matchers would print each element with all that hangs on it, which takes seconds while a test waits. */
function found(text: string | RegExp, times?: number) {
  const all = visible(text);
  if (times === undefined ? all.length : all.length === times) return all;
  throw new Error(`"${String(text)}" is on the screen ${all.length} times`);
}

const textIn = ({ children }: ReactTestInstance): string =>
  children.map((child) => (typeof child === 'string' ? child : textIn(child))).join('');

/** All texts on the screen, from top to bottom. */
export const shownTexts = () => screen.queryAllByText(/./).map(textIn).join(' | ');

/** Jest prints the stack, which begins with the message. */
function tellShown(error: Error) {
  error.stack = error.stack?.replace(error.message, (message) => `${message}. It shows: ${shownTexts()}`);
  return error;
}
