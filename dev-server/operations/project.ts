/*
 * Runs the projects that members take on or hand in. An open project is received and becomes
 * 'accepted'; a submitted one becomes 'nosuccess' and awaitReview puts its approval on the agenda.
 * When the delay is over it turns to 'success', and its contribution and skill credits are booked.
 * Records pass through complete on their way out, which adds the state's name and the member.
 */
import { TENANT_DELAY } from '@/dev-server/agenda';
import { changeContribution, changeSkill } from '@/dev-server/books';
import { ownMember } from '@/dev-server/operations/member';
import { DAY } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import type { Handlers, Session } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { ProjectForm, ProjectRecord, ProjectState } from '@/records/project';

const stateNames: Record<ProjectState, string> = {
  nostart: '待申领',
  nopass: '未通过',
  success: '已完成',
  accepted: '已接单',
  nosuccess: '审核中',
  nomember: '未接单',
};

/** With the name of its state, and the code of the member whom it is meant for. */
function complete({ data, ...project }: ProjectRecord, { members }: Pick<Session, 'members'>): ProjectRecord {
  // An open project may have no member yet; the joined field is then null. Of a member's data, the
  // name alone is passed on.
  const member = data.member_uuid ? members.get(data.member_uuid) : null;
  return {
    ...project,
    data: {
      ...data,
      _state_display: stateNames[data.state],
      member_uuid__toone: member && { ...member, data: { name: member.data.name } },
    },
  };
}

/** What a member may change in a project. */
function fieldsOf({ name, exp, con, money, list, images }: ProjectForm) {
  if (!name) throw new Refusal('请填写项目说明');
  // Each submission sets the state back to 'nosuccess', so an edited project waits for approval
  // again. The form's amounts become numbers: '5' gives 5, and an empty text gives 0, which later
  // brings no credit.
  return {
    name,
    exp: Number(exp),
    con: Number(con),
    money: Number(money),
    list,
    images,
    state: 'nosuccess' as const,
  };
}

/** Once approved, a project brings its member what they have asked for. */
function awaitReview({ data }: ProjectRecord, tables: Tables, delay = TENANT_DELAY) {
  // The fields are read when the delay is over, not when the review is scheduled, and the new
  // state is written straight into `data`, which must therefore be the stored object.
  tables.agenda.after(delay, () => {
    const { state, name, con, exp, member_uuid } = data;
    // A project submitted twice has two timers. The first to fire sets 'success' and the second
    // stops here, so the credit is booked once.
    if (state !== 'nosuccess') return;
    data.state = 'success';
    const { siteuser_id } = tables.members.get(member_uuid!).data;
    const _type_display = `完成项目“${name}”`;
    // An amount of 0 makes no entry: con 10 and exp 0 change the contribution alone.
    if (con) changeContribution(tables, siteuser_id, { _type_display, credit: con });
    if (exp) changeSkill(tables, siteuser_id, { _type_display, credit: exp });
  });
}

/** The members' projects among the samples go on after a day, as the orders do. */
export function resumeProjects(tables: Tables) {
  for (const project of tables.projects.where({ type: 'user', state: 'nosuccess' }).all())
    awaitReview(project, tables, DAY);
}

export const projectOperations = {
  /** Members see all that is open to them, and what they have taken on themselves. */
  'project_web.list': (query, session) => {
    const { projects } = session;
    const { data__type, data__state } = query.filters ?? {};
    // Asking for 'admin' projects or for the state 'nostart' opens the whole table to the query.
    // Any other query, also one without filters, is held to the member's own projects.
    const isOpen = data__type === 'admin' || data__state === 'nostart';
    const seen = isOpen ? projects : projects.where({ member_uuid: ownMember(session).uuid });
    return seen.page(query, (project) => complete(project, session));
  },

  'project_web.detail': ({ uuid }, session) => ({ object: complete(session.projects.get(uuid), session) }),

  'project_web.receiving': ({ uuid }, session) => {
    const { data } = session.projects.get(uuid);
    const member_uuid = ownMember(session).uuid;
    if (data.state !== 'nostart') throw new Refusal('该项目已被接单');
    // A project that already names a member is reserved for that one; without a name anybody may
    // take it, and the update below writes the taker in.
    if (data.member_uuid && data.member_uuid !== member_uuid) throw new Refusal('登录用户与指定用户不符');
    const project = session.projects.update(uuid, { state: 'accepted', member_uuid });
    return { object: complete(project, session) };
  },

  'project_web.submit': ({ id, formData }, session) => {
    const own = session.projects.where({ member_uuid: ownMember(session).uuid });
    const fields = fieldsOf(formData);
    // Both ways go through `own`, so an id is looked up among the member's projects. The fields
    // carry no member_uuid, which awaitReview needs later, so it has to come from that view. The
    // empty state name is filled in by complete.
    const project = id
      ? own.update(id, fields)
      : own.create({ ...fields, type: 'user', _state_display: '', image: null });
    awaitReview(project, session);
    return { object: complete(project, session) };
  },
} satisfies Partial<Handlers>;
