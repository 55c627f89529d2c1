import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** Phones do not tell. They keep a composition going as long as its text is left as it stands. */
export const useComposing = (_field: RefObject<TextInput | null>) => false;
