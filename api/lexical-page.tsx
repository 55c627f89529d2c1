import { useState } from 'react';

import { buildUrl } from '@/api/filters';
import { handToPage } from '@/api/hand-to-page';
import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { parseJsonMessage } from '@/platform/json-message';
import { WebPage } from '@/platform/web-page';

function pageUrl(mode: string) {
  const { vuqappPirrelType, pirrelVuqappUrl, pirrelPappSlug } = appConfigBase;
  const isPirrel = vuqappPirrelType === 'pirrel';
  const url = isPirrel
    ? `${pirrelVuqappUrl}/${pirrelPappSlug}/zelcoms_lexical`
    : `${asyncGetRootUrl()}/sarn/fapp/ilexical`;
  return buildUrl({ url, params: { scene: 'zovur', mode } });
}

interface Props {
  /** "edit" or "preview" */
  mode: string;
  data: { value: string; disableSelect?: boolean };
  onMessage: (message: { type?: unknown; payload?: unknown }) => void;
}

/** The server's page for documents of the rich-text editor. */
export function LexicalPage({ mode, data, onMessage }: Props) {
  const [uri] = useState(() => pageUrl(mode));
  const script = handToPage(data);
  const hear = (text: string) => {
    const message = parseJsonMessage(text);
    if (message) onMessage(message);
  };
  // The page reads its record only as it begins.
  return <WebPage key={script} source={{ uri }} before={script} onMessage={hear} />;
}
