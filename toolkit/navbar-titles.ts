import { sharedValue } from '@/platform/shared-value';

const titles = sharedValue<Readonly<Record<string, string | null>>>({});

/** Null takes the title back. */
export function setNavbarTitle({ key, value }: { key: string; value: string | null }) {
  titles.set({ ...titles.get(), [key]: value });
}

/** Titles that pages gave themselves, by key. */
export const useNavbarTitles = titles.useValue;
