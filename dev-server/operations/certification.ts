import { TENANT_DELAY } from '@/dev-server/agenda';
import { ownMember } from '@/dev-server/operations/member';
import { Refusal } from '@/dev-server/protocol';
import type { Handlers } from '@/dev-server/session';

export const certificationOperations = {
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
      certifications.update(uuid, { apply_state: 'done' });
      members.update(applicant.uuid, { is_certified: true });
    });
    return {};
  },
} satisfies Partial<Handlers>;
