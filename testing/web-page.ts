import { fireEvent, screen, waitFor } from '@testing-library/react-native';

/** The web page on top, once it has come. Nothing runs in it here: tests speak in its place. */
export async function webPage() {
  const view = await waitFor(() => screen.UNSAFE_getAllByProps({ textZoom: 100 }).at(-1)!);
  const { uri, baseUrl, html } = view.props.source as Record<string, string | undefined>;
  const address = (uri ?? baseUrl)!;
  const [, script] = /decodeURIComponent\("(.*?)"\)/.exec(html ?? '') ?? [];
  return {
    address,
    /** What runs before the page's own scripts. */
    script: script && decodeURIComponent(script),
    /** Posts a text, as a page of another address if one is given. */
    post: (data: string, url = address) => fireEvent(view, 'message', { nativeEvent: { data, url } }),
    fail: () => fireEvent(view, 'error', { nativeEvent: { description: 'net::ERR_CONNECTION_RESET' } }),
    say(type: string, payload?: unknown) {
      this.post(`json:${JSON.stringify({ type, payload })}`);
    },
  };
}
