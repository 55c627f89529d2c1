/*
 * Opens addresses and shares text by the browser's means.
 */
import { Linking } from 'react-native';
import { setStringAsync } from 'expo-clipboard';
import { showAlert } from '@/platform/alert';

export function openUrl(url: string): void {
  Linking.openURL(url).catch(() => console.warn('openUrl: the browser refused this address'));
}

export async function openInAppBrowser(url: string): Promise<void> {
  openUrl(url);
}

/** Most desktop browsers have no share dialog: there the text is copied. */
export async function shareText({ message, url }: { message: string; url: string }): Promise<void> {
  // An empty message or address is dropped, so no blank line is left in its place.
  const text = [message, url].filter(Boolean).join('\n');
  if (!('share' in navigator)) {
    await setStringAsync(text);
    showAlert('分享内容已复制', text);
    return;
  }
  // Closing the share dialog rejects with AbortError, which counts as a normal end; other failures
  // reach the caller.
  await navigator.share({ text }).catch((error: unknown) => {
    const closedByUser = error instanceof DOMException && error.name === 'AbortError';
    if (!closedByUser) throw error;
  });
}
