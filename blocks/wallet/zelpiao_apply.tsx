/*
 * Draws the form for applying for an invoice. It holds no logic of its own: the state and the
 * actions `handleConfirm` and `receiptSelect` come from `applicationStore`, and edits are written
 * back to `formData` there.
 */
import { FormPage } from '@/blocks/shared/form/form-page';
import { defineScreen } from '@/frame/define-screen';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { ReceiptForm } from './receipt-form';
import { applicationStore, type State } from './zelpiao_apply.store';

export const ScreenAppkelvorazelpiaoapply = defineScreen<State>()({
  needs: ['ready'],
  workflowStoreOptionsFactory: applicationStore,

  createStyles: (pm) => ({
    saved: { alignSelf: 'flex-end', padding: pm(10) },
    savedText: { color: theme.colors.accent, fontSize: pm(12) },
  }),

  // Field edits become state paths: a field called `name` is set through `formData.name`.
  render: ({ state: { formData }, on, set, s, t }) => (
    <FormPage submit="申请开票" onSubmit={on('handleConfirm')}>
      <ReceiptForm
        asksForEmail
        receipt={formData}
        onType={set('formData.type')}
        onText={(field) => set(`formData.${field}`)}
      />
      <Press style={s.saved} onClick={on('receiptSelect')}>
        <Txt style={s.savedText}>{t('选择已有发票抬头')}</Txt>
      </Press>
    </FormPage>
  ),
});
