import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { WebView } from 'react-native-webview';

export interface WebPageHandle {
  /** Runs a script in the page. */
  inject: (script: string) => void;
  /** Gives the page the keyboard. */
  focus: () => void;
}

export interface WebPageProps {
  /** A page by its address, or its text and the address that it counts as. */
  source: { uri: string } | { html: string; baseUrl: string };
  /** Runs before the page's own scripts. */
  before?: string;
  /** Hears what the page posts. A page of another site, to which this one may have led, is not heard. */
  onMessage?: (text: string) => void;
  /** Which pages may follow the first one, and are heard as well. Without it any may follow. */
  allows?: (url: string) => boolean;
  /** What the browser adds to its name when it asks for the page. */
  agent?: string;
  ref?: Ref<WebPageHandle>;
}

/** Pages that were made from data have none. */
function originOf(url: string) {
  try {
    return new URL(url).origin;
  } catch {
    return undefined;
  }
}

/** Fills its place with a web page, which posts messages by `ReactNativeWebView.postMessage(text)`. */
export function WebPage(props: WebPageProps) {
  const { source, before, onMessage, allows, agent = 'tolvane-webview/1.0.0', ref } = props;
  const view = useRef<WebView>(null);
  const [crashes, setCrashes] = useState(0);
  useImperativeHandle(
    ref,
    () => ({
      inject: (script) => view.current?.injectJavaScript(script),
      focus: () => view.current?.requestFocus(),
    }),
    [],
  );
  const address = 'uri' in source ? source.uri : source.baseUrl;
  const isHeard = allows ?? ((url) => originOf(url) === new URL(address).origin);
  return (
    <WebView
      key={crashes}
      ref={view}
      source={source}
      injectedJavaScriptBeforeContentLoaded={before}
      onMessage={({ nativeEvent: { data, url } }) => {
        if (isHeard(url)) onMessage?.(data);
      }}
      onShouldStartLoadWithRequest={allows && (({ url }) => allows(url))}
      onError={({ nativeEvent }) => console.log('renderError', nativeEvent.description)}
      onRenderProcessGone={() => {
        console.warn('Content process terminated, reloading');
        setCrashes(crashes + 1);
      }}
      applicationNameForUserAgent={agent}
      textZoom={100}
      setBuiltInZoomControls={false}
      overScrollMode="never"
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      style={{ backgroundColor: 'transparent' }}
    />
  );
}
