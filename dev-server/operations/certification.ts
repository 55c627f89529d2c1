import { TENANT_DELAY } from '@/dev-server/agenda';
import { ownMember } from '@/dev-server/operations/member';
import { Refusal } from '@/dev-server/protocol';
import { enterpriseFields } from '@/dev-server/samples/member';
import type { Handlers } from '@/dev-server/session';

export const certificationOperations = {
  'store_apply_web.get_apply_object': (_, { member, certifications }) => ({
    object: certifications.of(member).all()[0] ?? null,
  }),

  'store_apply_web.create_or_update_apply': ({ formData }, session) => {
    const { agenda, certifications, enterprises, members, member } = session;
    if (!formData.name) throw new Refusal('请填写名称');
    const own = certifications.of(member);
    const application = { ...formData, apply_state: 'open', apply_response: '' } as const;
    const [last] = own.all();
    const { uuid } = last ? own.update(last.uuid, application) : own.create(application);
    const applicant = ownMember(session);
    agenda.after(TENANT_DELAY, () => {
      const { type, name, image } = certifications.update(uuid, { apply_state: 'done' }).data;
      members.update(applicant.uuid, { is_certified: true });
      if (type !== 'apply' || applicant.data.enterprise_uuid__toone) return;
      const enterprise = enterprises.create({ name, logo: image, is_deposit: false, is_listed: true });
      members.update(applicant.uuid, enterpriseFields(enterprise, applicant.data.siteuser_id));
    });
    return {};
  },
} satisfies Partial<Handlers>;
