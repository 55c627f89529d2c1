import { act, configure, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { RootTree } from '@/app/RootTree';
import { EVENT_PUSH_MESSAGE, globalEvents } from '@/page-runtime/events';
import { AlertHost } from '@/platform/alert';
import { freshStart, signIn } from '@/testing/stand-in';

// Walks through whole pages take their time on a busy machine.
jest.setTimeout(60_000);
configure({ asyncUtilTimeout: 15_000 });

/** The sample member who has some of everything. */
export const MEMBER = '13800000001';

/**
 * Opens a page above the tabs of the launched app, signed in as a member or, with null, as a visitor. The href is a
 * page slug without its prefix, and its query: "zeladdress_list?type=select".
 */
export async function openPage(href: string, mobile: string | null = MEMBER) {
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

/** Waits until a text, a placeholder or a labelled icon can be seen. */
export const see = (text: string | RegExp) => waitFor(() => found(text));

export const gone = (text: string | RegExp) => waitFor(() => expect(visible(text)).toHaveLength(0));

/** Taps what bears the text; `nth` picks one of several, -1 the last. */
export async function tap(text: string | RegExp, nth = 0) {
  await see(text);
  await userEvent.press(visible(text).at(nth)!);
}

export async function type(placeholder: string, text: string) {
  await see(placeholder);
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
}

const visible = (text: string | RegExp) => [
  ...screen.queryAllByText(text),
  ...screen.queryAllByLabelText(text),
  ...screen.queryAllByPlaceholderText(text),
];

function found(text: string | RegExp) {
  const all = visible(text);
  if (!all.length) throw new Error(`"${String(text)}" is not on the screen`);
  return all;
}
