/*
 * Draws the form with which an enterprise asks to be certified, one captioned input for each entry
 * of a table. Loading, checking and sending come from applyActions, which gets the kind of
 * application, the complaints and the closing dialog from here. When the page shows, loadForm runs
 * if formData is still missing, and the inputs then write straight into formData.
 */
import { View } from 'react-native';

import { ImageRow } from '@/blocks/components/image-row';
import { TextRow } from '@/blocks/components/text-row';
import { FormPage } from '@/blocks/shared/form/form-page';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow, loadMissing } from '@/frame/guards';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

import { applyActions, ApplyBar, ApplyHeading, applyState, type ApplyState } from './apply-form';

/**
 * The order here is the order on the page. Each field serves as key in formData, as React key and
 * as path for the setter; "as const" keeps the names literal so that formData[field] type-checks.
 * The required flag only draws the star: a newly required field needs an entry in complaints, too.
 */
const rows = [
  { Row: TextRow, field: 'name', caption: '品牌名称', required: true, placeholder: '请输入品牌名称' },
  { Row: ImageRow, field: 'image', caption: 'logo', required: true, placeholder: '上传店铺 Logo ' },
  { Row: TextRow, field: 'contact_name', caption: '联系人', required: false, placeholder: '请输入' },
  { Row: TextRow, field: 'contact_mobile', caption: '联系人电话', required: false, placeholder: '请输入' },
  {
    Row: ImageRow,
    field: 'license_image',
    caption: '营业执照',
    required: true,
    placeholder: '请上传营业执照',
  },
] as const;

export const ScreenAppkelvoraenterpriseapply = defineScreen<ApplyState>()({
  type: '248226',
  navBar: { title: '认证企业' },
  needs: ['formData'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => applyState,

      onShow: gatedShow(p, loadMissing<ApplyState>({ formData: 'loadForm' })),

      ...applyActions(p, {
        type: 'apply',
        complaints: {
          name: '请填写正确的品牌名称！',
          image: '请上传Logo！',
          license_image: '请上传营业执照！',
        },
        // Waits until the dialog is answered and hands its confirm flag back to the caller.
        tellSent: async () => {
          const { confirm } = await p.showModal({
            title: '您好:',
            content: '通过审核可上传企业展会资料 , 需要技术专家助力推广，请联系客服。',
            confirmText: '确定',
            showCancel: false,
          });
          return confirm;
        },
      }),
    },
  }),

  createStyles: (pm) => ({
    field: { marginTop: pm(6) },
    caption: { fontSize: pm(12) },
    star: { color: theme.colors.accent },
  }),

  // The bar is told that this is an update as soon as an applyObject is in the state.
  render: ({ state: { formData, applyObject }, on, set, s, t }) => (
    <FormPage
      bar={<ApplyBar isUpdate={Boolean(applyObject)} onSkip={on('skip')} onApply={on('handleApply')} />}
    >
      <ListCard>
        <ApplyHeading />
        {rows.map(({ Row, field, caption, required, placeholder }) => (
          <View key={field} style={s.field}>
            <Txt style={s.caption}>
              {required && <Txt style={s.star}>*</Txt>}
              {t(caption)}
            </Txt>
            <Row
              mode="input"
              placeholder={t(placeholder)}
              value={formData[field]}
              onChange={set(`formData.${field}`)}
            />
          </View>
        ))}
      </ListCard>
    </FormPage>
  ),
});
