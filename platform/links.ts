import { Linking, Share } from 'react-native';
import { openBrowserAsync } from 'expo-web-browser';

export function openUrl(url: string): void {
  Linking.openURL(url).catch(() => console.warn('openUrl: no app opens this address'));
}

/** Phones whose browser offers no in-app window get the browser itself. */
export async function openInAppBrowser(url: string): Promise<void> {
  await openBrowserAsync(url).catch(() => openUrl(url));
}

/** Android's share dialog takes one text, so the address goes into it. */
export async function shareText({ message, url }: { message: string; url: string }): Promise<void> {
  await Share.share({ message: [message, url].filter(Boolean).join('\n') });
}
