/*
 * Lets a member report the parcel that carries goods back to the shop: courier, tracking number,
 * remark and pictures. Showing the page reads the refund of the order item named in the query and
 * the courier list side by side, and sets ready once both loads report success. The form then
 * edits formData, courier and images in the screen's state. Submit checks them in turn, sends them
 * together with the refund's uuid, and leaves the page after a message.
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
import { labelled } from '@/blocks/shared/values/labelled';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { leaveAfter, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import type { Tap } from '@/frame/types';
import type { MediaEntry } from '@/records/media';
import type { Refund } from '@/records/refund';
import type { ServerRecord } from '@/records/reply';
import { Input } from '@/toolkit/views/input';

interface Courier {
  /** Its uuid. */
  value: string;
  label: string;
}

interface State {
  formData: { express_no: string; remark: string };
  /** The chosen one. */
  courier: Courier;
  pickerRange: Courier[];
  /** The newest first. */
  images: MediaEntry[];
  refund: ServerRecord<Refund> | null;
  /** The request and the couriers have been asked for with success: nothing can be sent without them. */
  ready: boolean;
}

const load = loadInto<State>();

/**
 * Stands for "nothing picked yet". It is both the starting choice and the head of the range, and
 * submit recognises it by its value, so 'default' must not turn up as the uuid of a real courier.
 */
const NO_COURIER: Courier = { value: 'default', label: '选择物流公司' };

const NOTE =
  '请先跟客服确认后再自行寄回，寄回时一定要选择正确的快递公司和填写正确的快递单号，并提供快递面单图片作为凭证';

export const ScreenAppkelvorazelorderrefunddelivery = defineScreen<State>()({
  type: '538625',
  needs: ['ready'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        formData: { express_no: '', remark: '' },
        courier: NO_COURIER,
        pickerRange: [NO_COURIER],
        images: [],
        refund: null,
        ready: false,
      }),

      onShow: gatedShow(p, async ({ commit, dispatch }) => {
        // Without an order item there is nothing to look up, so ready keeps its starting value of
        // false.
        if (!p.query.orderitem_uuid) return;
        // Neither load needs the other's result, so they run at the same time. Both results are
        // awaited before ready is decided.
        const loads = await Promise.all([dispatch('loadRefund'), dispatch('loadCompanys')]);
        // One falsy result is enough to skip this. Nothing here sets ready back to false, so a
        // failed reload on a later show leaves a usable form usable.
        if (loads.every(Boolean)) commit('setState', { 'state.ready': true });
      }),

      loadRefund: load('refund', async ({ refund }) => {
        const orderitem_uuid = p.query.orderitem_uuid!;
        // A reply without an object falls back to the refund already held, so a reload does not
        // blank the item card. On the first read that fallback is null, which submit checks for.
        return (await p.app.run('zelorder_refund_web.detail', { orderitem_uuid })).object ?? refund;
      }),

      loadCompanys: load('pickerRange', async () => {
        // Asks for one page of at most 100 couriers, sorted by the server. No second page follows,
        // so the picker offers what this one reply holds.
        const { objects } = await p.app.run('zelexp_express_api.get_express_list', {
          aggs: {},
          limit: 100,
          offset: 0,
          filters: {},
          order_by: ['data__order__float', '-id'],
        });
        // The placeholder goes back to the front on every load, so the range is never empty and
        // the starting choice has its entry. Two couriers in the reply give three entries.
        return [NO_COURIER, ...objects.map(({ uuid, data }) => ({ value: uuid, label: data.name }))];
      }),

      chooseCourier({ state, commit }, { data: uuid }: Tap<undefined, string>) {
        // The uuid must come from the current range, as it does when the picker built on that
        // range reports it. The assertion rests on this, and render reads label and value from the
        // result.
        const courier = state.pickerRange.find(({ value }) => value === uuid)!;
        commit('setState', { 'state.courier': courier });
      },

      submit: busyGuard(async ({ state: { formData, courier, images, refund } }) => {
        // The checks run in the order courier, number, refund, and the first that fails shows its
        // alert and sends nothing. Picking the placeholder again counts as no choice.
        if (courier.value === NO_COURIER.value) return p.alert('提示', '请选择物流公司');
        if (!formData.express_no) return p.alert('提示', '请填写物流单号');
        if (!refund) return p.alert('提示', '发布失败');
        // Wrapped in a function so that withLoading receives the request unstarted. The first
        // picture, the newest, doubles as the single image, with NO_IMAGE in its place when there
        // are none. Spreading formData adds express_no and remark.
        const report = () =>
          p.app.run('zelorder_refund_web.submit_delivery', {
            image: images[0]?.value ?? NO_IMAGE,
            images,
            ...formData,
            refund_uuid: refund.uuid,
            express_uuid: courier.value,
            orderitem_uuid: p.query.orderitem_uuid!,
          });
        // A refused reply ends here, before the success message and the leaving, so the filled-in
        // form stays for another try.
        if (refused(p, await withLoading(p, report, { mask: true }), '发布失败')) return undefined;
        toast(p, '提交成功');
        return leaveAfter(p, 500);
      }),
    },
  }),

  createStyles: (pm) => ({
    number: {
      alignSelf: 'stretch',
      height: pm(30),
      fontSize: pm(12),
      fontWeight: 'bold',
      textAlign: 'right',
    },
  }),

  render: ({ state, on, set, s, t }) => {
    const { formData, courier, pickerRange, images, refund } = state;
    // Undefined while the refund is null or when it carries no joined item. The card of the bought
    // item is then left out and the rest of the form still shows.
    const item = refund?.data.orderitem_uuid__toone;
    return (
      <FormPage onSubmit={on('submit')}>
        <ListCard>
          {item && (
            <BoughtItem
              item={item.data}
              quantity={item.data.product_quantity}
              time={labelled(t('下单时间：'), dateformat(item.created, 'datetime'))}
            />
          )}
          <InfoRow strong label="物流信息">
            <PickerWrap range={pickerRange} value={courier.value} onChange={on('chooseCourier')}>
              <ChosenValue>{courier.label}</ChosenValue>
            </PickerWrap>
          </InfoRow>
          <InfoRow strong label="物流单号">
            <Input
              value={formData.express_no}
              placeholder={t('填写物流单号')}
              style={s.number}
              onChange={set('formData.express_no')}
            />
          </InfoRow>
          <TextBox
            value={formData.remark}
            placeholder="请输入备注，还可以在下方上传寄件凭证"
            onChange={set('formData.remark')}
          />
          <PictureGrid value={images} onChange={set('images')} />
        </ListCard>
        <TextCard title="用户寄回物流说明">{NOTE}</TextCard>
      </FormPage>
    );
  },
});
