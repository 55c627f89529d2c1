import { TENANT_DELAY } from '@/dev-server/agenda';
import { ownMember } from '@/dev-server/operations/member';
import { Refusal } from '@/dev-server/protocol';
import { enterpriseFields } from '@/dev-server/samples/member';
import type { Handlers, Session } from '@/dev-server/session';

/** The firm of whoever asks, from the first sign-in as one. Others find it once it is certified. */
function ownFirm(session: Session) {
  const { uuid, data } = ownMember(session);
  const link = data.enterprise_uuid__toone;
  if (link) return session.enterprises.get(link.uuid);
  const name = data.siteuser_id__toone._hide_mobile_nickname;
  const firm = session.enterprises.create({ name, is_deposit: false, is_listed: false });
  session.members.update(uuid, enterpriseFields(firm, data.siteuser_id));
  return firm;
}

export const certificationOperations = {
  'enterprise_glance.get_create_store': (_, session) => {
    ownFirm(session);
    return {};
  },

  'store_apply_web.get_apply_object': (_, { member, certifications }) => ({
    object: certifications.of(member).all()[0] ?? null,
  }),

  'store_apply_web.create_or_update_apply': ({ formData }, session) => {
    const { agenda, certifications, members, member } = session;
    if (!formData.name) throw new Refusal('请填写名称');
    const own = certifications.of(member);
    const application = { ...formData, apply_state: 'open', apply_response: '' } as const;
    const [last] = own.all();
    const { uuid } = last ? own.update(last.uuid, application) : own.create(application);
    const applicant = ownMember(session);
    agenda.after(TENANT_DELAY, () => {
      const { type, name, image } = certifications.update(uuid, { apply_state: 'done' }).data;
      members.update(applicant.uuid, { is_certified: true });
      if (type !== 'apply') return;
      const firm = ownFirm(session).data;
      if (!firm.is_listed) Object.assign(firm, { name, logo: image, is_listed: true });
    });
    return {};
  },
} satisfies Partial<Handlers>;
