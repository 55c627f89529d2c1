import { fireEvent, screen } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';

/** The web page on top. Nothing runs in it here: tests speak in its place. */
export function webPage() {
  const view = screen.UNSAFE_getAllByProps({ textZoom: 100 }).at(-1)!;
  const { source, injectedJavaScriptBeforeContentLoaded } = view.props as WebViewProps;
  const address = (source as { uri: string }).uri;
  return {
    address,
    script: injectedJavaScriptBeforeContentLoaded,
    /** Posts a text, as a page of another address if one is given. */
    post: (data: string, url = address) => fireEvent(view, 'message', { nativeEvent: { data, url } }),
    fail: () => fireEvent(view, 'error', { nativeEvent: { description: 'net::ERR_CONNECTION_RESET' } }),
    say(type: string, payload?: unknown) {
      this.post(`json:${JSON.stringify({ type, payload })}`);
    },
  };
}
