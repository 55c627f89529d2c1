/*
 * Verifies a company by the credit number on its business licence. A photo of the licence is read
 * by the shared recognise step and fills the rows, which can also be typed or corrected by hand.
 * The button sends the number, and on success the form takes over what the reply says before the
 * page leaves. The member is loaded through verifiedGate whenever the show action dispatches it,
 * so somebody verified already does not stay.
 */
import { PhotoField } from '@/blocks/shared/form/photo-field';
import { defineScreen } from '@/frame/define-screen';
import { leaveAfter, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, inTurn } from '@/frame/guards';
import type { Tap } from '@/frame/types';
import { Txt } from '@/toolkit/views/text';

import { recognise } from './licence';
import { HeroCard, LabelInput, verifiedGate, type VerifiedState } from './verification';

interface State extends VerifiedState {
  /**
   * The three texts begin as empty strings and not as null, because they go to the inputs as they
   * are.
   */
  formData: {
    companyname: string;
    creditno: string;
    legalperson: string;
    /** Stored file key. */
    business_license_image: string | null;
  };
}

const rows = { companyname: '企业名称', creditno: '统一社会信用代码', legalperson: '法人姓名' } as const;

export const ScreenAppkelvorazelbaiduocrbusinessver = defineScreen<State>()({
  type: '538639',
  needs: ['member'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        formData: { companyname: '', creditno: '', legalperson: '', business_license_image: null },
        member: null,
      }),

      onShow: gatedShow(p, ({ dispatch }) => dispatch('loadMember')),
      loadMember: verifiedGate(p),

      uploadImage: inTurn(async ({ commit }, { data: key }: Tap<undefined, string>) => {
        const read = await recognise(
          p,
          key,
          (url) => p.app.run('zelbaidu_ocr.business_license', { url }),
          '操作错误(action84)',
        );
        // The member has been told by recognise, and the rows keep what they held.
        if (!read) return;
        // The rows are set one by one so that the stored photo stays in the form. A field that the
        // licence does not name is emptied: a legal person typed earlier may belong to another
        // company and must not stand beside the new number.
        commit('setState', {
          'state.formData.companyname': read.unit_name ?? '',
          'state.formData.creditno': read.creditno ?? '',
          'state.formData.legalperson': read.legal_person ?? '',
        });
      }),

      identify: busyGuard(async ({ state, commit }) => {
        // The number alone is sent. Company name and legal person have no part in the request, and
        // whether the number is any good is left to the reply.
        const { creditno: verifynum } = state.formData;
        const reply = await withLoading(p, () =>
          p.app.run('zelbaidu_ocr.businesslicense_verification_detailed', { verifynum }),
        );
        // After a refusal the page stays open with the form untouched, so the number can be
        // corrected and sent again.
        if (refused(p, reply, '操作错误(action25)')) return;
        toast(p, '认证成功');
        // Fields in the reply replace those of the form, and the rest, such as the photo, is kept.
        commit('setState', { 'state.formData': { ...state.formData, ...reply.resData } });
        // Awaited so that the action still counts as running during the pause, and another tap
        // does not send the number again.
        await leaveAfter(p, 1000);
      }),
    },
  }),

  createStyles: (pm) => ({
    caption: { alignSelf: 'flex-start', fontSize: pm(12), fontWeight: 'bold' },
  }),

  render: ({ state: { formData }, on, set, s, t }) => (
    <HeroCard
      title="企业认证"
      note="该操作仅对企业进行认证，不会对信息做任何采集与保留，请放心使用。"
      onVerify={on('identify')}
    >
      <Txt style={s.caption}>{t('营业执照')}</Txt>
      <PhotoField
        label="上传营业执照"
        icon="document"
        image={formData.business_license_image}
        fop="e,750,471"
        width={270}
        height={170}
        onChange={set('formData.business_license_image', 'uploadImage')}
      />
      {(Object.keys(rows) as (keyof typeof rows)[]).map((field) => (
        <LabelInput
          key={field}
          label={rows[field]}
          placeholder={`请填写${rows[field]}`}
          value={formData[field]}
          onChange={set(`formData.${field}`)}
        />
      ))}
    </HeroCard>
  ),
});
