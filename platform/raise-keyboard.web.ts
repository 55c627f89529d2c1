import type { TextInput } from 'react-native';

/** Browsers open their keyboard by themselves. */
export const raiseKeyboard = (field: TextInput) => field.focus();
