/*
 * Holds the state of a store application and the actions that load, fill, check and send it.
 * Showing the page loads the form and three lists of choices. The member then moves through three
 * steps, where each move forward must pass a check, and submitCreate checks once more before it
 * sends. After that the form is emptied and read again, so that `item` and `formData` both come
 * from the server. In the state, selectCategory is only a mark; the action of that name writes it
 * into the form.
 */
import { listOf } from '@/blocks/components/field-values';
import { firstComplaint, lastMissingLabel } from '@/blocks/shared/form/missing-answers';
import { templateConfigs } from '@/blocks/shared/tenant/page-template';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { defineStore } from '@/frame/define-store';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { formActions } from '@/frame/form-actions';
import { busyGuard, gatedShow, loadInto, loadMissing } from '@/frame/guards';
import type { Tap } from '@/frame/types';
import { pauseTaps } from '@/platform/tap-pause';
import type { FormChoice } from '@/records/forms';
import type { XRegion } from '@/records/region';
import type { ServerRecord } from '@/records/reply';
import type { StoreCategory, StoreType } from '@/records/store';
import type { StoreApplication } from '@/records/store-application';

import { UNKNOWN_POSITION } from './store-position';

export interface State {
  /**
   * Null before the first load and again between sending and the fresh read. The actions that use
   * `formData!` rely on being reachable only while the form is drawn.
   */
  formData: StoreApplication | null;
  /** The application that the server knows; null before the first one. */
  item: ServerRecord<StoreApplication> | null;
  /** It is being changed. */
  is_edit: boolean;
  /**
   * Runs from 1 to LAST_STEP. nextStep and prevStep clamp it, so 3 stays 3 going forward and 1
   * stays 1 going back.
   */
  activeStep: number;
  typeChoices: ServerRecord<StoreType>[] | null;
  deliveryTypes: FormChoice[] | null;
  /** The categories of all levels. */
  categoryChoices: ServerRecord<StoreCategory>[] | null;
  showPop: boolean;
  /** Uuid of the category that is marked in the list, but not necessarily taken. */
  selectCategory: string | null;
}

const LAST_STEP = 3;

/**
 * The form of a member who has no application yet. NO_IMAGE in the two photo fields is what
 * finalComplaint compares with to see that an upload is lacking, and UNKNOWN_POSITION makes
 * pointOf give no point.
 */
const newApplication: StoreApplication = {
  siteuser_id: null,
  name: '',
  image: NO_IMAGE,
  images: [],
  description: '',
  type_uuid: null,
  state: 'pause',
  delivery_type: '',
  contact_name: '',
  contact_mobile: '',
  address: '',
  adcode: '',
  xregion: {},
  position: UNKNOWN_POSITION,
  xposition: {},
  infoform: {},
  infoformdata: {},
  license_image: NO_IMAGE,
  license_file: '',
  end_date: '2030-01-01T00:00:00.000000',
  service_rate: 0,
  shipment_merge_mode: 'default',
  is_recommend: false,
  avg_price: 0,
  sales: 0,
  rating: 0,
  reviews_count: 0,
  service_hours: '周一至周日 全天',
  stars_count: 0,
  apply_state: 'tocheck',
  refuse_reason: '',
  province: '',
  city: '',
  district: '',
  detail: '',
  category_uuid: null,
  _resource_uri: 'db.dataset.data?table_name=zelstore_store',
};

/** What is said of a field that is not filled, in the order of the check. */
const complaints: Partial<Record<keyof StoreApplication, string>> = {
  name: '请填写商家名称',
  detail: '请填写详细地址',
  address: '请选择所在地区',
  type_uuid: '请选择店铺类型',
  contact_name: '请填写联系人',
  category_uuid: '请选择主营类目',
  delivery_type: '请选择发货方式',
  contact_mobile: '请填写联系人手机号',
};

/** What keeps the member from the next step. */
function complaintAt(step: number, formData: StoreApplication) {
  // Step 1 asks for the type alone. After it the fixed fields come first and the questions of the
  // type's own form second: with the fixed fields filled and 已通过消防检查 unanswered, the result is
  // "已通过消防检查 必须填写".
  if (step === 1) return formData.type_uuid ? undefined : '请选择店铺类型';
  const missing = lastMissingLabel(formData.infoform, formData.infoformdata);
  return firstComplaint(formData, complaints) ?? (missing && `${missing} 必须填写`);
}

/** What keeps the form from being sent. */
function finalComplaint(formData: StoreApplication) {
  // Goes over the fixed fields again, then asks for the storefront photo before the licence. The
  // questions of the type's form were already checked by nextStep on the way from step 2 to step
  // 3.
  const complaint = firstComplaint(formData, complaints);
  if (complaint) return complaint;
  if (formData.image === NO_IMAGE) return '请上传店铺门脸图';
  return formData.license_image === NO_IMAGE ? '请上传营业执照' : undefined;
}

