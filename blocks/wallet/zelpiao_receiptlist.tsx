/*
 * Lists the user's receipt titles in two modes. With `type=select` in the query a tap on a row
 * hands the title over as the choice and goes back; otherwise the tap opens it for editing.
 * Editing, deleting and adding are offered in both modes. The list actions fill the rows, and
 * `ReceiptRow` only draws one and passes its three handlers on.
 */
import { Text, View } from 'react-native';

import { deleteRow } from '@/blocks/shared/list/delete-row';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button, IconButton } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { putChoice } from '@/blocks/shared/page/handover';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { Receipt } from '@/records/receipt';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

type Row = ServerRecord<Receipt>;
type State = PagedListState<Row>;

export const ScreenAppkelvorazelpiaoreceiptlist = defineScreen<State>()({
  // The title is replaced just for choosing; otherwise no header option is set.
  navBar: ({ p }) => (p.query.type === 'select' ? { title: '选择发票' } : {}),

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(16),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query }) => p.app.run('zelpiao_web.list', query)),
      ),

      async clickItem({ dispatch }, tap: Tap<Row>) {
        // Passes the whole tap on, because `edit` reads the row from the same `context.eventData`.
        if (p.query.type !== 'select') return dispatch('edit', tap);
        // The choice is put down before going back, so it is already there when the previous page
        // shows again.
        putChoice('zelpiao_receipt', tap.context.eventData);
        return p.navigateBack();
      },

      // Opens the edit page with the row's `uuid`, while deleting below identifies the row by its
      // `id`.
      edit: (_, { context }: Tap<Row>) =>
        p.app.goToPappUrl('zelpiao_receiptedit', { uuid: context.eventData.uuid }),

      // Without a `uuid` the edit page starts an empty form for a new title.
      handleCreate: () => p.app.goToPappUrl('zelpiao_receiptedit'),

      handleDelete: deleteRow(p, '确认删除发票？', ({ id }: Row) => p.app.run('zelpiao_web.delete', { id })),
    },
  }),

  createStyles: (pm) => ({
    notice: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: pm(6),
      paddingHorizontal: pm(10),
      paddingVertical: pm(7),
      backgroundColor: '#fff7ed',
    },
    noticeText: { flex: 1, color: '#f2740c', fontSize: pm(10), lineHeight: pm(14) },
  }),

  // Uses the whole `view`, since `PagedList` needs it besides the handlers. The row is bound into
  // each handler with `on`, and arrives in the action as the tap's event data, or as the row
  // itself in the delete callback.
  render: (view) => (
    <>
      <View style={view.s.notice}>
        <Icon name="info" size={view.pm(12)} color="#f2740c" />
        <Text numberOfLines={2} allowFontScaling={false} style={view.s.noticeText}>
          {view.t('抬头信息仅用于开具发票，请勿用于转账等其他用途 谨防受骗!')}
        </Text>
      </View>
      <PagedList
        view={view}
        empty="暂无发票"
        row={(row: Row) => (
          <ReceiptRow
            receipt={row.data}
            onClick={view.on('clickItem', row)}
            onEdit={view.on('edit', row)}
            onDelete={view.on('handleDelete', row)}
          />
        )}
      />
      <BottomBar>
        <Button onClick={view.on('handleCreate')}>新增发票抬头</Button>
      </BottomBar>
    </>
  ),
});

/**
 * The handlers come with their row already bound, so the component needs no id.
 */
interface Props {
  receipt: Receipt;
  onClick: Handler;
  onEdit: Handler;
  onDelete: Handler;
}

/**
 * The press area covers just the texts; the two icon buttons are its siblings, so they keep
 * handlers of their own. `code` is left out for a `person` title and shown for other types.
 */
function ReceiptRow({ receipt: { type, _type_display, name, code }, onClick, onEdit, onDelete }: Props) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard style={s.row}>
      <Press style={s.receipt} onClick={onClick}>
        <Txt style={s.type}>
          {t('普通发票')} - {t(_type_display)}
        </Txt>
        <Txt style={s.name}>{name}</Txt>
        {type !== 'person' && <Txt style={s.code}>{code}</Txt>}
      </Press>
      <IconButton icon="edit" label="编辑" onClick={onEdit} />
      <IconButton icon="trash" label="删除" onClick={onDelete} />
    </ListCard>
  );
}

/**
 * `receipt` takes the width that the icon buttons leave, which keeps them at the end of the row.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(16) },
  receipt: { flex: 1, gap: pm(5) },
  type: { fontSize: pm(13), fontWeight: 'bold' },
  name: { fontSize: pm(12) },
  code: { fontSize: pm(11), color: theme.colors.quiet },
}));
