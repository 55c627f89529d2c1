import type { ProjectForm, ProjectRecord } from '@/records/project';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/**
 * Files applications for projects. One whose reply got lost is looked for, and the next try changes it: so no project is
 * paid for twice.
 */
export function projectFiling(p: ZovurVuqProxy) {
  /** The id of the newest application before the one whose reply has not come. */
  let newestBefore: number | undefined;

  return async (formData: ProjectForm): Promise<Reply & { object: ProjectRecord }> => {
    const newest = async () => {
      const filters = {
        data__type: 'user',
        data__state: 'nosuccess',
        data__member_uuid: formData.member_uuid,
      };
      const { objects } = await p.app.run('project_web.list', {
        limit: 1,
        offset: 0,
        filters,
        order_by: ['-id'],
      });
      return objects?.[0];
    };
    const last = await newest();
    const before = newestBefore ?? last?.id ?? 0;
    const lost = last && last.id > before ? last : undefined;
    newestBefore = before;
    const reply = await p.app.run('project_web.submit', { id: lost?.id, formData }).catch(async (error) => {
      const object = await newest();
      if (lost || !object || object.id <= before) throw error;
      return { object };
    });
    newestBefore = undefined;
    return reply;
  };
}
