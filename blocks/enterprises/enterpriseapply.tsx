import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ImageRow } from '@/blocks/components/image-row';
import { TextRow } from '@/blocks/components/text-row';
import { FormPage } from '@/blocks/shared/form/form-page';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow, loadMissing } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/page-runtime/theme';
import { Txt } from '@/page-runtime/views/text';

import { applyActions, ApplyBar, ApplyHeading, applyState, type ApplyState } from './apply-form';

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
          image: '请填写正确的Logo！',
          license_image: '请填写正确的营业执照！',
        },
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

  render: ({ state: { formData, applyObject }, on, set, t }) => (
    <FormPage
      bar={<ApplyBar isUpdate={Boolean(applyObject)} onSkip={on('skip')} onApply={on('handleApply')} />}
    >
      <ListCard>
        <ApplyHeading />
        <Captioned required caption="品牌名称">
          <TextRow
            mode="input"
            placeholder={t('请输入品牌名称')}
            value={formData.name}
            onChange={set('formData.name')}
          />
        </Captioned>
        <Captioned required caption="logo">
          <ImageRow
            mode="input"
            placeholder={t('上传店铺 Logo ')}
            value={formData.image}
            onChange={set('formData.image')}
          />
        </Captioned>
        <Captioned caption="联系人">
          <TextRow
            mode="input"
            placeholder={t('请输入')}
            value={formData.contact_name}
            onChange={set('formData.contact_name')}
          />
        </Captioned>
        <Captioned caption="联系人电话">
          <TextRow
            mode="input"
            placeholder={t('请输入')}
            value={formData.contact_mobile}
            onChange={set('formData.contact_mobile')}
          />
        </Captioned>
        <Captioned required caption="营业执照">
          <ImageRow
            mode="input"
            placeholder={t('请上传营业执照')}
            value={formData.license_image}
            onChange={set('formData.license_image')}
          />
        </Captioned>
      </ListCard>
    </FormPage>
  ),
});

interface CaptionedProps {
  caption: string;
  required?: boolean;
  children: ReactNode;
}

/** A field below its label. */
function Captioned({ caption, required, children }: CaptionedProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.field}>
      <Txt style={s.caption}>
        {required && <Txt style={s.star}>*</Txt>}
        {t(caption)}
      </Txt>
      {children}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  field: { marginTop: pm(6) },
  caption: { fontSize: pm(12) },
  star: { color: theme.colors.accent },
}));
