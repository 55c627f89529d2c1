import { View } from 'react-native';

import { FieldRow } from '@/blocks/components/field-row';
import { TextRow } from '@/blocks/components/text-row';
import { ChoicePills } from '@/blocks/shared/form/choice-pills';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast } from '@/frame/dialogs';
import { formActions } from '@/frame/form-actions';
import { busyGuard, gatedShow } from '@/frame/guards';
import { theme } from '@/page-runtime/theme';
import { Scroll } from '@/page-runtime/views/scroll';
import type { Receipt } from '@/records/receipt';
import type { ServerRecord } from '@/records/reply';

interface State {
  formData: Receipt | null;
  /** The title that is being edited; null for a new one. */
  item: ServerRecord<Receipt> | null;
}

const newReceipt: Receipt = {
  siteuser_id: null,
  type: 'person',
  name: '',
  code: '',
  address: '',
  mobile: '',
  bank: '',
  account: '',
  email: '',
  _resource_uri: 'db.dataset.data?table_name=receipt',
};

const types = [
  { id: 'person', name: '个人' },
  { id: 'unit', name: '单位' },
] as const;

const unitFields = [
  { field: 'code', label: '单位税号', placeholder: '填写纳税人识别号' },
  { field: 'address', label: '单位地址', placeholder: '填写单位地址' },
  { field: 'mobile', label: '电话号码', placeholder: '填写电话号码' },
  { field: 'bank', label: '开户银行', placeholder: '填写开户银行' },
  { field: 'account', label: '银行账户', placeholder: '填写银行账户' },
  { field: 'email', label: '接收邮箱', placeholder: '填写接收邮箱' },
] as const;

export const ScreenAppkelvorazelpiaoreceiptedit = defineScreen<State>()({
  type: '0',
  navBar: ({ p }) => ({ title: p.query.uuid ? '编辑发票抬头' : '添加发票抬头' }),
  needs: ['formData'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ formData: null, item: null }),

      onShow: gatedShow(p, async ({ state, dispatch }) => {
        if (!state.formData) await dispatch('loadForm');
      }),

      ...formActions<State>()(async ({ commit }) => {
        const { uuid } = p.query;
        if (!uuid) return newReceipt;
        const { object: item, status } = await p.app.run('zelpiao_web.detail', { uuid });
        if (item) commit('setState', { 'state.item': item });
        else if (status !== 'error') p.navigateBack();
        return item?.data;
      }),

      handleConfirm: busyGuard(async ({ state: { item, formData } }) => {
        if (!formData?.name) return p.alert('提示', '请填写名称');
        const reply = item
          ? await p.app.run('zelpiao_web.update', { id: item.id, data: formData })
          : await p.app.run('zelpiao_web.create', { data: formData });
        if (refused(p, reply, item ? '操作错误(action100)' : '操作错误(action103)')) return;
        toast(p, item ? '保存成功' : '创建成功');
        if (!item) p.navigateBack();
      }),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    form: { backgroundColor: theme.colors.card, paddingHorizontal: pm(10) },
    label: { color: theme.colors.quiet },
  }),

  render: ({ state: { formData }, on, set, s, t }) => (
    <>
      <Scroll style={s.page}>
        <View style={s.form}>
          <FieldRow label={t('抬头类型')} labelTextStyle={s.label}>
            <ChoicePills choices={types} chosen={formData.type} onChange={set('formData.type')} />
          </FieldRow>
          <TextRow
            mode="input"
            label={t('发票抬头')}
            labelTextStyle={s.label}
            placeholder={t('填写发票抬头')}
            value={formData.name}
            onChange={set('formData.name')}
          />
          {formData.type === 'unit' &&
            unitFields.map(({ field, label, placeholder }) => (
              <TextRow
                key={field}
                mode="input"
                label={t(label)}
                labelTextStyle={s.label}
                placeholder={t(placeholder)}
                value={formData[field]}
                onChange={set(`formData.${field}`)}
              />
            ))}
        </View>
      </Scroll>
      <BottomBar ground={theme.colors.page}>
        <Button onClick={on('handleConfirm')}>保存发票</Button>
      </BottomBar>
    </>
  ),
});
