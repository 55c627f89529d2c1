/*
 * Serves the works that members publish, along with the marks others leave on them. A submitted
 * work waits in review and is passed by a timer on the agenda; the public list and the name
 * suggestions take passed works alone. Marks live in stores of their own, while their counts are
 * kept on the work, so both have to change together. Before a work goes out in a list or as a
 * detail, `complete` joins it with its author, its category and the asking member's marks.
 */
import { memberWith, ownMember, publicPerson, withAuthor } from '@/dev-server/operations/member';
import { Refusal } from '@/dev-server/protocol';
import type { RecordStore } from '@/dev-server/record-store';
import { pageOf } from '@/dev-server/record-store';
import type { EssayMark } from '@/dev-server/samples/knowledge';
import type { StoredMember } from '@/dev-server/samples/member';
import type { Handlers, Session } from '@/dev-server/session';
import type { Essay, EssayForm, OwnList } from '@/records/knowledge';
import type { ServerRecord } from '@/records/reply';

/** Sets the member's mark on a work, or takes it away, and counts along. */
function toggle(
  { member, essays }: Session,
  marks: RecordStore<EssayMark>,
  essay_uuid: string,
  counted: 'tomany__like__essay_uuid__aggs' | 'tomany__essay_favorite__essay_uuid__aggs',
) {
  // The count is written straight into the data of the record that `get` hands out, with no
  // `update` after it.
  const { data } = essays.get(essay_uuid);
  const isMarked = marks.of(member).where({ essay_uuid }).toggle();
  // A count that is missing starts from 0, so a first mark gives 1 and taking it away gives 0
  // again.
  data[counted] = { count: (data[counted]?.count ?? 0) + (isMarked ? 1 : -1) };
  return {};
}

/** A work as the member who asks sees it. */
function complete(essay: ServerRecord<Essay>, session: Session): ServerRecord<Essay> {
  const { member, essayCategories, essayLikes, essayFavorites } = session;
  // `withAuthor` cuts the author down to the public fields before anything else is added.
  const { data, ...record } = withAuthor(essay, session);
  // For a visitor the null check answers false without asking the store for marks of nobody.
  const isMarked = (marks: RecordStore<EssayMark>) =>
    member !== null && marks.of(member).where({ essay_uuid: essay.uuid }).all().length > 0;
  return {
    ...record,
    data: {
      ...data,
      is_like: isMarked(essayLikes),
      is_favorite: isMarked(essayFavorites),
      member_uuid__toone: { data: { siteuser_id__toone: data.siteuser_id__toone } },
      essay_category_uuid__toone: essayCategories.get(data.essay_category_uuid),
    },
  };
}

/** Puts a work on top of those that the member has seen; only the first look counts. */
function noteGlance({ uuid, data }: ServerRecord<Essay>, { member, essayGlances }: Session) {
  // Visitors neither leave a mark nor raise the count.
  if (!member) return;
  const own = essayGlances.of(member).where({ essay_uuid: uuid });
  const [last] = own.all();
  // An earlier mark is replaced by a new one, so a member has one mark for each work. With a count
  // of 4, the first look makes it 5 and a second look leaves it at 5.
  if (last) own.remove(last.id);
  else
    data.tomany__glance__essay_uuid__aggs = {
      count: (data.tomany__glance__essay_uuid__aggs?.count ?? 0) + 1,
    };
  own.create({ siteuser_id: member.id, essay_uuid: uuid });
}

/**
 * Published works are left out because they are works themselves; the other four lists hold marks
 * that point to works.
 */
const marksOf = (list: Exclude<OwnList, 'published'>, session: Session) =>
  ({
    favorite: session.essayFavorites,
    like: session.essayLikes,
    glance: session.essayGlances,
    share: session.essayShares,
  })[list].of(session.member);

/** How many names are suggested at most. */
const HINTS = 6;

/** A form that was filled from the server brings back what that had added. */
const ownFields = (formData: EssayForm) =>
  Object.fromEntries(
    Object.entries(formData).filter(([field]) => !/__|^is_(like|favorite)$/.test(field)),
  ) as Partial<Essay>;

/** What follows from the work: its gallery, and whoever is named beside its owner. */
function derivedFields({ images, list }: EssayForm, { siteuser_id }: StoredMember, { members }: Session) {
  // File and data are merged into one object, then videos and entries without a key are dropped.
  // The `key!` below relies on this filter.
  const pictures = images
    .map(({ data, ...file }) => ({ ...file, ...data }))
    .filter(({ key, mimeType }) => key && !mimeType?.startsWith('video'));
  // People are matched by the nickname they show, so two members of the same name are both added.
  // The owner is taken out by `siteuser_id`, not by name.
  const names = new Set(list.map(({ name }) => name));
  return {
    image_list: pictures.map(({ key }, id) => ({ id, key: key!, url: key! })),
    member_uuids: members
      .all()
      .filter(({ data }) => names.has(data.siteuser_id__toone._hide_mobile_nickname))
      .filter(({ data }) => data.siteuser_id !== siteuser_id)
      .map(({ uuid }) => uuid),
  };
}

