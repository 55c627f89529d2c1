/*
 * Shows the files of one work, its images and its attachments, each with a button that opens the
 * file in the browser. The uuid in the page's query selects the work; onShow loads it into item,
 * from which the title and both lists are drawn. A tapped row hands its entry up to openFile,
 * which turns it into an address.
 */
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { FileRow } from '@/blocks/shared/page/file-row';
import { fileAddress, fileFacts } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { Essay } from '@/records/knowledge';
import type { ServerRecord } from '@/records/reply';
import type { FileEntry } from '@/records/stored-file';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { fileSize } from './file-size';

interface State {
  item: ServerRecord<Essay> | null;
}

export const ScreenAppkelvoradownload = defineScreen<State>()({
  type: '184319',
  // Unlike render, the bar has to cope with a null item, so its title is empty until the work is
  // there.
  navBar: ({ state: { item } }) => ({
    title: item ? (item.data.essaytype === 'user' ? '知识的下载' : '链接的下载') : '',
  }),
  needs: ['item'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ item: null }),

      async onShow({ commit }) {
        const { uuid } = p.query;
        // Without a uuid there is nothing to ask for, and item stays null.
        if (!uuid) return;
        // A lost reply is not caught here, so the failure reaches whoever runs onShow, and the
        // page can offer to load again. A reply without an object stores nothing.
        const { object } = await p.app.run('essay_web.detail', { uuid });
        if (object) commit('setState', { 'state.item': object });
      },

      // The entry is the one that Files passes to onOpen, not an event of the button.
      openFile: (_, { data: file }: Tap<undefined, FileEntry>) =>
        p.app.ZovurBridge.openBrowserAsync({ url: fileAddress(file) }),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    content: { paddingBottom: pm(20) },
  }),

  // Reads item without a check, which holds only because item is listed under needs.
  render: ({ state: { item }, on, s }) => (
    <Scroll showScrollbar style={s.page} contentStyle={s.content}>
      <Files title="内容下载" files={item.data.images} onOpen={on('openFile')} />
      <Files title="附件下载" files={item.data.urllist} onOpen={on('openFile')} />
    </Scroll>
  ),
});

interface FilesProps {
  title: string;
  /**
   * Null, missing and empty all mean that there are no files, and all show the notice.
   */
  files?: FileEntry[] | null;
  onOpen: (file: FileEntry) => void;
}

/**
 * The notice stands inside the card, so the heading remains when a work has no files of that kind.
 */
function Files({ title, files, onOpen }: FilesProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard title={title}>
      {files?.map((file) => {
        // React tells the rows apart by this key, so it has to differ between the files of one
        // list.
        const { key, name, size } = fileFacts(file);
        return (
          <FileRow key={key} name={name} note={fileSize(size)}>
            <Button height={22} icon="download" color={theme.colors.brand} onClick={() => onOpen(file)}>
              分享/下载
            </Button>
          </FileRow>
        );
      })}
      {!files?.length && <Txt style={s.none}>{t('暂无内容')}</Txt>}
    </ListCard>
  );
}

const useStyles = partStyles((pm) => ({
  none: { paddingVertical: pm(10), textAlign: 'center', fontSize: pm(11), color: theme.colors.quiet },
}));
