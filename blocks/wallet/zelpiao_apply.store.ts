import { heldRows, putRows, takeChoice } from '@/blocks/shared/page/handover';
import { defineStore } from '@/frame/define-store';
import { refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow } from '@/frame/guards';
import type { InvoiceRecord } from '@/records/invoice';
import type { Receipt } from '@/records/receipt';

import { newReceipt } from './receipt-form';

export interface State {
  ready: boolean;
  formData: Receipt;
  /** The saved title that the form was filled from. */
  receipt_uuid: string | null;
  /** What is to be invoiced, unless it is several at once. */
  item: InvoiceRecord | null;
}

/** With a `uuid` the member applies for that invoice; without it, for one in place of those chosen in the list. */
export const applicationStore = defineStore<State>()((p) => ({
  actions: {
    onCreateState: () => ({ ready: false, formData: newReceipt, receipt_uuid: null, item: null }),

    onShow: gatedShow(p, ({ dispatch }) => Promise.all([dispatch('loadItem'), dispatch('loadReceipt')])),

    /** Once the member has applied, the invoice shows in place of the form. */
    async loadItem({ commit }) {
      const { uuid } = p.query;
      if (!uuid) return commit('setState', { 'state.ready': true });
      const { object: item = null } = await p.app.run('zelpiao_item_web.detail', { uuid });
      if (!item || item.data.state === 'toopen')
        return commit('setState', { 'state.item': item, 'state.ready': true });
      // A second application could take back an invoice that has been issued.
      if (p.isFocused()) p.app.goToPappUrl('zelpiao_itemdetail', { uuid }, { redirectTo: true });
      return undefined;
    },

    /** A chosen title fills the form once: what the member makes of it then stays. */
    loadReceipt({ commit }) {
      const title = takeChoice('zelpiao_receipt');
      if (title)
        commit('setState', {
          'state.formData': { ...newReceipt, ...title.data },
          'state.receipt_uuid': title.uuid,
        });
    },

    receiptSelect: () => p.app.goToPappUrl('zelpiao_receiptlist', { type: 'select' }),

    handleConfirm: busyGuard(async ({ state, dispatch }) => {
      if (!state.formData.name) return p.alert('提示', '请填写名称');
      const apply = () => dispatch(p.query.uuid ? 'applyForOne' : 'applyForSeveral');
      if (await withLoading(p, apply, { mask: true })) p.navigateBack();
      // It may have arrived though the reply got lost.
      else void dispatch('loadItem');
    }),

    async applyForOne({ state: { formData, item, receipt_uuid } }) {
      if (!item) return p.alert('提示', '操作错误(action100)');
      const application = { ...formData, state: 'apply' as const, zelpiao_items: [] };
      const data = {
        ...item.data,
        state: 'apply' as const,
        ...(receipt_uuid && { receipt_uuid }),
        receipt_data: { id: null, uuid: null, data: application },
      };
      const reply = await p.app.run('zelpiao_item_web.update', { id: item.id, data });
      if (refused(p, reply, '操作错误(action100)')) return false;
      toast(p, '申请成功');
      return true;
    },

    async applyForSeveral({ state: { formData } }) {
      const rows = heldRows('zelpiao_items');
      if (!rows.length) return p.alert('提示', '操作错误(action103)');
      const reply = await p.app.run('zelpiao_item_web.create', {
        data: { ...formData, state: 'apply', zelpiao_items: rows },
      });
      if (refused(p, reply, '操作错误(action103)')) return false;
      putRows('zelpiao_items', []);
      toast(p, '创建成功');
      return true;
    },
  },
}));
