/*
 * Lets a member file a new project or apply for an existing one, with amounts, shares and proof
 * pictures. Loading fetches the member and, if the query has a uuid, the project, and builds
 * formData from both. Inputs write their values into formData, and submit turns the amounts into
 * numbers, checks them and sends. Whether item is set decides how: an existing project is changed
 * by its id, a new one goes through runCostly. After a success the page gives way to the project's
 * detail page.
 */
import { View } from 'react-native';

import { BoxedInput } from '@/blocks/components/boxed-input';
import { toMediaEntry } from '@/blocks/components/field-values';
import { FormPage } from '@/blocks/shared/form/form-page';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { ListCard } from '@/blocks/shared/page/cards';
import { amountOf } from '@/blocks/shared/values/amount';
import { fileFacts } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast, withLoading } from '@/frame/dialogs';
import { formActions } from '@/frame/form-actions';
import { busyGuard, gatedShow } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { runCostly } from '@/frame/run-costly';
import type { Tap } from '@/frame/types';
import type { MediaEntry } from '@/records/media';
import type { ProjectForm, ProjectRecord, ShareRow } from '@/records/project';
import type { UploadData } from '@/records/stored-file';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

interface State {
  formData: ProjectForm | null;
  /** The project that is being changed; null for a new one. */
  item: ProjectRecord | null;
}

/**
 * The base for new and changed projects alike. Spreading copies the top level only, so the arrays
 * in here are shared between forms and must be replaced, never changed in place, as changeShare
 * and changeImages do.
 */
const newProject: ProjectForm = {
  name: '',
  member_uuid: null,
  siteuser_id: null,
  member_uuids: [],
  exp: 0,
  con: 0,
  money: 0,
  state: 'nosuccess',
  list: [],
  images: [],
  _resource_uri: 'db.dataset.data?table_name=project',
};

const LEADER = '项目负责人';

/**
 * Gives the order of the columns and also decides which of several wrong amounts is named first.
 */
const amounts = [
  { field: 'exp', name: '技能值' },
  { field: 'con', name: '贡献值' },
  { field: 'money', name: '红包' },
] as const;

/** What keeps the form from being sent. */
function complaint(form: ProjectForm) {
  // Expects amounts that submit has already converted: null then marks one that could not be read.
  // The first problem found is the one reported, so the order of the checks is what the member
  // sees.
  if (!form.name) return '请填写正确的项目说明/编号！';
  const wrong = amounts.find(({ field }) => form[field] === null);
  if (wrong) return `请填写正确的${wrong.name}！`;
  if (amounts.every(({ field }) => form[field] === 0)) return '技能值、贡献值、红包不能同时为0';
  // A share that cannot be read becomes Infinity and fails like one that is too large. With "150"
  // the form is held back; "60" and 100 pass.
  if (form.list.some(({ proportion }) => (amountOf(proportion) ?? Infinity) > 100))
    return '比例应为0到100之间的数字';
  return undefined;
}