export const storeApplicationStore = defineStore<State>()((p) => {
  const load = loadInto<State>();
  const form = formActions<State>()(async ({ commit }) => {
    const reply = await p.app.run('zelstore_web.get');
    // A refusal gives undefined and not newApplication, so that a member whose application could
    // not be read is not offered a blank one.
    if (refused(p, reply)) return undefined;
    const { object: item = null } = reply;
    // Sets the mark from the stored category, so the sheet opens with it highlighted. A null item
    // means a first application, which submitCreate sends without asking for consent.
    commit('setState', { 'state.item': item, 'state.selectCategory': item?.data.category_uuid ?? null });
    return item?.data ?? newApplication;
  });
  const agreesToReview = () => confirm(p, '更改信息后将重新回到审核状态', '是否更改信息？');

  return {
    actions: {
      onCreateState: () => ({
        formData: null,
        item: null,
        is_edit: false,
        activeStep: 1,
        typeChoices: null,
        deliveryTypes: null,
        categoryChoices: null,
        showPop: false,
        selectCategory: null,
      }),

      onShow: gatedShow(
        p,
        loadMissing<State>({
          formData: 'loadForm',
          typeChoices: 'loadType',
          deliveryTypes: 'loadPappConfig',
          categoryChoices: 'loadCategory',
        }),
      ),

      ...form,

      loadType: load('typeChoices', async () => (await p.app.run('zelstore_type_web.list')).objects),

      loadCategory: load('categoryChoices', async () => {
        // Only categories that are on sale are asked for, so a stored category may be absent from
        // this list.
        const filters = { data__is_onsale: true };
        return (await p.app.run('zelstore_category_admin.all_list', { filters })).objects;
      }),

      loadPappConfig: load('deliveryTypes', async () => {
        const configs = await templateConfigs(p);
        // Empty configs count as a failed load. Returning an empty list here would pass for a
        // finished load without any way of delivery.
        if (!Object.keys(configs).length) return undefined;
        return listOf<FormChoice>(configs['dataset.table.choices.zelstore_store.delivery_type']);
      }),

      selectType({ commit }, { context: { eventData: type } }: Tap<ServerRecord<StoreType>>) {
        // The questions change together with the type. A type without a form sets them to {}, or
        // those of the type chosen before would still be asked.
        commit('setState', {
          'state.formData.type_uuid': type.uuid,
          'state.formData.infoform': type.data.is_infoform ? type.data.infoform : {},
        });
      },

      selectPosition({ commit }, { data: { address, adcode, address_info } }: Tap<undefined, XRegion>) {
        // One commit keeps the address, the code and the three names from the same region. Without
        // address_info the names are emptied, so none of the former region remain.
        commit('setState', {
          'state.formData.address': address,
          'state.formData.adcode': adcode,
          'state.formData.province': address_info?.province ?? '',
          'state.formData.city': address_info?.city ?? '',
          'state.formData.district': address_info?.district ?? '',
        });
      },

      openPop({ commit }) {
        commit('setState', { 'state.showPop': true });
      },

      /** Takes the marked category. */
      selectCategory({ state: { categoryChoices, selectCategory }, commit }) {
        // The mark can be null or a category that is no longer in the list. Either way the alert
        // leaves the sheet open and the form unchanged.
        if (!categoryChoices!.some(({ uuid }) => uuid === selectCategory))
          return p.alert('提示', '请先选择类目');
        commit('setState', { 'state.formData.category_uuid': selectCategory, 'state.showPop': false });
      },

      nextStep({ state: { activeStep, formData }, commit }) {
        const complaint = complaintAt(activeStep, formData!);
        if (complaint) return p.alert('提示', complaint);
        commit('setState', { 'state.activeStep': Math.min(activeStep + 1, LAST_STEP) });
        pauseTaps();
      },

      prevStep({ state: { activeStep }, commit }) {
        commit('setState', { 'state.activeStep': Math.max(activeStep - 1, 1) });
        pauseTaps();
      },

      submitCreate: busyGuard(async (context) => {
        const { formData, item } = context.state;
        const complaint = finalComplaint(formData!);
        if (complaint) return p.alert('提示', complaint);
        // Asked only when the server already knows an application. Declining sends nothing and
        // keeps the form as it was filled.
        if (item && !(await agreesToReview())) return;
        const send = () => p.app.run('zelstore_web.create', { formData: formData! });
        // What is changed while it is on its way would be lost: afterwards the form is read anew.
        const reply = await withLoading(p, send, { mask: true });
        // Returns before the form is emptied, so after a refusal the answers are still there to be
        // sent again.
        if (refused(p, reply)) return;
        toast(p, item ? '更改成功' : '申请成功');
        context.commit('setState', { 'state.formData': null, 'state.is_edit': false });
        // The application has arrived: if it cannot be read again, the page says so, and no toast.
        await form.loadForm(context).catch(() => {});
      }),

      changeToEdit: busyGuard(async ({ commit }) => {
        // Only the flag changes, since loadForm has already filled the form with the stored data.
        // activeStep stays too: a change made right after sending begins at step 3, where the
        // sending took place.
        if (await agreesToReview()) commit('setState', { 'state.is_edit': true });
      }),
    },
  };
});
