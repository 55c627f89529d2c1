/*
 * Finds one file record by the query of the page and, on a tap, downloads it and hands it on. A
 * download passes through fixed steps: permissions, address, local name, transfer, then album or
 * share sheet by the ending of the name. The local name links the last steps, since the file is
 * saved or shared under the name it was downloaded to.
 */
import { qiniu } from '@/api/filters';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { FileRow } from '@/blocks/shared/page/file-row';
import { defineScreen } from '@/frame/define-screen';
import { toast, withLoading } from '@/frame/dialogs';
import { busyGuard, loadInto } from '@/frame/guards';
import {
  downloadDocument,
  saveDocumentToAlbum,
  shareDocument,
  type TransferProgress,
} from '@/platform/documents';
import type { TermsFile } from '@/records/home';
import type { ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { Scroll } from '@/toolkit/views/scroll';

interface State {
  item: ServerRecord<TermsFile> | null;
}

/** One file of the tenant: the one with the `uuid` of the query, or the first of its `type`. */
export const ScreenAppkelvoramergeterdownload = defineScreen<State>()({
  needs: ['item'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ item: null }),

      onShow: async ({ dispatch }) => {
        // With neither uuid nor type there is nothing to look up, and no request is sent.
        if (p.query.uuid || p.query.type) await withLoading(p, () => dispatch('loadItem'));
      },

      loadItem: loadInto<State>()('item', async () => {
        // If the query has both, type wins and uuid is ignored. An empty result gives undefined.
        const { uuid, type } = p.query;
        const { objects } = await p.app.run('auto_group_mergeterms.list', {
          aggs: {},
          limit: 1,
          offset: 0,
          filters: type ? { data__type: type } : { uuid },
          order_by: ['data__order__int', '-id'],
        });
        return objects?.[0];
      }),

      download: busyGuard(async ({ state }) => {
        // The refusal has already been shown by mayUseStorage, so the tap just ends.
        if (!(await mayUseStorage(p))) return;
        const address = qiniu(state.item!.data.url);
        const name = fileNameFor(address);
        try {
          await withLoading(p, (say) => downloadDocument(name, address, tellProgress(say)));
          // Runs once the loading display is over, yet inside the try, so a failure to save or
          // share is told like a failed transfer.
          await (isMedia(name) ? saveDocumentToAlbum(name) : shareDocument(name));
          toast(p, '下载完成');
        } catch (error) {
          console.error('download', error);
          p.alert('提示', '操作错误！');
        }
      }),
    },
  }),

  createStyles: () => ({ page: { flex: 1 } }),

  render: ({ state: { item }, on, s }) => (
    <Scroll showScrollbar style={s.page}>
      <ListCard>
        <FileRow alone icon="archive" name={item.data.name}>
          <Button height={22} icon="download" onClick={on('download')}>
            下载
          </Button>
        </FileRow>
      </ListCard>
    </Scroll>
  ),
});

/**
 * Asks one after the other and stops at the first refusal; anything but 'granted' counts as one.
 */
async function mayUseStorage(p: ZovurVuqProxy) {
  for (const [permission, refusal] of [
    ['WRITE_EXTERNAL_STORAGE', '请授予文件写入权限'],
    ['READ_EXTERNAL_STORAGE', '请授予文件读取权限'],
  ] as const) {
    const { status } = await p.requestAndroidPermission(`android.permission.${permission}`);
    if (status !== 'granted') {
      p.alert('提示', refusal);
      return false;
    }
  }
  return true;
}

/** A name of its own for each download, which ends in that of the file; phones take no more than some 80 characters. */
function fileNameFor(address: string) {
  // Query and fragment go first, because a slash in them would mislead the search for the last
  // one: a/map.png?x=1/2 must give map.png, not 2.
  const path = address.replace(/[?#].*$/, '');
  const name = path.slice(path.lastIndexOf('/') + 1).replace(/[^\w.\u4e00-\u9fff-]/g, '');
  // The cut keeps the end of the name, so the extension that isMedia looks at survives.
  return `${Math.random().toString(36).slice(2)}_${name.slice(-60)}`;
}

/**
 * Goes by the ending alone, in any case of letters; a name without a known ending is shared.
 */
const isMedia = (name: string) => /\.(png|jpe?g|gif|webp|bmp|heic|mp4|mov|m4v|webm|3gp|mkv)$/i.test(name);

const tellProgress =
  (say: (title: string) => void) =>
  ({ totalBytesWritten, totalBytesExpectedToWrite: total }: TransferProgress) => {
    // A total of 0 or below gives no message, which also avoids dividing by zero.
    if (total > 0) say(`下载进度:${Math.round((totalBytesWritten / total) * 100)}%`);
  };
