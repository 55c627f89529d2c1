/*
 * Lets a member ask for the account to be closed: it shows the tenant's notice, takes a reason,
 * and sends both the reason and the form's fixed fields after a confirmation. The configuration is
 * loaded at each show, behind the gate that `gatedShow` sets, and the form waits for it. Sending
 * changes nothing in the state, so the text stays in its box afterwards.
 */
import { DisplayRichtext } from '@/api/richtext';
import { BoxedInput } from '@/blocks/components/boxed-input';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import { defineScreen } from '@/frame/define-screen';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto, wait } from '@/frame/guards';
import type { ClosingRequest } from '@/records/account';
import type { TenantConfig } from '@/records/tenant-config';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/**
 * `formData` goes to the server as it stands, so a field added to it is sent too.
 */
interface State {
  formData: ClosingRequest;
  config: TenantConfig | null;
}

/** Where members ask for their account to be closed; the tenant decides. */
export const ScreenAppkelvoralogout = defineScreen<State>()({
  type: '208959',
  needs: ['config'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        formData: { siteuser_id: null, content: '', _resource_uri: 'db.dataset.data?table_name=logout' },
        config: null,
      }),

      onShow: gatedShow(p, ({ dispatch }) => dispatch('loadConfig')),

      loadConfig: loadInto<State>()('config', () => loadConfig(p)),

      submit: busyGuard(async ({ state: { formData } }) => {
        // The checks come in order of cost: an empty reason ends here, a declined question ends at
        // the next line, and only then is a request made.
        if (!formData.content) return p.alert('提示', '请填写申请注销账号的理由');
        if (!(await confirm(p, '是否确认申请注销账号？'))) return;
        // A function and not a running request, so that `withLoading` can start it itself, behind
        // the mask. A refusal ends the action early, without the wait below, so the member can try
        // again at once.
        const apply = () => p.app.run('member_web.apply_logout', { formData });
        if (refused(p, await withLoading(p, apply, { mask: true }))) return;
        toast(p, '申请提交成功');
        // A second tap meanwhile is not meant as a second request.
        await wait(1000);
      }),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1, backgroundColor: theme.colors.card },
    notice: { paddingHorizontal: pm(10) },
    label: { margin: pm(10), marginBottom: 0, fontSize: pm(14), lineHeight: pm(24), fontWeight: 'bold' },
    reason: { margin: pm(10) },
  }),

  // `config` is read without a check for null because `needs` names it. The input writes straight
  // to the path `formData.content`, the same value that `submit` reads, so no action is needed for
  // typing.
  render: ({ state: { config, formData }, on, set, s, pm, t }) => (
    <>
      <Scroll showScrollbar style={s.page}>
        <DisplayRichtext
          value={config.logout_tip}
          contentWidth={pm(300)}
          fontSize={pm(12)}
          style={s.notice}
        />
        <Txt style={s.label}>{t('请填写注销原因')}</Txt>
        <BoxedInput
          containerStyle={s.reason}
          placeholder={t('请在这里输入原因')}
          value={formData.content}
          onChange={set('formData.content')}
        />
      </Scroll>
      <BottomBar>
        <Button color={theme.colors.accent} onClick={on('submit')}>
          提交
        </Button>
      </BottomBar>
    </>
  ),
});
