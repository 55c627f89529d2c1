/*
 * Edits a stored delivery address, or creates one when the page query has no uuid or the uuid
 * finds nothing. State begins with formData null; loading puts the found record in item and its
 * data, or the blank address, in formData. The input rows write single fields of formData, while
 * the region picker and the tags go through actions of their own. Saving first waits for any
 * address recognition, then checks the form, and lets item decide between update and create. Only
 * an accepted reply leads to the toast and to leaving the page.
 */
import { View } from 'react-native';

import { FieldRow } from '@/blocks/components/field-row';
import { RegionPicker } from '@/blocks/components/region-picker';
import { SwitchRow } from '@/blocks/components/switch-row';
import { TextRow } from '@/blocks/components/text-row';
import { ChoicePills } from '@/blocks/shared/form/choice-pills';
import { FormPage } from '@/blocks/shared/form/form-page';
import { defineScreen } from '@/frame/define-screen';
import { refused, leaveAfter, toast, withLoading } from '@/frame/dialogs';
import { formActions } from '@/frame/form-actions';
import { busyGuard, gatedShow, loadMissing } from '@/frame/guards';
import { reloadTopPage } from '@/frame/page-life';
import type { Tap } from '@/frame/types';
import type { Address } from '@/records/address';
import type { XRegion } from '@/records/region';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Input } from '@/toolkit/views/input';
import { Txt } from '@/toolkit/views/text';

import { recognitionActions, type RecognitionState } from './address-recognition';

/**
 * Kept apart from formData, which holds the values being typed: item supplies the id for an
 * update, and its being null is what makes the title and the save treat the address as new.
 */
interface State extends RecognitionState {
  /** The address that is being edited; null for a new one. */
  item: ServerRecord<Address> | null;
}

/**
 * Starting values for a form without a record. The required fields are blank, so saving it
 * untouched stops at the complaint about the name.
 */
const newAddress: Address = {
  siteuser_id: null,
  position: '121.317149,31.148362',
  address: '',
  detail: '',
  name: '',
  mobile: '',
  sex: 'secret',
  is_default: false,
  tag: '',
  adcode: '',
  _resource_uri: 'db.dataset.data?table_name=zeladdress_address',
};
/**
 * The id is the word itself, so the tag stored in the address can be handed to the pills directly
 * as the chosen id.
 */
const tags = ['家', '公司', '学校'].map((name) => ({ id: name, name }));
/**
 * Eleven digits in all: a 1, two digits from the listed prefixes, then eight more. A number
 * starting with 138 passes, while 154 fails because 4 is left out after the 5. Both anchors are
 * needed, or a longer text containing such a number would pass.
 */
