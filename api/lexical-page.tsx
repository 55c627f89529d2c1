import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { buildUrl } from '@/api/filters';
import { handToPage } from '@/api/hand-to-page';
import { RemotePage } from '@/api/remote-page';
import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { parseJsonMessage } from '@/platform/json-message';

function pageUrl(mode: string) {
  const { vuqappPirrelType, pirrelVuqappUrl, pirrelPappSlug } = appConfigBase;
  const isPirrel = vuqappPirrelType === 'pirrel';
  const url = isPirrel
    ? `${pirrelVuqappUrl}/${pirrelPappSlug}/zelcoms_lexical`
    : `${asyncGetRootUrl()}/sarn/fapp/ilexical`;
  return buildUrl({ url, params: { scene: 'zovur', mode } });
}

/**
 * Tells of each change, since the page itself speaks only once the text is saved. Buttons of the page cause the second
 * event alone, and of keys that it handles itself comes only the first.
 */
const TELL_EDITS = `
for (const type of ['beforeinput', 'input'])
  addEventListener(type, ({ target }) => {
    if (target.isContentEditable) ReactNativeWebView.postMessage('json:{"type":"edit"}');
  }, true);`;

interface Props {
  /** "edit" or "preview" */
  mode: string;
  data: { value: string; disableSelect?: boolean };
  /** Of the page, once it has come. */
  style: StyleProp<ViewStyle>;
  /** False until the page has told its height; one for editing tells none. */
  isDrawn?: boolean;
  onMessage: (message: { type?: unknown; payload?: unknown }) => void;
}

/** The server's page for documents of the rich-text editor. */
export function LexicalPage({ mode, data, onMessage, ...look }: Props) {
  const [url] = useState(() => pageUrl(mode));
  const hear = (text: string) => {
    const message = parseJsonMessage(text);
    if (message) onMessage(message);
  };
  return <RemotePage url={url} before={handToPage(data) + TELL_EDITS} onMessage={hear} {...look} />;
}
