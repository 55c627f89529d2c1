/*
 * Defines the screen on which a user applies with a name and two pictures of an identity card.
 * Form state, handlers and the button bar come from apply-form; this screen supplies the type, the
 * complaint for each field and the message after sending. It adds the member, whose avatar and
 * nickname head the page. Inputs write into formData by path, and the bar triggers skip or
 * handleApply. An earlier application in applyObject switches the bar to updating and shows its
 * progress under the nickname.
 */
import { View } from 'react-native';

import { ImageRow } from '@/blocks/components/image-row';
import { TextRow } from '@/blocks/components/text-row';
import { FormPage } from '@/blocks/shared/form/form-page';
import { Avatar } from '@/blocks/shared/member/avatar';
import { loadMember } from '@/blocks/shared/member/member';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { confirm } from '@/frame/dialogs';
import { gatedShow, loadInto, loadMissing } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Certification } from '@/records/certification';
import type { MemberRecord, SiteUser } from '@/records/member';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

import { applyActions, ApplyBar, ApplyHeading, applyState, type ApplyState } from './apply-form';

interface State extends ApplyState {
  member: MemberRecord | null;
}

export const ScreenAppkelvorauserapply = defineScreen<State>()({
  type: '275042',
  needs: ['formData'],

  // loadMissing pairs a state field with the name of the action that fills it. The names are plain
  // strings, so renaming loadMember means changing it there too; loadForm has to be among the
  // actions that applyActions returns.
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The spread copies only the top level of applyState. Objects nested in it stay shared with
      // that constant, so they have to be replaced, not mutated.
      onCreateState: () => ({ ...applyState, member: null }),

      onShow: gatedShow(p, loadMissing<State>({ formData: 'loadForm', member: 'loadMember' })),
      loadMember: loadInto<State>()('member', () => loadMember(p, 'member_web')),

      ...applyActions(p, {
        type: 'user',
        complaints: {
          name: '请填写正确的姓名！',
          image: '请上传身份证前照！',
          license_image: '请上传身份证后照！',
        },
        // Passed as a function, so the dialog opens only when applyActions calls it.
        tellSent: () => confirm(p, '申请提交成功，请等待审核通过，审核通过前可以继续修改提交信息'),
      }),
    },
  }),

  // The negative margin pulls the card 25 up over the coloured band. The band's bottom padding of
  // 40 leaves 15 between its content and the card, so the two numbers belong together.
  createStyles: (pm) => ({
    card: { marginTop: -pm(25) },
    label: { width: pm(88) },
    typed: { textAlign: 'right' },
    uploaded: { justifyContent: 'flex-end' },
  }),

  // The inputs read formData.name and its siblings without a null check, so formData must be
  // loaded before this runs; `needs` names that field.
  render: ({ state: { formData, applyObject, member }, on, set, s, t }) => {
    // `as const` keeps mode the literal 'input' when the object is spread into the rows; otherwise
    // its type would widen to string.
    const row = { mode: 'input', required: true, labelStyle: s.label } as const;
    return (
      <FormPage
        bar={<ApplyBar isUpdate={Boolean(applyObject)} onSkip={on('skip')} onApply={on('handleApply')} />}
      >
        <Applicant person={member?.data.siteuser_id__toone} application={applyObject?.data} />
        <ListCard style={s.card}>
          <ApplyHeading />
          <TextRow
            {...row}
            label={t('姓名')}
            placeholder={t('请输入真实姓名')}
            valueInputStyle={s.typed}
            value={formData.name}
            onChange={set('formData.name')}
          />
          <ImageRow
            {...row}
            label={t('身份证前照')}
            placeholder={t('请上传身份证前照')}
            pickerStyle={s.uploaded}
            value={formData.image}
            onChange={set('formData.image')}
          />
          <ImageRow
            {...row}
            label={t('身份证后照')}
            placeholder={t('请上传身份证后照')}
            pickerStyle={s.uploaded}
            value={formData.license_image}
            onChange={set('formData.license_image')}
          />
        </ListCard>
      </FormPage>
    );
  },
});

/**
 * Partial makes the lookup of an unlisted state undefined in the types as well, and Applicant
 * drops such a value.
 */
const states: Partial<Record<string, string>> = { open: '申请中', done: '申请成功', closed: '申请失败' };

interface ApplicantProps {
  person?: SiteUser | null;
  application?: Certification;
}

/** Who applies, and how far an earlier application has come. */
function Applicant({ person, application }: ApplicantProps) {
  // Person is absent until the member has loaded, and the band is then drawn without a name. The
  // state line joins what is there: 'closed' with the response 'X' reads 申请失败 X, while 'open'
  // without a response reads just 申请中.
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.band}>
      <Avatar source={person?._display_avatar} size={50} />
      <View style={s.words}>
        <Txt lines={1} style={s.name}>
          {person?._display_nickname}
        </Txt>
        {application && (
          <Txt style={s.state}>
            {[states[application.apply_state], application.apply_response].filter(Boolean).map(t).join(' ')}
          </Txt>
        )}
      </View>
    </View>
  );
}

/**
 * The gradient is spread in last, so its keys win over equal ones above it.
 */
const useStyles = partStyles((pm) => ({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(12),
    minHeight: pm(120),
    paddingTop: pm(15),
    paddingHorizontal: pm(20),
    paddingBottom: pm(40),
    ...gradient('135deg', ...theme.accentGradient),
  },
  words: { flex: 1, gap: pm(5) },
  name: { fontSize: pm(15), fontWeight: 'bold', color: '#ffffff' },
  state: { fontSize: pm(11), lineHeight: pm(16), color: '#ffffff' },
}));
