import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { WebView } from 'react-native-webview';

import { useFetchedPage, withScript } from '@/platform/scripted-page';

export interface WebPageHandle {
  /** Runs a script in the page. */
  inject: (script: string) => void;
  /** Gives the page the keyboard. */
  focus: () => void;
}

export interface WebPageProps {
  /**
   * A page by its address, with a script that always runs before those of its own; or its text and the address that it
   * counts as.
   */
  source: { uri: string; before?: string } | { html: string; baseUrl: string };
  /** Stands in its place while the page is fetched, which one with a script is. */
  waiting?: ReactNode;
  /** Hears what the page posts. A page of another site, to which this one may have led, is not heard. */
  onMessage?: (text: string) => void;
  /** Hears that the page could not be loaded. */
  onFail?: () => void;
  /**
   * Which pages may follow the first one, and are heard as well: as no others come, these may use the camera and the
   * microphone. Without it any may follow that of an address; none follows that of a text, which asks the app for more
   * than others may.
   */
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

/**
 * What the web view is given. Its own way to run a script first would be too late on a slow phone, which has begun with
 * the page by then: so the script stands in the page, which is fetched for that.
 */
function useShownSource({ source, onFail }: WebPageProps) {
  const { uri, before } = 'uri' in source ? source : {};
  const html = useFetchedPage(before && uri, onFail);
  if (!uri || !before) return source;
  return html === undefined ? undefined : { html: withScript(before, html), baseUrl: uri };
}

/** Fills its place with a web page, which posts messages by `ReactNativeWebView.postMessage(text)`. */
export function WebPage(props: WebPageProps) {
  const { source, onMessage, onFail, allows, agent = 'tolvane-webview/1.0.0', ref } = props;
  const view = useRef<WebView>(null);
  const [crashes, setCrashes] = useState(0);
  const shown = useShownSource(props);
  useImperativeHandle(
    ref,
    () => ({
      inject: (script) => view.current?.injectJavaScript(script),
      focus: () => view.current?.requestFocus(),
    }),
    [],
  );
  if (!shown) return props.waiting;

  const address = 'uri' in source ? source.uri : source.baseUrl;
  const mayFollow = allows ?? ('html' in source ? (url: string) => url.startsWith(address) : undefined);
  const isHeard = (url: string) =>
    // Newer web views name only the site of a page.
    url === originOf(address) ||
    // Older ones have no name for a page that they were given as a text.
    (url === 'about:blank' && 'html' in shown) ||
    (mayFollow?.(url) ?? originOf(url) === originOf(address));
  return (
    <WebView
      key={crashes}
      ref={view}
      source={shown}
      onMessage={({ nativeEvent: { data, url } }) => {
        if (isHeard(url)) onMessage?.(data);
      }}
      onShouldStartLoadWithRequest={mayFollow && (({ url }) => mayFollow(url))}
      onError={({ nativeEvent }) => {
        console.log('renderError', nativeEvent.description);
        onFail?.();
      }}
      onHttpError={() => onFail?.()}
      onRenderProcessGone={() => {
        console.warn('Content process terminated, reloading');
        setCrashes(crashes + 1);
      }}
      // Any page would get the phone's position unasked, once the app itself may know it.
      geolocationEnabled={false}
      mediaCapturePermissionGrantType={allows ? 'grant' : 'deny'}
      downloadingMessage="正在下载"
      lackPermissionToDownloadMessage="请授予文件写入权限"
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