export const knowledgeOperations = {
  'essay_product_category_web.list': (_, { essayProductCategories }) => essayProductCategories.page({}),

  'essay_category.list': ({ type }, { essayCategories }) =>
    essayCategories.page({ filters: { data__type: type } }),

  'essay_web.list': ({ filters: { data__name__icontains: text, ...filters } }, session) => {
    // The text is taken out of the filters because it may occur in either the name or the code, in
    // capitals or not, which a filter on one field could not express.
    const wanted = (text ?? '').toLowerCase();
    const unlisted = session.enterprises.where({ is_listed: false }).all();
    // The state stands after the caller's filters, so no query can widen the list to works in
    // review.
    const objects = session.essays
      .all({ ...filters, data__state: 'pass' })
      .filter(({ data }) => !unlisted.some(({ uuid }) => uuid === data.enterprise_uuid))
      .filter(({ data }) => `${data.name} ${data.code}`.toLowerCase().includes(wanted))
      .map((essay) => complete(essay, session));
    return pageOf(objects);
  },

  'essay_web.own_list': ({ list, ...query }, session) => {
    const { essays, member } = session;
    // Gives marks and works the same shape, so that the app can show each of the five lists in one
    // way.
    const listed = (record: ServerRecord<object>, essay: ServerRecord<Essay>) => ({
      ...record,
      data: { essay_uuid__toone: complete(essay, session) },
    });
    // A published work has no mark, so it serves both as the entry and as the work inside it.
    if (list === 'published') {
      const page = essays.of(member).page(query);
      return { ...page, objects: page.objects.map((essay) => listed(essay, essay)) };
    }
    // Paging runs over the marks, and only the works on that page are looked up and completed.
    const page = marksOf(list, session).page(query);
    return { ...page, objects: page.objects.map((mark) => listed(mark, essays.get(mark.data.essay_uuid))) };
  },

  'essay_web.detail': ({ uuid }, session) => {
    const essay = session.essays.get(uuid);
    // This has to come before `complete`, which copies the data: only then does the count in the
    // answer include this look.
    noteGlance(essay, session);
    const object = complete(essay, session);
    // For a signed-in member the author is given once more with the mobile number; a visitor keeps
    // the public fields set by `complete`.
    const author = memberWith(essay.data.siteuser_id, session)?.data.siteuser_id__toone;
    if (session.member && author)
      object.data.member_uuid__toone = {
        data: { siteuser_id__toone: { ...publicPerson(author), mobile: author.mobile } },
      };
    return { object };
  },

  'essay_web.submit': ({ formData, id }, session) => {
    const { essays, member, agenda } = session;
    const own = essays.of(member);
    const { essayp_uuid_uuid, essay_category_uuid, images, video } = formData;
    // A category and at least one picture or video are required; a single video with no pictures
    // is enough.
    if (!essayp_uuid_uuid || !essay_category_uuid || !(images.length + video.length))
      throw new Refusal('请完善作品信息');
    const author = ownMember(session).data;
    const enterprise = author.enterprise_uuid__toone;
    // The order of the spreads matters: derived fields replace what the form sent, an enterprise
    // then sets the type, and the state comes last, so an edited work goes back to review too.
    const work = {
      ...ownFields(formData),
      ...derivedFields(formData, author, session),
      // The page of an enterprise shows works of this type.
      ...(enterprise && { enterprise_uuid: enterprise.uuid, type: 'pdf' }),
      essayp_uuid: essayp_uuid_uuid,
      state: 'review' as const,
    };
    // An edited work keeps its code. A new one is numbered by how many works are stored: with 12
    // of them it becomes YC20261012.
    const { uuid } = id
      ? own.update(id, work)
      : own.create({ ...(work as Essay), code: `YC2026${1000 + essays.all().length}` });
    // The review lasts three seconds, during which the work is missing from the public list but
    // present among the member's own.
    agenda.after(3000, () => essays.update(uuid, { state: 'pass' }));
    return {};
  },

  'project_web.name': ({ name }, { members }) => ({
    objects: members
      .all()
      .map(({ id, data }) => ({ id, data: { name: data.siteuser_id__toone._hide_mobile_nickname } }))
      .filter(({ data }) => name && data.name.includes(name))
      .slice(0, HINTS),
  }),

  'project_web.essayname': ({ name, essay_list = [] }, { essays }) => {
    // The rows hold codes in `name`. With rows YC1 and YC2 and YC2 being typed, only YC1 counts as
    // taken, so a row does not hide its own suggestion.
    const taken = essay_list.map((row) => row.name).filter((code) => code !== name);
    return {
      objects: essays
        .all({ data__state: 'pass' })
        .filter(
          ({ data }) => name && `${data.name} ${data.code}`.includes(name) && !taken.includes(data.code),
        )
        .map(({ id, data }) => ({
          id,
          name: `《${data.name}》`,
          data: { name: data.name, code: data.code },
        }))
        .slice(0, HINTS),
    };
  },

  'knowtemple_web.list': (query, { knowledgeTemplates }) => knowledgeTemplates.page(query),

  'essay_like.toggle': ({ uuid }, session) =>
    toggle(session, session.essayLikes, uuid, 'tomany__like__essay_uuid__aggs'),

  'essay_favorite.toggle': ({ uuid }, session) =>
    toggle(session, session.essayFavorites, uuid, 'tomany__essay_favorite__essay_uuid__aggs'),
} satisfies Partial<Handlers>;
