/*
 * Lets code anywhere ask for a choice from a list and get the chosen index in a callback. A
 * request travels through a module-wide emitter to the mounted host, which keeps it as state and
 * draws it in a popup. Choosing an option or leaving the sheet clears that state and calls the
 * request's `answer`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Emitter } from '@/toolkit/emitter';
import { theme } from '@/toolkit/theme';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Sheet } from '@/toolkit/views/sheet';
import { Txt } from '@/toolkit/views/text';

interface Choices {
  /**
   * Answers are positions in this list.
   */
  options: readonly string[];
  /** The option that stands apart at the end, and that leaving the sheet counts as. */
  cancelButtonIndex?: number;
  title?: string;
}
interface Request extends Choices {
  answer: (index: number) => void;
}

const requests = new Emitter<{ show: [Request] }>();

/** Calls back with the index of the chosen option; left without a choice, with the cancel option's or -1. */
export function showActionSheetWithOptions(choices: Choices, answer: (index: number) => void) {
  // `emit` gives false when no host listens; the caller then gets its answer at once, as if the
  // sheet had been left.
  if (!requests.emit('show', { ...choices, answer })) answer(dismissal(choices));
}

/**
 * With a cancel option at index 2 this gives 2, with none -1.
 */
const dismissal = ({ cancelButtonIndex = -1 }: Choices) => cancelButtonIndex;

/** Draws the sheets that are asked for from anywhere; it stands once, above all pages. */
export function ActionSheetHost() {
  const [request, setRequest] = useState<Request>();
  const show = useEffectEvent((next: Request) => {
    // A sheet still open when the next one is asked for counts as left, so its caller is not kept
    // waiting.
    request?.answer(dismissal(request));
    setRequest(next);
  });
  useEffect(() => {
    // An effect event has no stable identity, so this closure is what gets registered and later
    // removed.
    const listener = (next: Request) => show(next);
    requests.on('show', listener);
    return () => requests.removeListener('show', listener);
  }, []);

  // Without a request the popup is closed and these defaults leave it nothing to list.
  const { options = [], cancelButtonIndex = -1, title } = request ?? {};
  const choose = (index: number) => {
    setRequest(undefined);
    request?.answer(index);
  };
  // `index` counts in the full list, even though the cancel option is drawn elsewhere: of Copy,
  // Cancel and Delete, with Cancel at 1, Delete still answers 2.
  const option = (text: string, index: number) => (
    <Press key={index} style={styles.option} pressedStyle={styles.pressed} onClick={() => choose(index)}>
      <Txt style={styles.text}>{text}</Txt>
    </Press>
  );
  return (
    <Popup value={request !== undefined} onValueChange={() => choose(cancelButtonIndex)}>
      <Sheet>
        {title && <Txt style={styles.title}>{title}</Txt>}
        <Scroll style={styles.options}>
          {options.map((text, index) => index !== cancelButtonIndex && option(text, index))}
        </Scroll>
        {options[cancelButtonIndex] !== undefined && (
          <View style={styles.apart}>{option(options[cancelButtonIndex], cancelButtonIndex)}</View>
        )}
      </Sheet>
    </Popup>
  );
}

/**
 * Without growth a short list takes only its own height; beyond 400 it scrolls. The thick border
 * of `apart` makes the gap above the cancel option.
 */
const styles = StyleSheet.create({
  title: { padding: 15, textAlign: 'center', fontSize: 13, color: theme.colors.quiet },
  options: { flexGrow: 0, maxHeight: 400 },
  option: {
    minHeight: 52,
    padding: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: theme.colors.hairline,
  },
  pressed: { backgroundColor: theme.colors.page },
  text: { fontSize: 16, textAlign: 'center' },
  apart: { borderTopWidth: 8, borderColor: theme.colors.page },
});
