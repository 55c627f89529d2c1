/*
 * Shows one invoice record and what can be done with it in its present state. When the page is
 * shown with a `uuid` in its query, `load` fetches the record into `item`, and the render splits
 * it over a banner, a progress card, a file card and an order card. Those components get their
 * data through props and page services from `usePage`. The lookup tables turn states and state
 * texts into steps, icons and labels.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { Steps } from '@/blocks/components/steps';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { Card, ListCard } from '@/blocks/shared/page/cards';
import { FileRow } from '@/blocks/shared/page/file-row';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { fileAddress, fileFacts } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow, loadInto } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Invoice, InvoiceRecord, InvoiceState } from '@/records/invoice';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  item: InvoiceRecord | null;
}

/**
 * Steps by invoice state, with `active` counted from 0: `apply` has 1, which is 开票中. `satisfies`
 * makes an `InvoiceState` without an entry a type error, while the wider declared type makes a
 * lookup with an unknown state possibly undefined, which the reader must handle.
 */
const courses: Partial<Record<string, { steps: string[]; active: number }>> = {
  toopen: { steps: ['待申请', '开票中', '开票完成'], active: 0 },
  apply: { steps: ['已申请', '开票中', '开票完成'], active: 1 },
  success: { steps: ['已申请', '已开票', '开票完成'], active: 2 },
  refuse: { steps: ['已申请', '已审核', '拒绝开票'], active: 2 },
} satisfies Record<InvoiceState, object>;

/**
 * Keyed by the display text and not by the state, so a changed text loses its icon without an
 * error.
 */
const stateIcons: Partial<Record<string, IconName>> = {
  待申请: 'edit',
  开票中: 'receipt',
  开票完成: 'circle-check',
};

const orderStates: Partial<Record<string, string>> = {
  topay: '待付款',
  tosend: '待发货',
  send: '已发货',
  success: '已完成',
};

export const ScreenAppkelvorazelpiaoitemdetail = defineScreen<State>()({
  // Until the record is there no header options are set; after that the header is hidden and the
  // status bar takes the banner's colour.
  navBar: ({ state }) =>
    state.item ? { theme: 'dark', statusBarBackgroundColor: theme.colors.accent, hiddenHeader: true } : {},
  needs: ['item'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ item: null }),

      onShow: gatedShow(p, ({ dispatch }) => p.query.uuid && dispatch('load')),

      load: loadInto<State>()('item', async () => {
        const { uuid = '' } = p.query;
        // A reply without a record is stored as null, the same value as before loading.
        return (await p.app.run('zelpiao_item_admin.get_item_detail', { uuid })).object ?? null;
      }),
    },
  }),

  createStyles: () => ({ page: { flex: 1 } }),

  // Reads `item.data` without a null check, so it depends on `needs` listing `item`.
  render: ({ state: { item }, p, s }) => (
    <>
      <Scroll style={s.page}>
        <StateBanner>{item.data._state_display}</StateBanner>
        <ProgressCard item={item} />
        {item.data.state === 'success' && <FilesCard files={item.data.receipt_files} />}
        <OrderCard invoice={item.data} />
      </Scroll>
      <BottomBar height={45}>
        <View style={{ flex: 1 }} />
        {item.data.state === 'toopen' && (
          <Button
            look="outlined"
            height={26}
            onClick={() => p.app.goToPappUrl('zelpiao_apply', { uuid: item.uuid })}
          >
            申请开票
          </Button>
        )}
        <Button look="outlined" width={62} height={26} onClick={() => p.navigateBack()}>
          返回
        </Button>
      </BottomBar>
    </>
  ),
});

function StateBanner({ children }: { children: string }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // Looked up before translation, because the keys are the untranslated texts.
  const icon = stateIcons[children];
  return (
    <View style={s.banner}>
      {icon && <Icon name={icon} size={pm(20)} color="#ffffff" />}
      <Txt style={s.state}>{t(children)}</Txt>
      <View style={s.edge} />
    </View>
  );
}

/**
 * An unknown state leaves out the steps but keeps the rows. The title rows are hidden for
 * `toopen`; in other states a missing title gives empty rows instead of an error.
 */
function ProgressCard({ item: { created, data } }: { item: InvoiceRecord }) {
  const { t } = usePage();
  const s = useStyles();
  const course = courses[data.state];
  const title = data.receipt_data?.data;
  return (
    <Card style={s.progress}>
      {course && (
        <Steps steps={course.steps.map((text) => ({ text: t(text), desc: '' }))} active={course.active} />
      )}
      <InfoRow label="发票内容">商品明细</InfoRow>
      <InfoRow label="发票名称">{data.name}</InfoRow>
      {data.state !== 'toopen' && (
        <>
          <InfoRow label="抬头名称">{title?.name}</InfoRow>
          <InfoRow label="联系方式">{title?.mobile}</InfoRow>
        </>
      )}
      <InfoRow label="下单时间">{dateformat(created, 'datetime')}</InfoRow>
    </Card>
  );
}

/**
 * Missing `files` give a card with no rows.
 */
function FilesCard({ files }: { files: Invoice['receipt_files'] }) {
  const { p } = usePage();
  const open = (url: string) => p.app.ZovurBridge.openBrowserAsync({ url });
  return (
    <ListCard title="已开发票">
      {files?.map((file) => (
        <FileRow key={file.id} name={fileFacts(file).name}>
          <Button look="outlined" height={23} onClick={() => open(fileAddress(file))}>
            下载
          </Button>
        </FileRow>
      ))}
    </ListCard>
  );
}

function OrderCard({ invoice }: { invoice: Invoice }) {
  const { p } = usePage();
  // The id and the joined order come separately: without an id there is no card, but an id without
  // its order still gives a card, with both values empty. For the state, `tosend` reads 待发货 and
  // one that `orderStates` lacks reads 已关闭.
  const { order_uuid: uuid, order_uuid__toone: order } = invoice;
  if (!uuid) return null;
  return (
    <ListCard title="订单信息" onClick={() => p.app.goToPappUrl('zelorder_orderdetail', { uuid })}>
      <InfoRow label="订单状态">{order && (orderStates[order.data.state] ?? '已关闭')}</InfoRow>
      <InfoRow label="订单编号">{order?.data.order_id}</InfoRow>
    </ListCard>
  );
}

/**
 * `edge` lays a card-coloured strip with rounded top corners over the bottom of the banner, and
 * `progress` squares its own top corners, so the two join into one shape. Change them together.
 */
const useStyles = partStyles((pm) => ({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(6),
    height: pm(120),
    backgroundColor: theme.colors.accent,
    ...gradient('180deg', ...theme.accentGradient),
  },
  state: { fontSize: pm(16), fontWeight: 'bold', color: '#ffffff' },
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: pm(theme.radius),
    borderTopLeftRadius: pm(theme.radius),
    borderTopRightRadius: pm(theme.radius),
    backgroundColor: theme.colors.card,
  },
  progress: {
    gap: pm(8),
    padding: pm(10),
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
}));
