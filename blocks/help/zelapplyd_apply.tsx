/*
 * Form for requesting account deletion, with a reason, a description and optional pictures. State
 * and loadReasons come from reasonForm, given this page's own list of reasons. submit checks the
 * form, sends the report and leaves the page once the member has acknowledged the answer.
 */
import { View } from 'react-native';

import { RadioList } from '@/blocks/components/radio-list';
import { FormPage } from '@/blocks/shared/form/form-page';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { TextBox } from '@/blocks/shared/form/text-box';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { leaveAfter, refused, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadMissing } from '@/frame/guards';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

import { reasonForm, reportOf, type ReasonFormState } from './reason-form';

const WARNING =
  '温馨提示：注销账号后，您的所有数据和账号信息将全部丢失，账号一旦注销不可恢复，为避免您的个人损失，请谨慎操作。';

/** Asks for the account to be deleted, which an administrator does later. */
export const ScreenAppkelvorazelapplydapply = defineScreen<ReasonFormState>()({
  type: '541245',
  needs: ['reasons'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      ...reasonForm((query) => p.app.run('zelapplyd_reason_web.list', query)),

      onShow: gatedShow(p, loadMissing<ReasonFormState>({ reasons: 'loadReasons' })),

      submit: busyGuard(async ({ state }) => {
        // The checks stop at the first gap, before anything is sent. loadReasons preselects the
        // first reason, so a missing one points to an empty list. Pictures are not checked, as
        // they may be left out.
        const { activeReasonUUID, formData } = state;
        if (!activeReasonUUID) return p.alert('提示', '请选择原因');
        if (!formData.name) return p.alert('提示', '请填写描述');
        // reportOf supplies the description and pictures, with the newest picture's value as
        // image; the reason is added under the name this request uses.
        const report = { ...reportOf(state), applydelete_reason_uuid: activeReasonUUID };
        const reply = await withLoading(p, () => p.app.run('zelapplyd_web.submit_applydelete', report));
        // Ends before the success message and leaves the state untouched, so the member can submit
        // again without retyping.
        if (refused(p, reply)) return undefined;
        // Awaited, so that the delay before leaving starts once the message has been dismissed and
        // not while it is being read.
        await p.showModal({
          title: '提示',
          content: '申请成功，等待管理员审核之后注销账号',
          confirmText: '我知道了',
          showCancel: false,
        });
        return leaveAfter(p, 1000);
      }),
    },
  }),

  createStyles: (pm) => ({
    warning: { flexDirection: 'row', gap: pm(8), margin: pm(10), marginBottom: 0 },
    text: { flex: 1, fontSize: pm(12), lineHeight: pm(18) },
  }),

  // reasons.map needs no null check because the page lists reasons under needs.
  render: ({ state: { reasons, activeReasonUUID, formData, images }, on, set, pm, s, t }) => (
    <FormPage submit="申请注销" onSubmit={on('submit')}>
      <View style={s.warning}>
        <Icon name="warning" size={pm(22)} color={theme.colors.accent} />
        <Txt lines={6} style={s.text}>
          {t(WARNING)}
        </Txt>
      </View>
      <ListCard required title="注销原因">
        <RadioList
          choices={reasons.map(({ uuid, data }) => ({ key: uuid, name: t(data.name) }))}
          value={activeReasonUUID}
          onChange={set('activeReasonUUID')}
        />
        <TextBox
          rows={4}
          value={formData.name}
          placeholder="您的意见和反馈对我们非常重要，有利于我们改善服务。如果您有任何意见或建议，请您在此填写。"
          onChange={set('formData.name')}
        />
        <PictureGrid value={images} onChange={set('images')} />
      </ListCard>
    </FormPage>
  ),
});
