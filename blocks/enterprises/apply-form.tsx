import { SendButton } from '@/blocks/shared/form/form-page';
import { firstComplaint } from '@/blocks/shared/form/missing-answers';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { defineActions } from '@/frame/define-store';
import { confirm, refused, withLoading } from '@/frame/dialogs';
import { formActions } from '@/frame/form-actions';
import { busyGuard } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Certification } from '@/records/certification';
import type { ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Txt } from '@/toolkit/views/text';

/** What the applications of enterprises and of persons have in common. */
export interface ApplyState {
  formData: Certification | null;
  /** The application of this kind that the server had when the page opened; null before the first one. */
  applyObject: ServerRecord<Certification> | null;
}

export const applyState: ApplyState = { formData: null, applyObject: null };

const newApplication: Omit<Certification, 'type'> = {
  siteuser_id: null,
  name: '',
  image: '',
  description: '',
  apply_state: 'open',
  contact_name: '',
  contact_mobile: '',
  address: '',
  xregion: {},
  xposition: {},
  position: '121.475461,31.228379',
  license_image: '',
  license_file: '',
  store_category_uuid: null,
  delivery_type: 'platform',
  _resource_uri: 'db.dataset.data?table_name=store_apply',
};

interface Options {
  type: Certification['type'];
  /** What is said of a field that is not filled, in the order of the check. */
  complaints: Partial<Record<keyof Certification, string>>;
  /** Tells that the first application has come. True when the member has agreed and may leave. */
  tellSent: () => Promise<boolean>;
}

export const applyActions = (p: ZovurVuqProxy, { type, complaints, tellSent }: Options) =>
  defineActions<ApplyState>()({
    ...formActions<ApplyState>()(async ({ commit }) => {
      const { status, object } = await p.app.run('store_apply_web.get_apply_object');
      if (status === 'error') return undefined;
      // Members have one application: as a person's, it says nothing of their enterprise.
      const applyObject = object?.data.type === type ? object : null;
      commit('setState', { 'state.applyObject': applyObject });
      return applyObject?.data ?? { ...newApplication, type };
    }),

    handleApply: busyGuard(async ({ state: { formData, applyObject } }) => {
      const complaint = firstComplaint(formData!, complaints);
      if (complaint) return p.alert('提示', complaint);
      const send = () => p.app.run('store_apply_web.create_or_update_apply', { formData: formData! });
      const reply = await withLoading(p, send);
      if (refused(p, reply)) return;
      if (applyObject) await confirm(p, '申请更新成功，请等待审核通过，审核通过前可以继续修改提交信息');
      else if (await tellSent()) p.navigateBack();
    }),

    skip: () => p.navigateBack(),
  });

export function ApplyHeading() {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Txt style={s.heading}>
      {t('填写申请信息')}
      <Txt style={s.hint}> {t('(提交之后需要审核)')}</Txt>
    </Txt>
  );
}

interface BarProps {
  /** There is an application already. */
  isUpdate: boolean;
  onSkip: Handler;
  onApply: Handler;
}

export const ApplyBar = ({ isUpdate, onSkip, onApply }: BarProps) => (
  <BottomBar>
    <Button look="soft" width={120} onClick={onSkip}>
      暂不认证
    </Button>
    <SendButton width={170} onClick={onApply}>
      {isUpdate ? '更新认证信息' : '立即认证'}
    </SendButton>
  </BottomBar>
);

const useStyles = partStyles((pm) => ({
  heading: { fontSize: pm(13), fontWeight: 'bold' },
  hint: { fontSize: pm(11), fontWeight: 'normal', color: theme.colors.quiet },
}));
