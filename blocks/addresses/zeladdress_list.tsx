import { View } from 'react-native';

import { BottomBar, PillButton } from '@/blocks/shared/page/bottom-bar';
import { Card } from '@/blocks/shared/page/cards';
import { putChoice } from '@/blocks/shared/page/handover';
import { Tag } from '@/blocks/shared/page/tag';
import { defineScreen } from '@/frame/define-screen';
import { confirm, refused, toast } from '@/frame/dialogs';
import { busyGuard, loginGate } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { Address } from '@/records/address';
import type { ServerRecord } from '@/records/reply';

type Row = ServerRecord<Address>;
type State = PagedListState<Row>;

export const ScreenAppkelvorazeladdresslist = defineScreen<State>()({
  type: '538516',
  navBar: ({ p }) => ({ title: p.query.type === 'select' ? '选择地址' : '收货地址' }),

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(16),

      ...pagedListActions<State>()(({ query }) =>
        p.app.run('zeladdress_address_web.list', { aggs: {}, ...query, filters: {}, order_by: [] }),
      ),

      clickItem(_, { context }: Tap<Row>) {
        const { uuid } = context.eventData;
        if (p.query.type !== 'select')
          return p.app.goToPappUrl('zeladdress_edit', { addressbook_uuid: uuid });
        putChoice('zeladdress_addressbook', uuid);
        return p.navigateBack();
      },

      handleCreate: loginGate(p, () => p.app.goToPappUrl('zeladdress_edit')),

      handleUpdate: loginGate(p, (_, { context }: Tap<Row>) =>
        p.app.goToPappUrl('zeladdress_edit', { addressbook_uuid: context.eventData.uuid }),
      ),

      handleDelete: busyGuard(async ({ dispatch }, { context }: Tap<Row>) => {
        if (!(await confirm(p, '确认删除收货地址？'))) return;
        const reply = await p.app.run('zeladdress_address_web.delete', {
          addressbook_uuid: context.eventData.uuid,
        });
        if (refused(p, reply, '操作错误(action99)')) return;
        toast(p, '删除成功');
        await dispatch('reloadItems');
      }),

      setDefault: busyGuard(async ({ state, commit }, { context: { eventData: row } }: Tap<Row>) => {
        const is_default = !row.data.is_default;
        const reply = await p.app.run('zeladdress_address_web.set_default', { uuid: row.uuid, is_default });
        if (refused(p, reply, '操作错误(action132)')) return;
        toast(p, is_default ? '已设为默认' : '取消默认地址成功');
        const items = state.items.map((item) => ({
          ...item,
          data: { ...item.data, is_default: item.id === row.id && is_default },
        }));
        commit('setState', { 'state.items': items });
      }),
    },
  }),

  createStyles: (pm) => ({
    card: { marginHorizontal: pm(10), marginTop: pm(10), padding: pm(12) },
    line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
    name: { fontWeight: 'bold', fontSize: pm(13), flexShrink: 1 },
    address: { marginTop: pm(6), lineHeight: pm(18) },
    tools: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      marginTop: pm(10),
      paddingTop: pm(10),
      borderTopWidth: 1,
      borderTopColor: theme.colors.hairline,
    },
    quiet: { color: theme.colors.quiet },
  }),

  render: (view) => {
    const { on, s, t, pm } = view;

    const row = (item: Row) => {
      const { name, mobile, address, detail, tag, is_default } = item.data;
      return (
        <Card style={s.card}>
          <Press onClick={on('clickItem', item)}>
            <View style={s.line}>
              <Txt lines={1} style={s.name}>
                {t(name)}
              </Txt>
              <Txt>{t(mobile)}</Txt>
              {is_default && <Tag>默认</Tag>}
              <Tag color="#2196f3">{tag}</Tag>
            </View>
            <Txt style={s.address}>
              {address} {detail}
            </Txt>
          </Press>
          <View style={s.tools}>
            <Press style={s.line} onClick={on('setDefault', item)}>
              <Icon
                name={is_default ? 'circle-check' : 'circle'}
                size={pm(16)}
                color={is_default ? theme.colors.accent : theme.colors.quiet}
              />
              <Txt style={s.quiet}>{t(is_default ? '已默认' : '设为默认')}</Txt>
            </Press>
            <View style={[s.line, { gap: pm(18) }]}>
              <Press accessibilityLabel={t('删除')} onClick={on('handleDelete', item)}>
                <Icon name="trash" size={pm(16)} color={theme.colors.quiet} />
              </Press>
              <Press accessibilityLabel={t('编辑')} onClick={on('handleUpdate', item)}>
                <Icon name="edit" size={pm(16)} color={theme.colors.quiet} />
              </Press>
            </View>
          </View>
        </Card>
      );
    };

    return (
      <>
        <PagedList view={view} row={row} />
        <BottomBar>
          <PillButton onClick={on('handleCreate')}>{t('新增收货地址')}</PillButton>
        </BottomBar>
      </>
    );
  },
});
