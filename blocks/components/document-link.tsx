import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { buildUrl, qiniu } from '@/api/filters';
import { asyncGetRootUrl } from '@/config/base';
import { usePage } from '@/frame/page-context';
import { Press } from '@/toolkit/views/press';

interface Props {
  /** A stored file key or an address. */
  url: string | null | undefined;
  fileType?: string;
  /** How the viewer fits the document into its page. */
  type?: 'mobile' | 'embedded';
  mode?: string;
  title?: string;
  style?: StyleProp<ViewStyle>;
  onClick?: () => void;
  children: ReactNode;
}

/** A tap on its children shows a stored document in the server's online viewer. */
export function DisplayDocument({ url, fileType, type, mode, title, style, onClick, children }: Props) {
  const { p } = usePage();
  const open = () => {
    const viewer = buildUrl({
      url: `${asyncGetRootUrl()}/sarn/fapp/ionlyoffice`,
      params: { url: qiniu(url), file_type: fileType, type, mode, title },
    });
    p.goToHref(buildUrl({ url: 'plugin-webview', params: { url: viewer, title } }));
    onClick?.();
  };
  return (
    <Press style={style} onClick={open}>
      {children}
    </Press>
  );
}
