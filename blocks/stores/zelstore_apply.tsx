/*
 * Draws the store application in one of two ways: the outcome of the review for an application the
 * server knows, or the three-step form for a new one or one being changed. The form shows one step
 * at a time inside a FormPage, with StepBar below it and the category sheet in a popup beside it.
 * Plain fields are written straight to the state through `set`. Choices that touch several fields
 * or need a check go through the store's actions by way of `on`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { FormEditor } from '@/blocks/components/form-editor';
import { FormPage, SendButton } from '@/blocks/shared/form/form-page';
import { PhotoField } from '@/blocks/shared/form/photo-field';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { StoreType } from '@/records/store';
import type { StoreApplication } from '@/records/store-application';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Popup } from '@/toolkit/views/popup';
import { Txt } from '@/toolkit/views/text';

import { CategorySheet } from './category-sheet';
import { StoreInfoCard } from './store-info-card';
import { storeApplicationStore, type State } from './zelstore_apply.store';

/**
 * render reads formData without a null check and relies on its being listed under `needs`. The
 * three lists of choices are left out there, because the outcome of a review can be shown without
 * them.
 */
export const ScreenAppkelvorazelstoreapply = defineScreen<State>()({
  type: '538550',
  needs: ['formData'],
  workflowStoreOptionsFactory: storeApplicationStore,

  createStyles: (pm) => ({
    title: { marginTop: pm(15), marginLeft: pm(15), fontSize: pm(14), fontWeight: 'bold' },
    label: { width: pm(115) },
  }),

  render: ({ state, on, set, s, t }) => {
    const { formData, item, activeStep, typeChoices, deliveryTypes, categoryChoices } = state;
    // Must come before the check of the lists: a member who only wants to read the outcome should
    // not be stopped by a list that failed to load. A first application has no item and goes
    // straight on to the form.
    if (item && !state.is_edit) return <ReviewState application={item.data} onChange={on('changeToEdit')} />;
    // Only a list that is still null counts as not loaded. An empty one passes, and the form then
    // shows no choices for it.
    if (!typeChoices || !deliveryTypes || !categoryChoices) return <NotLoaded />;
    return (
      <>
        <FormPage
          // Each step begins at its top.
          key={activeStep}
          bar={
            <StepBar
              step={activeStep}
              hasType={Boolean(formData.type_uuid)}
              onBack={on('prevStep')}
              onNext={on('nextStep')}
              onSubmit={on('submitCreate')}
            />
          }
        >
          {activeStep === 1 && (
            <>
              <Txt style={s.title}>{t('店铺类型')}</Txt>
              {typeChoices.map((type) => (
                <TypeCard
                  key={type.id}
                  type={type.data}
                  isChosen={type.uuid === formData.type_uuid}
                  onClick={on('selectType', type)}
                />
              ))}
            </>
          )}
          {activeStep === 2 && (
            <>
              <StoreInfoCard
                application={formData}
                categories={categoryChoices}
                deliveries={deliveryTypes}
                onText={(field) => set(`formData.${field}`)}
                onCategory={on('openPop')}
                onRegion={on('selectPosition')}
              />
              {Boolean(formData.infoform?.fields?.length) && (
                <ListCard title="其他资料">
                  <FormEditor
                    form={formData.infoform}
                    value={formData.infoformdata}
                    labelStyle={s.label}
                    onChange={set('formData.infoformdata')}
                  />
                </ListCard>
              )}
            </>
          )}
          {activeStep === 3 && (
            <>
              <PhotoCard
                title="门脸图片"
                hint="建议上传带有招牌信息的门脸图片，并提供左右邻居商户或环境图，方便用户找店"
              >
                <PhotoField
                  label="上传门脸图片"
                  icon="store"
                  image={formData.image}
                  fop="e,760,371"
                  width={280}
                  height={137}
                  onChange={set('formData.image')}
                />
              </PhotoCard>
              <PhotoCard title="营业执照" hint="请上传店铺的最新执照">
                <PhotoField
                  label="上传营业执照"
                  icon="document"
                  image={formData.license_image}
                  fop="e,760,457"
                  width={280}
                  height={168}
                  onChange={set('formData.license_image')}
                />
              </PhotoCard>
            </>
          )}
        </FormPage>
        <Popup value={state.showPop} onValueChange={set('showPop')}>
          <CategorySheet
            categories={categoryChoices}
            marked={state.selectCategory}
            onMark={set('selectCategory')}
            onTake={on('selectCategory')}
          />
        </Popup>
      </>
    );
  },
});

interface TypeProps {
  type: StoreType;
  /**
   * Found by the caller, which compares uuids, so at most the cards of one uuid are highlighted.
   */
  isChosen: boolean;
  onClick: Handler;
}

/**
 * Holds no choice of its own. The caller has already bound the type to onClick, and the tap comes
 * back as a new isChosen once selectType has changed the form.
 */
function TypeCard({ type, isChosen, onClick }: TypeProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <ListCard style={[s.type, isChosen && s.chosen]} onClick={onClick}>
      <Picture source={qiniu(type.image, 'e,120,120')} style={s.typePicture} />
      <View style={s.typeWords}>
        <Txt lines={1} style={s.typeName}>
          {t(type.name)}
        </Txt>
        <Txt lines={2} style={s.hint}>
          {t(type.summary)}
        </Txt>
      </View>
      {isChosen && (
        <View style={s.badge}>
          <Icon name="check" size={pm(12)} color="#ffffff" />
        </View>
      )}
    </ListCard>
  );
}

