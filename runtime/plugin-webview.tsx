import { StyleSheet } from 'react-native';

import { RemotePage } from '@/api/remote-page';
import { ComNavBar } from '@/runtime/navigation-bar';
import { Txt } from '@/toolkit/views/text';
import { VisibleArea } from '@/toolkit/views/visible-area';

interface Props {
  route: { params?: { url?: string; title?: string } };
}

/** A web page under the app's own bar, such as the viewer of a document. */
export function PluginWebViewScreen({ route }: Props) {
  const { url, title = '预览' } = route.params ?? {};
  return (
    <VisibleArea>
      {url ? (
        <>
          <ComNavBar title={title} />
          <RemotePage url={url} style={styles.page} />
        </>
      ) : (
        <Txt>请提供 URL</Txt>
      )}
    </VisibleArea>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
