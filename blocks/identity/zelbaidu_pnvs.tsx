/*
 * Verifies a person by whichever check the server's configuration names. The check picks a list of
 * fields, and that one list decides which rows are drawn, which are validated and which are sent.
 * Configuration and member load side by side on show, and the gate sends away whoever is verified
 * already. The button then reports the first invalid field, or sends the details and leaves on
 * success.
 */
import { isFilled } from '@/blocks/shared/form/missing-answers';
import { defineScreen } from '@/frame/define-screen';
import { leaveAfter, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import type { IdentityCheck, PersonalDetails } from '@/records/identity';
import type { Operations } from '@/records/operations';

import { HeroCard, LabelInput, verifiedGate, type VerifiedState } from './verification';

type Field = keyof PersonalDetails;

interface State extends VerifiedState {
  formData: PersonalDetails;
  /**
   * Its pnvs_type chooses the check, so there are no rows to draw before it is there.
   */
  config: ReturnType<Operations['zelbaidu_zelconf.get']> | null;
}

/** In the order in which they are looked at, which is not that of the rows. */
const fields: Record<Field, { label: string; isValid: (text: string) => boolean }> = {
  name: { label: '姓名', isValid: isFilled },
  idNum: { label: '身份证号', isValid: (text) => /^\d{17}[\dxX]$/.test(text) },
  cardNo: { label: '银行卡号', isValid: isFilled },
  mobile: { label: '手机号', isValid: (text) => /^1\d{10}$/.test(text) },
};

/** The rows of each check. */
const rows: Partial<Record<string, Field[]>> = {
  mobile_idcard: ['mobile', 'idNum'],
  mobile_name: ['name', 'mobile'],
  idcard_three: ['name', 'mobile', 'idNum'],
  bank_three: ['name', 'idNum', 'cardNo'],
  bank_four: ['name', 'mobile', 'idNum', 'cardNo'],
} satisfies Record<IdentityCheck, Field[]>;

export const ScreenAppkelvorazelbaidupnvs = defineScreen<State>()({
  type: '538636',
  needs: ['config', 'member'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        formData: { name: '', mobile: '', idNum: '', cardNo: '' },
        config: null,
        member: null,
      }),

      onShow: gatedShow(p, ({ dispatch }) => Promise.all([dispatch('loadConfig'), dispatch('loadMember')])),

      loadConfig: loadInto<State>()('config', async () => {
        // An error reply is still an object, and stored as it is it would pass for a
        // configuration.
        const config = await p.app.run('zelbaidu_zelconf.get');
        return config.status === 'error' ? undefined : config;
      }),

      loadMember: verifiedGate(p),

      identify: busyGuard(async ({ state: { config, formData } }) => {
        // The button is drawn only with the form, and the form needs the configuration, so it is
        // there by now.
        const check = config!.data?.pnvs_type;
        const asked = check && rows[check];
        if (!asked) return;
        // Filtering the keys of fields, not the rows, gives the order of checking: for bank_four
        // name, idNum, cardNo, mobile, although the phone is the second row on the page.
        const inOrder = (Object.keys(fields) as Field[]).filter((field) => asked.includes(field));
        const wrong = inOrder.find((field) => !fields[field].isValid(formData[field]));
        // One complaint at a time, and nothing is sent until every field that was asked for
        // passes.
        if (wrong) return p.alert('提示', `请输入${fields[wrong].label}`);
        // Leaves out what the check does not ask for: idcard_three sends name, idNum and mobile,
        // but not the empty cardNo.
        const details = Object.fromEntries(inOrder.map((field) => [field, formData[field]]));
        // The check is part of the operation's name, as in zelbaidu_pnvs.idcard_three, so the keys
        // of rows have to match those names.
        const reply = await withLoading(p, () => p.app.run(`zelbaidu_pnvs.${check}`, details));
        if (refused(p, reply, '操作错误(action25)')) return;
        toast(p, '认证成功');
        await leaveAfter(p, 1000);
      }),
    },
  }),

  render: ({ state: { config, formData }, on, set }) => (
    <HeroCard
      title="实名认证"
      note="实名仅用于您是否为真人用户，不会对信息做任何采集与保留，请放心使用。"
      onVerify={on('identify')}
    >
      {rows[config.data?.pnvs_type ?? '']?.map((field) => (
        <LabelInput
          key={field}
          label={fields[field].label}
          placeholder={`请填写${fields[field].label}`}
          value={formData[field]}
          onChange={set(`formData.${field}`)}
        />
      ))}
    </HeroCard>
  ),
});
