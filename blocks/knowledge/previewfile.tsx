/*
 * Offers a single card that opens the document whose address came with the query, or a notice when
 * there is none.
 */
import { DisplayDocument } from '@/blocks/components/document-link';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { NothingHere } from '@/frame/notices';
import { decoded } from '@/network/urls';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

export const ScreenAppkelvorapreviewfile = defineScreen()({
  type: '889811',
  navBar: { title: '预览文档' },
  // Nothing is loaded or kept, as the address in the query is all the page needs.
  workflowStoreOptionsFactory: () => ({ actions: {} }),

  createStyles: (pm) => ({
    card: { flexDirection: 'row', alignItems: 'center' },
    text: { fontSize: pm(12), lineHeight: pm(24) },
  }),

  // A missing and an empty url are treated alike: both lead to the notice, and decoded is not
  // called for them.
  render: ({ p, s, t, pm }) =>
    p.query.url ? (
      // The address may come encoded once more.
      <DisplayDocument url={decoded(p.query.url)} type="embedded">
        <ListCard style={s.card}>
          <Icon name="document" size={pm(18)} />
          <Txt lines={1} style={s.text}>
            {t('点击预览文件')}
          </Txt>
        </ListCard>
      </DisplayDocument>
    ) : (
      <NothingHere />
    ),
});
