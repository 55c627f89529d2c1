/*
 * Lets a member apply for a refund, an exchange or the return of a fee for one bought item. On
 * show the item is loaded and ready is set, then the form edits formData and images directly in
 * the state. Submitting checks the reason, asks for confirmation and sends everything in one
 * request. Success leads to the details of the request; a refusal or a lost reply first looks
 * whether a request exists already, and if so shows that instead.
 */
import { dateformat } from '@/api/filters';
import { PickerWrap } from '@/blocks/components/picker-wrap';
import { ChosenValue } from '@/blocks/shared/form/chosen-value';
import { FormPage } from '@/blocks/shared/form/form-page';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { TextBox } from '@/blocks/shared/form/text-box';
import { BoughtItem } from '@/blocks/shared/order/bought-item';
import { ListCard, TextCard } from '@/blocks/shared/page/cards';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { confirm, leaveAfter, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow } from '@/frame/guards';
import { NothingHere } from '@/frame/notices';
import type { MediaEntry } from '@/records/media';
import type { RefundableItem, RefundType } from '@/records/refund';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

interface State {
  /**
   * Spread as it is into the application, so a field added here is sent to the server too.
   */
  formData: { type: RefundType; request_description: string };
  /** The newest first. */
  images: MediaEntry[];
  /**
   * Null while loading, and also when the reply brought no item; the form then leaves out the
   * BoughtItem.
   */
  orderitem: RefundableItem | null;
  /** The item has come, or will not: an application can be made without it. */
  ready: boolean;
}

/**
 * Feeds the picker, the label and the tip. Each RefundType needs an entry, since render looks the
 * current one up without a fallback.
 */
const types: { value: RefundType; label: string; tip: string }[] = [
  {
    value: 'refund',
    label: '退款退货',
    tip: '退款退货流程：客服同意之后可以把货物寄回并填写快递单号，待客服确认收货后退款',
  },
  {
    value: 'exchange',
    label: '换货',
    tip: '换货流程：客服同意之后可以把货物寄回并填写快递单号，待客服确认收货后补发新货',
  },
  {
    value: 'refund_money',
    label: '仅退款',
    tip: '仅退款：请先与客服沟通说明理由，客服同意之后才能提交仅退款申请',
  },
  {
    value: 'express',
    label: '退运费',
    tip: '退运费：请先与客服沟通说明理由，客服同意之后退回运费，申请时请填写运费',
  },
];

const NOTE =
  '请详细说明售后诉求，并且提供收货证明等信息，方便客服为您及时准确处理；与客服协商后可以自行寄回退换货商品并填写物流信息';

export const ScreenAppkelvorazelorderrefundapply = defineScreen<State>()({
  type: '538622',
  needs: ['ready'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        formData: { type: 'refund', request_description: '' },
        images: [],
        orderitem: null,
        ready: false,
      }),

      onShow: gatedShow(p, async ({ commit, dispatch }) => {
        // loadItem also ends normally without an item, so ready is set after an error reply as
        // well. If the dispatch rejects, ready stays as it was.
        await dispatch('loadItem');
        commit('setState', { 'state.ready': true });
      }),

      async loadItem({ commit }) {
        const { orderitem_uuid } = p.query;
        // Without an item in the address nothing is asked of the server, and render shows
        // NothingHere.
        if (!orderitem_uuid) return;
        const reply = await p.app.run('zelorder_refund_web.get_apply_data', { orderitem_uuid });
        if (reply.status === 'error') toast(p, reply.message || '操作错误(action94)');
        commit('setState', { 'state.orderitem': reply.object ?? null });
      },

      /** A request that is there shows in place of the form: an item can have no second one. */
      async showRequest() {
        // Reached only through submit, whose button exists only when the address names an item.
        const orderitem_uuid = p.query.orderitem_uuid!;
        const { object } = await p.app.run('zelorder_refund_web.detail', { orderitem_uuid });
        // The focus is checked after the reply has come, so a member who left in the meantime is
        // not pulled to another page. If no request is found, the form stays as it is.
        if (object && p.isFocused())
          p.app.goToPappUrl('zelorder_refunddetail', { orderitem_uuid }, { redirectTo: true });
      },

      submit: busyGuard(async ({ state: { formData, images }, dispatch }) => {
        const orderitem_uuid = p.query.orderitem_uuid!;
        if (!formData.request_description) return p.alert('提示', '请先填写申请理由');
        if (!(await confirm(p, '是否确认提交售后申请？'))) return undefined;
        // The first picture doubles as the cover: with two pictures it is the value of the newer
        // one, with none it is NO_IMAGE. The full list is sent along either way.
        const image = images[0]?.value ?? NO_IMAGE;
        const application = { ...formData, image, images, orderitem_uuid };
        // Kept as a promise because it is used twice: the catch starts showRequest when the call
        // fails, while the await further down still throws the same failure out of submit, so the
        // success path is not reached.
        const request = withLoading(p, () => p.app.run('zelorder_refund_web.apply', application), {
          mask: true,
        });
        // It may have arrived though the reply got lost.
        request.catch(() => dispatch('showRequest'));
        // A refusal may mean that the item has a request already, so this looks for one. If there
        // is none, the member can correct the form and send it again.
        if (refused(p, await request, '发布失败')) return void dispatch('showRequest');
        toast(p, '申请成功');
        // The details take the place of the form after 500 ms; going back within that time calls
        // the move off.
        return leaveAfter(p, 500, () =>
          p.app.goToPappUrl('zelorder_refunddetail', { orderitem_uuid }, { redirectTo: true }),
        );
      }),
    },
  }),

  // The tip style sits on the text itself, and iOS clips the background of a text to its rounded
  // corners only with overflow hidden.
  createStyles: (pm) => ({
    tip: {
      padding: pm(8),
      borderRadius: pm(5),
      overflow: 'hidden',
      backgroundColor: '#fff7ed',
      fontSize: pm(10),
      lineHeight: pm(16),
      color: theme.colors.quiet,
    },
  }),

  // Leaving early without an item is what makes the non-null uuid in submit and showRequest hold.
  render: ({ state: { formData, images, orderitem }, p, on, set, s, t }) => {
    if (!p.query.orderitem_uuid) return <NothingHere />;
    // Always finds an entry, as the state starts with refund and the picker offers nothing but
    // types.
    const type = types.find(({ value }) => value === formData.type)!;
    return (
      <FormPage onSubmit={on('submit')}>
        <ListCard>
          {orderitem && (
            <BoughtItem
              item={orderitem.data}
              quantity={orderitem.data.product_quantity}
              time={dateformat(orderitem.data.order_uuid__toone?.created, 'datetime')}
            />
          )}
          <InfoRow strong label="售后类型">
            <PickerWrap range={types} value={formData.type} onChange={set('formData.type')}>
              <ChosenValue>{type.label}</ChosenValue>
            </PickerWrap>
          </InfoRow>
          <Txt style={s.tip}>{t(type.tip)}</Txt>
          <TextBox
            value={formData.request_description}
            placeholder="请输入申请理由"
            onChange={set('formData.request_description')}
          />
          <PictureGrid value={images} onChange={set('images')} />
        </ListCard>
        <TextCard title="售后说明">{NOTE}</TextCard>
      </FormPage>
    );
  },
});
