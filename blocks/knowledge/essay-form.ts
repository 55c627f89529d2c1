import { loadMember, memberKind } from '@/blocks/shared/member/member';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import { amountOf } from '@/blocks/shared/values/amount';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { defineActions } from '@/frame/define-store';
import { loadInto } from '@/frame/guards';
import type { Tap } from '@/frame/types';
import type { EssayCategory, EssayForm, KnowledgeHint } from '@/records/knowledge';
import type { MemberRecord } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import type { UploadData } from '@/records/stored-file';
import type { TenantConfig } from '@/records/tenant-config';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

type EssayProduct = NonNullable<EssayForm['essayp']>;

/** What the forms of a new work and of a stored one have in common. */
export interface EssayFormState {
  formData: EssayForm | null;
  member: MemberRecord | null;
  config: TenantConfig | null;
  essay_products: EssayProduct[] | null;
  essay_categorys: ServerRecord<EssayCategory>[] | null;
  /** The row that is typed into, among the authors or the knowledge. */
  index: number | null;
  /** Suggested authors. */
  memberlist: Pick<ServerRecord<{ name: string }>, 'id' | 'data'>[];
  /** Suggested knowledge. */
  essaylist: KnowledgeHint[];
  /** How much of an upload is through, in percent. Null without one, or when the member has put its pop-up away. */
  progress: number | null;
}

export const essayFormState = (): Omit<EssayFormState, 'formData'> => ({
  member: null,
  config: null,
  essay_products: null,
  essay_categorys: null,
  index: null,
  memberlist: [],
  essaylist: [],
  progress: null,
});

type FileField = 'images' | 'video' | 'urllist';
type NameField = 'list' | 'essay_list';

export const isEnterprise = ({ member }: Pick<EssayFormState, 'member'>) => memberKind(member).enterprise;

/** As the server calls the two. An enterprise that the member does not own counts too. */
export const essayTypeOf = ({ member }: EssayFormState): EssayForm['essaytype'] =>
  member?.data.enterprise_uuid__toone ? 'enterprise' : 'user';

/** Only some categories ask for a price. */
export const priceComplaint = ({ essayc, price }: EssayForm) =>
  essayc?.data.is_pay && amountOf(price) === null ? '请填写正确的价格！' : undefined;

/** Whether the form can be sent. */
export const isComplete = ({ essayp, essayc, image, images, video }: EssayForm) =>
  Boolean(essayp && essayc && image !== NO_IMAGE && images.length + video.length);

const withName = (form: EssayForm, field: NameField, index: number, name: string): EssayForm => ({
  ...form,
  [field]: form[field].map((row, at) => (at === index ? { ...row, name } : row)),
});

/** A lost reply suggests nothing: it is no reason to disturb somebody who types. */
async function suggested<H>(reply: Promise<{ objects?: H[] }>) {
  try {
    return (await reply).objects ?? [];
  } catch {
    return [];
  }
}

export const essayFormActions = (p: ZovurVuqProxy, { isNew }: { isNew: boolean }) => {
  const load = loadInto<EssayFormState>();
  return defineActions<EssayFormState>()({
    loadMember: load('member', () => loadMember(p, 'member_web')),
    loadConfig: load('config', () => loadConfig(p)),

    loadProducts: load('essay_products', async () => {
      const { objects } = await p.app.run('essay_product_category_web.list');
      return objects.map(({ uuid, data }) => ({ uuid, name: data.name }));
    }),

    loadCategorys: load('essay_categorys', async (state) => {
      const own = { type: isEnterprise(state) ? 'enterprise' : 'user' } as const;
      const { objects } = await p.app.run('essay_category.list', isNew ? own : {});
      return objects;
    }),

    chooseProduct({ state, commit }, { data: uuid }: Tap<undefined, string>) {
      commit('setState', {
        'state.formData.essayp_uuid_uuid': uuid,
        'state.formData.essayp': state.essay_products!.find((product) => product.uuid === uuid),
      });
    },

    chooseCategory({ state, commit }, { data: uuid }: Tap<undefined, string>) {
      commit('setState', {
        'state.formData.essay_category_uuid': uuid,
        'state.formData.essayc': state.essay_categorys!.find((category) => category.uuid === uuid),
      });
    },

    addFiles({ state, commit }, { context, data }: Tap<FileField, UploadData[]>) {
      const form = state.formData!;
      const field = context.eventData;
      commit('setState', { 'state.formData': { ...form, [field]: [...form[field], ...data] } });
    },

    addRow({ state, commit }, { context: { eventData: field } }: Tap<NameField | 'models'>) {
      const form = state.formData!;
      const row = field === 'models' ? '' : { name: '', proportion: 0 };
      commit('setState', { 'state.formData': { ...form, [field]: [...(form[field] ?? []), row] } });
    },

    /** What was suggested goes too, for the rows below move up. */
    removeEntry({ state, commit }, { context, data }: Tap<FileField | NameField | 'models', number>) {
      const form = state.formData!;
      const field = context.eventData;
      const others = (form[field] ?? []).filter((_, index) => index !== data);
      commit('setState', { 'state.formData': { ...form, [field]: others }, 'state.index': null });
    },

    async typeName(
      { state, commit, dispatch },
      { context, data }: Tap<NameField, { index: number; text: string }>,
    ) {
      const field = context.eventData;
      commit('setState', {
        'state.formData': withName(state.formData!, field, data.index, data.text),
        'state.index': data.index,
        // Authors and knowledge share the place, so what was suggested for the others would show at a row of theirs.
        ...(field === 'list' ? { 'state.essaylist': [] } : { 'state.memberlist': [] }),
      });
      await dispatch(field === 'list' ? 'suggestAuthors' : 'suggestKnowledge');
    },

    suggestAuthors: load('memberlist', ({ formData, index }) =>
      suggested(p.app.run('project_web.name', { name: formData!.list[index!]!.name })),
    ),
    suggestKnowledge: load('essaylist', ({ formData, index }) => {
      const { essay_list } = formData!;
      const { name } = essay_list[index!]!;
      return suggested(p.app.run('project_web.essayname', isNew ? { name, essay_list } : { name }));
    }),

    takeName({ state, commit }, { context, data: name }: Tap<NameField, string>) {
      commit('setState', {
        'state.formData': withName(state.formData!, context.eventData, state.index!, name),
        'state.index': null,
        'state.memberlist': [],
        'state.essaylist': [],
      });
    },

    /** An upload has begun or ended, or the member puts its pop-up away. */
    watchUpload({ commit }, { data: isUnderWay }: Tap<undefined, boolean>) {
      commit('setState', { 'state.progress': isUnderWay ? 0 : null });
    },

    showProgress({ state, commit }, { data: percent }: Tap<undefined, number>) {
      if (state.progress !== null) commit('setState', { 'state.progress': percent });
    },
  });
};
