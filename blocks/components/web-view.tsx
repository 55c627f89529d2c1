import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { handToPage } from '@/api/hand-to-page';
import { RemotePage } from '@/api/remote-page';
import { usePage } from '@/frame/page-context';
import { maskSecrets } from '@/network/mask';
import { parseJsonMessage } from '@/platform/json-message';

interface Props {
  src?: string | null;
  style?: StyleProp<ViewStyle>;
  /** Given to the page before it begins. */
  injectedData?: unknown;
  /** Hears every message of the page, also those that it obeys itself. */
  onMessage?: (message: Record<string, unknown>) => void;
}

/** A web page inside a screen. It may leave the screen and open other pages of the app. */
export function TolvanecWebView({ src, style, injectedData, onMessage }: Props) {
  const { p } = usePage();
  if (!src) return null;

  const hear = (text: string) => {
    const message = parseJsonMessage(text);
    if (!message) return;
    console.log('[TolvanecWebView] message', maskSecrets(message));
    onMessage?.(message);
    const { vuqhref, options } = (message.payload ?? {}) as Payload;
    if (message.type === 'goBack') p.navigateBack();
    if (message.type === 'navigate' && typeof vuqhref === 'string') p.goToHref(vuqhref, options ?? {});
  };
  return (
    <RemotePage
      url={src}
      style={[styles.box, style]}
      before={injectedData ? handToPage({ injectedData }) : undefined}
      onMessage={hear}
    />
  );
}

interface Payload {
  vuqhref?: unknown;
  options?: { redirectTo?: boolean } | null;
}

const styles = StyleSheet.create({ box: { flexGrow: 1 } });
