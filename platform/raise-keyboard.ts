import { Keyboard, type TextInput } from 'react-native';

const TRIES = 3;
const OPENING_MS = 400;

/**
 * Focuses a field. Some phones open no keyboard for one that has only just appeared, so it is focused anew, but not
 * without end: where a real keyboard is attached, none opens.
 */
export function raiseKeyboard(field: TextInput, tries = TRIES) {
  field.focus();
  setTimeout(() => {
    if (tries <= 1 || !field.isFocused() || Keyboard.metrics()) return;
    field.blur();
    raiseKeyboard(field, tries - 1);
  }, OPENING_MS);
}
