/*
 * Shows the messages of a signed-in member page by page, and marks them as read one at a time or
 * all together. The list actions load the rows into the state, PagedList draws them, and a tap on
 * a card sends its row to clickItem. Marks are made on the server alone: no action changes a row
 * here, so each mark is followed by reloadItems, which brings the dots up to date.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { UserMessage } from '@/records/message';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

type Row = ServerRecord<UserMessage>;
type State = PagedListState<Row>;

const ACCENT = '#F24D0C';

export const ScreenAppkelvorazelusermessage = defineScreen<State>()({
  type: '538491',
  navBar: {
    headerBackgroundColor: theme.colors.page,
  },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(10),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query }) =>
          p.app.run('zeluser_message_user.list', { ...query, filters: {} }),
        ),
      ),

      readAll: busyGuard(({ dispatch }) =>
        withLoading(p, async () => {
          const reply = await p.app.run('zeluser_message_user.mark_all_read');
          // A refusal ends here, before the reload and the toast, so the list stays as it is.
          if (refused(p, reply, '操作失败')) return;
          // Awaited before the toast, so that the list has been read again when success is told.
          await dispatch('reloadItems');
          toast(p, '标记成功');
        }),
      ),

      clickItem: busyGuard(async (_, { context }: Tap<Row>) => {
        // The row that render bound with `view.on('clickItem', row)` comes back as the event data.
        const { uuid, data } = context.eventData;
        // On a bad line too, messages open at once, one after another, and no failure is told of a mark.
        void p.store.dispatch('markRead', uuid);
        // A message with a link leads to its page. Without one the dialog shows the description,
        // or the name if that is empty, which is the same text as on the card.
        if (data.vuqhref) p.goToHref(data.vuqhref);
        else await p.alert('提示', data.description || data.name);
      }),

      // If the request throws, the reload is skipped and the dot stays. clickItem does not wait
      // for this action, so the error cannot hold up the message being opened.
      async markRead({ dispatch }, uuid: string) {
        await p.app.run('zeluser_message_user.mark_read', { uuid, is_read: true });
        await dispatch('reloadItems');
      },
    },
  }),

  // The comparison gives false for an empty list, where a bare length would hand on the number 0
  // as something to draw.
  render: (view) => (
    <PagedList
      view={view}
      header={view.state.items.length > 0 && <Header onReadAll={view.on('readAll')} />}
      row={(row: Row) => <MessageCard message={row} onClick={view.on('clickItem', row)} />}
      empty="暂无消息"
    />
  ),
});

/**
 * The title takes all the free width and thereby pushes the button to the right edge.
 */
function Header({ onReadAll }: { onReadAll: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.header}>
      <Txt lines={1} style={s.title}>
        {t('我的消息')}
      </Txt>
      <Button look="outlined" color={ACCENT} height={22} onClick={onReadAll}>
        一键已读
      </Button>
    </View>
  );
}

/**
 * The dot is nothing but a colour, so its label is what tells a screen reader, and the tests, that
 * a message is unread.
 */
function MessageCard({ message: { created, data }, onClick }: { message: Row; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <ListCard style={s.card} onClick={onClick}>
      <View style={s.line}>
        <Txt lines={1} style={s.type}>
          {t(data._message_type_display)}
        </Txt>
        {!data.is_read && <View accessibilityLabel={t('未读')} style={s.dot} />}
      </View>
      <Txt style={s.text}>{t(data.description || data.name)}</Txt>
      <View style={s.foot}>
        <Txt style={s.time}>{dateformat(created, 'recent')}</Txt>
        <Txt style={s.quiet}>{t('查看详情')}</Txt>
        <Icon name="chevron-right" size={pm(10)} color={theme.colors.quiet} />
      </View>
    </ListCard>
  );
}

/**
 * `type` may shrink, so a long one is cut before it pushes out the dot. The dot is a circle
 * because its radius of 3 is half of its size of 6.
 */
const useStyles = partStyles((pm) => ({
  header: { flexDirection: 'row', alignItems: 'center', marginHorizontal: pm(10), marginTop: pm(10) },
  title: { flex: 1, fontSize: pm(14), fontWeight: 'bold' },

  card: { boxShadow: '0 0 5px rgba(0, 0, 0, 0.075)' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  type: { flexShrink: 1, fontSize: pm(13), fontWeight: 'bold' },
  dot: { width: pm(6), height: pm(6), borderRadius: pm(3), backgroundColor: ACCENT },
  text: { fontSize: pm(12), lineHeight: pm(18) },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: pm(8),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  time: { flex: 1, fontSize: pm(11), color: theme.colors.quiet },
  quiet: { fontSize: pm(11), color: theme.colors.quiet },
}));