export const ScreenAppkelvoraprojectdividends = defineScreen<State>()({
  type: '521568',
  needs: ['formData'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ formData: null, item: null }),

      onShow: gatedShow(p, ({ dispatch }) => dispatch('loadForm')),

      ...formActions<State>()(async ({ commit }) => {
        const { uuid } = p.query;
        // Both requests run at once. Without a uuid the second entry is plain undefined, which
        // Promise.all passes through.
        const [member, project] = await Promise.all([
          p.app.run('member_web.get_create_member'),
          uuid ? p.app.run('project_web.detail', { uuid }) : undefined,
        ]);
        const { object: applicant } = member;
        if (!applicant) return undefined;
        // The share table starts anew at each load, with the applicant as leader at 100 percent.
        // For an existing project it is spread last and so replaces the list stored there.
        const list = [{ type: LEADER, name: applicant.data.name, proportion: 100 }];
        if (!project) return { ...newProject, member_uuid: applicant.uuid, list };
        const { object: item } = project;
        if (!item) {
          p.alert('提示', '未查询到项目详细！');
          return undefined;
        }
        // Set before the form is returned, so that submit already finds the project when the form
        // appears.
        commit('setState', { 'state.item': item });
        // Stored amounts may be null, and a null would be spread over the zeros of newProject.
        // Hence they are set once more after item.data, as are the pictures, which are brought
        // into the form for uploads.
        const { exp, con, money, images } = item.data;
        return {
          ...newProject,
          ...item.data,
          exp: exp ?? 0,
          con: con ?? 0,
          money: money ?? 0,
          images: (images ?? []).map(fileFacts) as UploadData[],
          list,
        };
      }),

      changeShare({ state, commit }, { context: { eventData: row }, data: proportion }: Tap<number, string>) {
        // Builds a new list in which the edited row alone is a new object. The share stays as
        // typed; complaint reads its number later.
        const list = state.formData?.list.map((share, index) =>
          index === row ? { ...share, proportion } : share,
        );
        commit('setState', { 'state.formData.list': list });
      },

      changeImages({ commit }, { data: pictures }: Tap<undefined, MediaEntry[]>) {
        // The grid shows the pictures in reverse, so they are turned back here. Stored as a, b,
        // they are shown as b, a; if the grid returns c, b, a, the form keeps a, b, c. map makes a
        // new array, so reverse does not touch the one handed in.
        commit('setState', { 'state.formData.images': pictures.map(({ data }) => data!).reverse() });
      },

      submit: busyGuard(async ({ state: { formData, item } }) => {
        // An emptied input counts as 0 and not as a wrong amount: "" || 0 gives 0, while a text
        // such as "12.9" goes to amountOf as it is.
        const { exp, con, money } = formData!;
        const application = {
          ...formData!,
          exp: amountOf(exp || 0),
          con: amountOf(con || 0),
          money: amountOf(money || 0),
        };
        // Checks the converted copy, since formData may still hold the text of the inputs.
        const missing = complaint(application);
        if (missing) return p.alert('提示', missing);
        // The id ties the call to the existing record, so that it is this project that gets
        // changed.
        const change = (id: number) => p.app.run('project_web.submit', { id, formData: application });
        // A second new one would bring its shares once more.
        const reply = item
          ? await withLoading(p, () => change(item.id), { mask: true })
          : await runCostly(p, 'project_web.submit', { formData: application });
        // With no reply or a refused one, the form stays as it is, ready for another try.
        if (!reply || refused(p, reply)) return;
        toast(p, '提交项目审核成功');
        // Taken from the reply, because a new project has no uuid in the page query.
        const { uuid } = reply.object;
        // A member who has left the page in the meantime is not pulled away from where they are.
        if (p.isFocused()) p.app.goToPappUrl('projectdetail', { uuid }, { redirectTo: true });
      }),
    },
  }),

  createStyles: (pm) => ({
    line: { flexDirection: 'row', gap: pm(8) },
    column: { flex: 1, gap: pm(6) },
    label: { fontSize: pm(11), textAlign: 'center', color: theme.colors.quiet },
    amount: { paddingHorizontal: pm(4), fontSize: pm(11), textAlign: 'center' },
    heading: { marginTop: pm(6), fontSize: pm(12), fontWeight: 'bold' },
  }),

  // Pictures go to the grid in reverse, and changeImages turns them back; the two must stay a
  // pair. The setters store what is typed, which is why submit converts the amounts.
  render: ({ state: { formData }, on, set, s, t }) => (
    <FormPage submit="提交申请" onSubmit={on('submit')}>
      <ListCard required title="项目说明">
        <BoxedInput value={formData.name} onChange={set('formData.name')} />
      </ListCard>
      <ListCard required title="项目分成">
        <View style={s.line}>
          {amounts.map(({ field, name }) => (
            <View key={field} style={s.column}>
              <Txt style={s.label}>{t(name)}</Txt>
              <BoxedInput
                type="digit"
                value={formData[field]}
                placeholder={t(`申请的${name}`)}
                valueInputStyle={s.amount}
                onChange={set(`formData.${field}`)}
              />
            </View>
          ))}
        </View>
        <Txt style={s.heading}>{t('项目分成（与项目负责人商定比例）')}</Txt>
        <ShareTable shares={formData.list} onChange={(row) => on('changeShare', row)} />
      </ListCard>
      <ListCard title="上传凭证（非必填项）">
        <PictureGrid
          value={formData.images.map(toMediaEntry).reverse()}
          choice={{ zovurAccept: 'ImagePicker:Images' }}
          onChange={on('changeImages')}
        />
      </ListCard>
    </FormPage>
  ),
});

/**
 * Called with the index of a row, onChange returns the handler for that row's input.
 */
interface TableProps {
  shares: ShareRow[];
  onChange: (row: number) => (proportion: string) => void;
}

/**
 * The index will do as key, since rows are neither added, removed nor moved here; only their
 * proportion changes.
 */
function ShareTable({ shares, onChange }: TableProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View>
      <View style={[s.row, s.head]}>
        {['名称', '编码', '比例(%)'].map((name) => (
          <Txt key={name} style={s.cell}>
            {t(name)}
          </Txt>
        ))}
      </View>
      {shares.map((share, index) => (
        <View key={index} style={s.row}>
          <Txt style={s.cell}>{t(share.type)}</Txt>
          <Txt style={s.cell}>{share.name}</Txt>
          <View style={[s.cell, s.share]}>
            <BoxedInput
              type="number"
              value={share.proportion}
              containerStyle={s.proportion}
              onChange={onChange(index)}
            />
            <Txt style={s.percent}>%</Txt>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Head and rows are laid out separately. Their columns line up because every cell has flex 1, so a
 * cell with a width of its own would break the table.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: pm(40) },
  head: { minHeight: pm(28), borderRadius: pm(5), backgroundColor: '#f8f8f8' },
  cell: { flex: 1, fontSize: pm(11), textAlign: 'center' },
  share: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: pm(4) },
  proportion: { width: pm(50) },
  percent: { fontSize: pm(11) },
}));
