import { useEffect, useImperativeHandle, useRef } from 'react';

import { useFetchedPage, withScript } from '@/platform/scripted-page';
import type { WebPageProps } from '@/platform/web-page';

type PageWindow = Window & typeof globalThis;

/** What a phone's web view gives to its pages. */
const BRIDGE = 'window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, origin) };';

const inlinePage = (html: string, baseUrl: string, before = '') =>
  withScript(BRIDGE + before, `<base href="${new URL(baseUrl).href}">${html}`);

/**
 * The text of a page, null until it has come, or nothing where its address is enough: no script can be put before those
 * of an address.
 */
function useInlinePage({ source, onFail }: WebPageProps) {
  const { uri, before } = 'uri' in source ? source : {};
  const fetched = useFetchedPage(before && uri, onFail);
  if ('html' in source) return inlinePage(source.html, source.baseUrl);
  if (!before) return undefined;
  return fetched === undefined ? null : inlinePage(fetched, source.uri, before);
}

export function WebPage(props: WebPageProps) {
  const { source, onMessage, allows, ref } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const html = useInlinePage(props);
  const address = 'uri' in source ? source.uri : source.baseUrl;

  useImperativeHandle(
    ref,
    () => ({
      inject: (script) => (frame.current?.contentWindow as PageWindow | null)?.eval(script),
      focus: () => frame.current?.focus(),
    }),
    [],
  );
  useEffect(() => {
    const hear = ({ source: sender, origin, data }: MessageEvent<unknown>) => {
      const view = frame.current?.contentWindow;
      if (sender !== view || typeof data !== 'string') return;
      const isAllowed = () => {
        if (allows) return allows(origin);
        if (html === undefined) return origin === new URL(address, window.location.href).origin;
        // A page that is shown from its text counts as part of this one, but not a page that has followed it.
        return origin === window.location.origin && view!.location.protocol === 'about:';
      };
      if (isAllowed()) onMessage?.(data);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  });

  if (html === null) return props.waiting;
  return (
    <iframe
      // Another page in the same frame would be a step in the browser's history.
      key={html ?? address}
      ref={frame}
      title={address}
      {...(html === undefined ? { src: address } : { srcDoc: html })}
      allow={allows ? 'camera; microphone; fullscreen' : 'fullscreen'}
      // A frame asks for 150 pixels of its own.
      style={{ flex: 1, minHeight: 0, border: 0 }}
    />
  );
}
