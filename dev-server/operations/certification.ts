/*
 * Takes a member's application for certification and approves it after a delay on the agenda.
 * Submitting stores it as 'open' and calls awaitReview, whose callback sets it to 'done', marks
 * the member as certified and, unless the type is 'user', lists a firm and links the member to it.
 * The samples take the same path through resumeCertifications.
 */
import { TENANT_DELAY } from '@/dev-server/agenda';
import { ownMember } from '@/dev-server/operations/member';
import { DAY } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { enterpriseFields } from '@/dev-server/samples/member';
import type { Handlers } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { Certification } from '@/records/certification';
import type { ServerRecord } from '@/records/reply';

/** An approved application certifies the member; that of a firm makes them one, which others find. */
function awaitReview({ data }: ServerRecord<Certification>, tables: Tables, delay = TENANT_DELAY) {
  tables.agenda.after(delay, () => {
    // Checked when the time comes, since resubmitting an open application schedules one more
    // review; one that finds 'done' has nothing left to do.
    if (data.apply_state !== 'open') return;
    data.apply_state = 'done';
    const { enterprises, members } = tables;
    // The callback has no session to ask, so the applicant's id takes the place of the signed-in
    // member.
    const { uuid, data: member } = ownMember({ members, member: { id: data.siteuser_id! } });
    members.update(uuid, { is_certified: true });
    if (data.type === 'user') return;
    // A member already linked to a firm has that firm renamed and listed instead of getting a
    // second one.
    const link = member.enterprise_uuid__toone;
    const listed = { name: data.name, logo: data.image, is_listed: true };
    const firm = link
      ? enterprises.update(link.uuid, listed)
      : enterprises.create({ ...listed, is_deposit: false });
    members.update(uuid, enterpriseFields(firm, member.siteuser_id));
  });
}

/** The applications among the samples go on after a day, as the orders do. */
export function resumeCertifications(tables: Tables) {
  for (const application of tables.certifications.all()) awaitReview(application, tables, DAY);
}

export const certificationOperations = {
  /** Nobody is a firm before its application was approved. */
  'enterprise_glance.get_create_store': () => ({}),

  'store_apply_web.get_apply_object': (_, { member, certifications }) => ({
    object: certifications.of(member).all()[0] ?? null,
  }),

  'store_apply_web.create_or_update_apply': ({ formData }, session) => {
    const { certifications, member } = session;
    if (!formData.name) throw new Refusal('请填写名称');
    if (formData.type === 'user' && ownMember(session).data.enterprise_uuid__toone)
      throw new Refusal('企业请提交企业认证');
    const own = certifications.of(member);
    const [last] = own.all();
    // An open application may be sent again with the same type, but not turned from personal to
    // firm or back.
    if (last?.data.apply_state === 'open' && last.data.type !== formData.type)
      throw new Refusal(`您的${last.data.type === 'user' ? '个人' : '企业'}认证正在审核，请等待结果`);
    const application = { ...formData, apply_state: 'open', apply_response: '' } as const;
    awaitReview(last ? own.update(last.uuid, application) : own.create(application), session);
    return {};
  },
} satisfies Partial<Handlers>;
