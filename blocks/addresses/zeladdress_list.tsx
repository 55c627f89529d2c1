/*
 * Shows the user's addresses page by page and serves two purposes, told apart by the query's type.
 * With 'select', a tap on a row hands its record over and goes back; otherwise the tap opens the
 * address for editing. Every row also has its own controls for default, edit and delete, and the
 * button at the bottom starts a new address. The row record travels as event data from the render
 * function to the actions, which take their ids from it. A change of default is written into the
 * loaded rows without fetching them again.
 */
import { View } from 'react-native';

import { Tick } from '@/blocks/shared/form/tick';
import { deleteRow } from '@/blocks/shared/list/delete-row';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button, IconButton } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { putChoice } from '@/blocks/shared/page/handover';
import { Tag } from '@/blocks/shared/page/tag';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { Address } from '@/records/address';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

type Row = ServerRecord<Address>;
type State = PagedListState<Row>;

export const ScreenAppkelvorazeladdresslist = defineScreen<State>()({
  type: '538516',
  // Outside select mode the empty object leaves the title to whatever the page has by itself.
  navBar: ({ p }) => (p.query.type === 'select' ? { title: '选择地址' } : {}),

  // The order inside the list request matters: aggs stands before the spread, so the query may
  // replace it, while filters and order_by stand after it and override whatever the query holds.
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(16),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query }) =>
          p.app.run('zeladdress_address_web.list', { aggs: {}, ...query, filters: {}, order_by: [] }),
        ),
      ),

      async clickItem({ dispatch }, tap: Tap<Row>) {
        // The same tap can be passed on because both actions expect the row as its event data.
        if (p.query.type !== 'select') return dispatch('handleUpdate', tap);
        // The choice is stored before going back, so that it is already there when the earlier
        // page comes up again. The whole record is handed over, not only the address data.
        putChoice('zeladdress_addressbook', tap.context.eventData);
        return p.navigateBack();
      },

      // Opened without a uuid, the form begins with a blank address.
      handleCreate: () => p.app.goToPappUrl('zeladdress_edit'),

      // The parameter must be called addressbook_uuid, since that is the name the edit form reads
      // from its query.
      handleUpdate: (_, { context }: Tap<Row>) =>
        p.app.goToPappUrl('zeladdress_edit', { addressbook_uuid: context.eventData.uuid }),

      handleDelete: deleteRow(p, '确认删除收货地址？', ({ uuid }: Row) =>
        p.app.run('zeladdress_address_web.delete', { addressbook_uuid: uuid }),
      ),

      setDefault: busyGuard(async ({ state, commit, dispatch }, { context }: Tap<Row>) => {
        // The request identifies the address by uuid, while the update of the loaded rows further
        // down compares id.
        const { id, uuid, data } = context.eventData;
        // The tap toggles: on the present default address it asks for no default at all.
        const is_default = !data.is_default;
        const choose = () => p.app.run('zeladdress_address_web.set_default', { uuid, is_default });
        // Kept as a promise because it is used twice. On failure the catch handler reloads the
        // list, while the await below still throws, so neither the toast nor the local update
        // runs.
        const request = withLoading(p, choose);
        // It may have changed although the reply got lost.
        request.catch(() => dispatch('reloadItems'));
        if (refused(p, await request, '操作错误(action132)')) return;
        toast(p, is_default ? '已设为默认' : '取消默认地址成功');
        // At most one address is the default, so every row is rewritten, not just the tapped one.
        // If A was the default and B is tapped, A becomes false and B true; if B is tapped again,
        // all are false.
        const items = state.items.map((item) => ({
          ...item,
          data: { ...item.data, is_default: item.id === id && is_default },
        }));
        commit('setState', { 'state.items': items });
      }),
    },
  }),

  render: (view) => (
    <>
      <PagedList
        view={view}
        row={(row: Row) => (
          <AddressRow
            address={row.data}
            onClick={view.on('clickItem', row)}
            onDefault={view.on('setDefault', row)}
            onDelete={view.on('handleDelete', row)}
            onEdit={view.on('handleUpdate', row)}
          />
        )}
      />
      <BottomBar>
        <Button onClick={view.on('handleCreate')}>新增收货地址</Button>
      </BottomBar>
    </>
  ),
});

/**
 * The handlers are already bound to their row, so this component needs only the plain address and
 * never the record's ids.
 */
interface Props {
  address: Address;
  onClick: Handler;
  onDefault: Handler;
  onDelete: Handler;
  onEdit: Handler;
}

/**
 * The tools stand beside the upper Press, not inside it, so a tap on delete or edit does not also
 * count as a tap on the address.
 */
function AddressRow({ address: { is_default, ...address }, onClick, onDefault, onDelete, onEdit }: Props) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard>
      <Press onClick={onClick}>
        <View style={s.line}>
          <Txt lines={1} style={s.name}>
            {t(address.name)}
          </Txt>
          <Txt style={s.text}>{address.mobile}</Txt>
          {is_default && <Tag>默认</Tag>}
          <Tag color="#2196f3">{address.tag}</Tag>
        </View>
        <Txt style={s.address}>
          {address.address} {address.detail}
        </Txt>
      </Press>
      <View style={s.tools}>
        <Press style={[s.line, s.grow]} onClick={onDefault}>
          <Tick on={is_default} />
          <Txt style={s.quiet}>{t(is_default ? '已默认' : '设为默认')}</Txt>
        </Press>
        <IconButton icon="trash" label="删除" onClick={onDelete} />
        <IconButton icon="edit" label="编辑" onClick={onEdit} />
      </View>
    </ListCard>
  );
}

const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  grow: { flex: 1 },
  /** Gives way before the tags do. */
  name: { flexShrink: 10_000, fontSize: pm(13), fontWeight: 'bold' },
  text: { fontSize: pm(12) },
  address: { marginTop: pm(6), fontSize: pm(12), lineHeight: pm(18) },
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(18),
    paddingTop: pm(10),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  quiet: { fontSize: pm(12), color: theme.colors.quiet },
}));
