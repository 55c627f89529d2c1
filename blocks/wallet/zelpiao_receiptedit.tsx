/*
 * Creates a receipt title or edits an existing one, depending on whether the page query has a
 * `uuid`. The form loader fills `formData` and, for an existing title, also `item`. From then on
 * `item` alone tells `handleConfirm` whether to update or create, and which messages to show.
 */
import { FormPage } from '@/blocks/shared/form/form-page';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast, withLoading } from '@/frame/dialogs';
import { formActions } from '@/frame/form-actions';
import { busyGuard, gatedShow, loadMissing } from '@/frame/guards';
import type { Receipt } from '@/records/receipt';
import type { ServerRecord } from '@/records/reply';

import { newReceipt, ReceiptForm } from './receipt-form';

interface State {
  formData: Receipt | null;
  /** The title that is being edited; null for a new one. */
  item: ServerRecord<Receipt> | null;
}

export const ScreenAppkelvorazelpiaoreceiptedit = defineScreen<State>()({
  navBar: ({ p }) => (p.query.uuid ? {} : { title: '添加发票抬头' }),
  needs: ['formData'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ formData: null, item: null }),

      onShow: gatedShow(p, loadMissing<State>({ formData: 'loadForm' })),

      ...formActions<State>()(async ({ commit }) => {
        const { uuid } = p.query;
        // A new title needs no request, and `item` stays null, which later selects `create`.
        if (!uuid) return newReceipt;
        const { object: item } = await p.app.run('zelpiao_web.detail', { uuid });
        // Stored apart from the form because the update needs the record's `id`, which `formData`
        // is not asked for.
        if (item) commit('setState', { 'state.item': item });
        else p.navigateBack();
        return item?.data;
      }),

      handleConfirm: busyGuard(async ({ state: { item, formData } }) => {
        if (!formData?.name) return p.alert('提示', '请填写名称');
        // Wrapped in a function so that the request starts inside `withLoading`.
        const save = () =>
          item
            ? p.app.run('zelpiao_web.update', { id: item.id, data: formData })
            : p.app.run('zelpiao_web.create', { data: formData });
        const reply = await withLoading(p, save, { mask: true });
        if (refused(p, reply, item ? '操作错误(action100)' : '操作错误(action103)')) return;
        toast(p, item ? '保存成功' : '创建成功');
        // Leaves after a creation: `item` is still null here, so confirming again would create a
        // second title. After an update the form stays open.
        if (!item) p.navigateBack();
      }),
    },
  }),

  render: ({ state: { formData }, on, set }) => (
    <FormPage submit="保存发票" onSubmit={on('handleConfirm')}>
      <ReceiptForm
        receipt={formData}
        onType={set('formData.type')}
        onText={(field) => set(`formData.${field}`)}
      />
    </FormPage>
  ),
});