const mobileRule = /^1(3\d|4[014-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/;

/** What keeps the form from being saved. */
function complaint({ name, detail, mobile, address }: Address) {
  // Only the first complaint is returned, so the order of these checks is the order in which the
  // user hears of several gaps. Undefined means that the form may be sent.
  if (!name) return '请填写收货人姓名';
  if (!detail) return '请填写详细地址';
  if (!mobileRule.test(mobile)) return '请填写正确的手机号';
  if (!address) return '请选择地区';
  return undefined;
}

export const ScreenAppkelvorazeladdressedit = defineScreen<State>()({
  type: '538519',
  // Until the form is loaded it is not known whether a record exists, so the title stays empty
  // instead of showing the wrong one of the two.
  navBar: ({ state }) => ({
    title: state.formData ? (state.item ? '编辑收货地址' : '新建收货地址') : '',
  }),
  needs: ['formData'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        formData: null,
        item: null,
        text: '',
        showPasteText: true,
      }),

      onLoad: ({ dispatch }) => dispatch('checkBaiduConfig'),
      onShow: gatedShow(p, loadMissing<State>({ formData: 'loadForm' })),

      ...formActions<State>()(async ({ commit }) => {
        const uuid = p.query.addressbook_uuid;
        if (!uuid) return newAddress;
        const query = { limit: 1, offset: 0, filters: { uuid } };
        const { objects } = await p.app.run('zeladdress_address_web.list', query);
        // The default covers an empty result: item becomes null, the form starts blank, and a
        // later save creates an address instead of updating one.
        const [item = null] = objects;
        commit('setState', { 'state.item': item });
        return item?.data ?? newAddress;
      }),

      ...recognitionActions(p),

      selectPosition({ commit }, { data: { address, adcode } }: Tap<undefined, XRegion>) {
        // Both fields change in one commit because the picker is given them as a pair; a new
        // region name must not stand beside the old code.
        commit('setState', { 'state.formData.address': address, 'state.formData.adcode': adcode });
      },

      clickTag({ state, commit }, { data: tag }: Tap<undefined, string>) {
        // A second tap on the chosen tag clears it, as an address may go without one.
        commit('setState', { 'state.formData.tag': state.formData?.tag === tag ? '' : tag });
      },

      save: busyGuard(async ({ state, dispatch }) => {
        // Recognition may still be filling in the form. A falsy answer ends the save without
        // sending anything.
        if (!(await withLoading(p, () => dispatch('awaitReading'), { mask: true }))) return;
        // Read after the wait, so that changes made to the form in the meantime are checked and
        // sent too.
        const { item, formData } = state;
        if (!formData) return;
        const missing = complaint(formData);
        if (missing) return p.alert('提示', missing);
        const save = () =>
          item
            ? p.app.run('zeladdress_address_web.update', { id: item.id, formData })
            : p.app.run('zeladdress_address_web.create', { formData });
        const reply = await withLoading(p, save, { mask: true });
        // A refused reply ends here with the page still open, so the entries can be corrected and
        // sent again.
        if (refused(p, reply, item ? '操作错误(action108)' : '操作错误(action112)')) return;
        toast(p, item ? '更新成功' : '创建成功');
        // Whoever has left before may look at the old address.
        if (!p.isFocused()) reloadTopPage();
        await leaveAfter(p, 500);
      }),
    },
  }),

  createStyles: (pm) => ({
    card: { backgroundColor: theme.colors.card, paddingHorizontal: pm(10) },
    first: { borderBottomLeftRadius: pm(10), borderBottomRightRadius: pm(10) },
    second: { marginTop: pm(10), borderRadius: pm(10) },
    paste: {
      height: pm(36),
      marginVertical: pm(10),
      paddingHorizontal: pm(10),
      borderRadius: pm(8),
      backgroundColor: '#f6f6f6',
      fontSize: pm(12),
    },
    wideLabel: { width: pm(100) },
    atEnd: { alignItems: 'flex-end' },
    hint: { color: theme.colors.quiet, fontSize: pm(10), paddingVertical: pm(8) },
  }),

  // The fields of formData are read without a null check, which relies on the needs entry above.
  // The region picker gets null instead of an object with empty texts while no region is chosen.
  render: ({ state: { formData, text, showPasteText }, on, set, s, t }) => (
    <FormPage submit="保存" onSubmit={on('save')}>
      <View style={[s.card, s.first]}>
        <TextRow
          mode="input"
          label={t('收货人')}
          placeholder={t('填写收货人姓名')}
          value={formData.name}
          onChange={set('formData.name')}
        />
        <TextRow
          mode="input"
          label={t('手机号码')}
          placeholder={t('填写收货人手机号码')}
          value={formData.mobile}
          onChange={set('formData.mobile')}
        />
        <RegionPicker
          label={t('收货地区')}
          placeholder="选择地区"
          value={formData.address ? { adcode: formData.adcode, summary: formData.address } : null}
          onChange={on('selectPosition')}
        />
        <TextRow
          mode="input"
          label={t('详细地址')}
          placeholder={t('街道、门牌号等')}
          value={formData.detail}
          onChange={set('formData.detail')}
        />
        {showPasteText && (
          <Input
            value={text}
            placeholder={t('长按粘贴收货地址到这里自动识别')}
            style={s.paste}
            onChange={on('handleTextChange')}
          />
        )}
      </View>
      <View style={[s.card, s.second]}>
        <FieldRow label={t('标签')}>
          <ChoicePills choices={tags} chosen={formData.tag} onChange={on('clickTag')} />
        </FieldRow>
        <SwitchRow
          mode="input"
          label={t('设置默认地址')}
          labelStyle={s.wideLabel}
          valueStyle={s.atEnd}
          bgColor="#f2f2f2"
          value={formData.is_default}
          onChange={set('formData.is_default')}
        />
        <Txt style={s.hint}>{t('提醒：下单会优先使用该地址')}</Txt>
      </View>
    </FormPage>
  ),
});
