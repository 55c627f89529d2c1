/*
 * Draws a single fixed text below a title of its own, without state or actions.
 */
import { defineScreen } from '@/frame/define-screen';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/** A page to try links with. */
export const ScreenAppkelvorapage = defineScreen()({
  navBar: { title: '测试自定义标题' },
  workflowStoreOptionsFactory: () => ({ actions: {} }),

  // The narrow width and the single line cut a longer text short.
  createStyles: (pm) => ({
    page: { flex: 1 },
    text: { maxWidth: pm(100), overflow: 'hidden' },
  }),

  render: ({ s, t }) => (
    <Scroll showScrollbar style={s.page}>
      <Txt lines={1} style={s.text}>
        {t('这是一个文本组件')}
      </Txt>
    </Scroll>
  ),
});
