import { appConfigBase } from '@/config/base';

interface HeaderStyles {
  headerShown?: boolean;
  headerStyle: { backgroundColor: string };
  headerTintColor: string;
}

const settingsOf = (name: string | undefined) => appConfigBase.slideVuqapps[name ?? '']?.json;

/** `overrides` holds the titles that pages have given themselves; null keeps the built-in one. */
export function getTitleByRouteName(
  name: string | undefined,
  overrides: Record<string, string | null | undefined> = {},
): string {
  const settings = settingsOf(name);
  const fallback = name || 'default-name';
  if (!name || !settings) return fallback;
  return overrides[name] ?? (settings.navigationBarTitleText || fallback);
}

export function getHeaderStylesByRouteName(name: string): HeaderStyles {
  const settings = settingsOf(name);
  if (!settings) return { headerStyle: { backgroundColor: '#FFF' }, headerTintColor: '#000' };
  return {
    headerShown: settings.navigationStyle !== 'custom',
    headerStyle: { backgroundColor: settings.navigationBarBackgroundColor },
    headerTintColor: settings.navigationBarTextStyle === 'black' ? '#000' : '#FFF',
  };
}