function PhotoCard({ title, hint, children }: { title: string; hint: string; children: ReactNode }) {
  const { t } = usePage();
  // useStyles is called within the markup, which keeps to the rules of hooks because it runs on
  // each render, after usePage. Putting it behind a condition would break that.
  return (
    <ListCard title={title}>
      <Txt style={useStyles().hint}>{t(hint)}</Txt>
      {children}
    </ListCard>
  );
}

interface BarProps {
  /**
   * From 1 to 3. Step 1 has only a way forward, step 2 a way back and one forward, and step 3 a
   * way back and the sending.
   */
  step: number;
  /**
   * Changes the wording of step 1, not what the button does: without a type, onNext answers with
   * the complaint that one must be chosen.
   */
  hasType: boolean;
  onBack: Handler;
  onNext: Handler;
  /**
   * Takes the place of onNext at step 3, where there is no further step and the final checks are
   * due.
   */
  onSubmit: Handler;
}

/** Leads on once all files are stored: one that arrived later would undo what has been answered since. */
const StepBar = ({ step, hasType, onBack, onNext, onSubmit }: BarProps) => (
  <BottomBar height={55}>
    {step === 1 && <SendButton onClick={onNext}>{hasType ? '下一步' : '请先选择店铺类型'}</SendButton>}
    {step > 1 && (
      <Button look="soft" color={theme.colors.text} width={140} onClick={onBack}>
        {step === 2 ? '选择店铺类型' : '上一步'}
      </Button>
    )}
    {step === 2 && (
      <SendButton width={150} onClick={onNext}>
        继续完善资料
      </SendButton>
    )}
    {step === 3 && (
      <SendButton width={150} onClick={onSubmit}>
        提交审核
      </SendButton>
    )}
  </BottomBar>
);

/**
 * What ReviewState shows for one state of the review.
 */
interface Outcome {
  icon: IconName;
  color: string;
  title: string;
  /**
   * Left out where the words depend on the application; the reason for the refusal is then shown
   * instead.
   */
  text?: string;
  /**
   * The label of the button that asks to reopen the application for changes.
   */
  change: string;
}

/**
 * Keyed by apply_state. The Partial type makes each lookup possibly undefined, so a state without
 * an entry has to be handled by the reader. Only `refuse` lacks a text, because its reason comes
 * from the application.
 */
const outcomes: Partial<Record<string, Outcome>> = {
  tocheck: {
    icon: 'clock',
    color: '#ff6600',
    title: '资料审核中',
    text: '请耐心等待审核，如有疑问请联系客服',
    change: '更改信息',
  },
  success: {
    icon: 'circle-check',
    color: '#07c160',
    title: '已通过审核',
    text: '您的申请已通过审核',
    change: '更改信息',
  },
  refuse: { icon: 'alert', color: theme.colors.accent, title: '您的申请未通过', change: '重新提交' },
};

/** How far the application has come. */
function ReviewState({ application, onChange }: { application: StoreApplication; onChange: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  const outcome = outcomes[application.apply_state];
  // An apply_state other than tocheck, success or refuse draws nothing, and so offers no button to
  // change the application either.
  if (!outcome) return null;
  // An empty refuse_reason passes through && as '' and never gets the label. With "营业执照已过期" the
  // line reads "未通过原因：营业执照已过期".
  const reason = application.refuse_reason && labelled('未通过原因：', application.refuse_reason);
  // The fixed text wins, so a reason still stored from an earlier refusal does not show while the
  // state is tocheck or success. For a refusal without a reason the result is '', and the line
  // below the title is left out.
  const text = outcome.text ?? reason;
  return (
    <View style={s.review}>
      <Icon name={outcome.icon} size={pm(60)} color={outcome.color} />
      <Txt style={s.reviewTitle}>{t(outcome.title)}</Txt>
      {text !== '' && <Txt style={s.reviewText}>{t(text)}</Txt>}
      <Button width={120} onClick={onChange}>
        {outcome.change}
      </Button>
    </View>
  );
}

/**
 * `type` always has a border one unit wide in the card's own colour, and `chosen` changes only
 * that colour, so a card keeps its size when it is chosen. The badge is placed absolutely in the
 * top right corner for the same reason: it takes no room from the words.
 */
const useStyles = partStyles((pm) => ({
  type: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderColor: theme.colors.card },
  chosen: { borderColor: '#ff6600' },
  typePicture: { width: pm(40), height: pm(40), borderRadius: pm(6) },
  typeWords: { flex: 1, gap: pm(4) },
  typeName: { fontSize: pm(13), fontWeight: 'bold' },
  hint: { fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: pm(3),
    borderTopRightRadius: pm(9),
    borderBottomLeftRadius: pm(9),
    backgroundColor: '#ff6600',
  },

  review: { alignItems: 'center', gap: pm(12), paddingTop: pm(90), paddingHorizontal: pm(30) },
  reviewTitle: { fontSize: pm(16), fontWeight: 'bold' },
  reviewText: { fontSize: pm(12), lineHeight: pm(18), color: theme.colors.quiet, textAlign: 'center' },
}));
