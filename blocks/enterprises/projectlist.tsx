/*
 * Defines a screen that lists projects under five state tabs and opens the project whose card is
 * tapped. The list state and most of its handling come from project-rows; this screen adds the
 * member record, which decides whether a project assigned to somebody may be opened. The show
 * handler dispatches the member load and the item reload together, so neither waits for the other.
 * A tab change writes data__state into the shared filters with 'restart'.
 */
import { dateformat } from '@/api/filters';
import { Tabs } from '@/blocks/shared/list/tabs';
import { loadMember } from '@/blocks/shared/member/member';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { MemberRecord } from '@/records/member';
import type { ProjectRecord } from '@/records/project';

import {
  ProjectCard,
  projectListActions,
  projectListState,
  ProjectNote,
  StateLine,
  type ProjectListState,
} from './project-rows';

interface State extends ProjectListState {
  member: MemberRecord | null;
}

const tabs = [
  { id: 'nostart', name: '待申领' },
  { id: 'nopass', name: '未通过' },
  { id: 'success', name: '已完成' },
  { id: 'accepted', name: '已接单' },
  { id: 'nosuccess', name: '审核中' },
] as const;

export const ScreenAppkelvoraprojectlist = defineScreen<State>()({
  type: '176320',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The tab ids double as values of data__state, so 'nostart' starts the screen on the first
      // tab. A new tab needs an id that this filter understands.
      onCreateState: () => ({
        ...projectListState({ data__state: 'nostart', data__type: 'user' }),
        member: null,
      }),

      ...projectListActions(p),

      onShow: gatedShow(p, ({ dispatch }) => Promise.all([dispatch('loginmember'), dispatch('reloadItems')])),

      loginmember: loadInto<State>()('member', () => loadMember(p, 'member_web')),

      /** One that is meant for somebody opens for nobody else. */
      openProject: busyGuard(async ({ state, dispatch }, { context }: Tap<ProjectRecord>) => {
        const { uuid, data } = context.eventData;
        // Only a project with a resolved member_uuid__toone is checked. If its member_uuid is 'm1'
        // and the member is 'm2', the alert appears and the list stays; without that relation the
        // block is skipped and the project opens.
        if (data.member_uuid__toone) {
          // A tap can come before the show handler has delivered the member, so it is loaded on
          // demand. The next line reads the state again because time has passed: with still no
          // member, or with the screen no longer focused, the tap ends silently.
          if (!state.member) await dispatch('loginmember');
          if (!state.member || !p.isFocused()) return;
          if (state.member.uuid !== data.member_uuid) {
            p.alert('提示', '登录用户与指定用户不符');
            return;
          }
        }
        p.app.goToPappUrl('projectdetail', { uuid });
      }),
    },
  }),

  render: (view) => {
    const { state, on, set, t } = view;
    return (
      <>
        <Tabs
          tabs={tabs}
          value={state.filters.data__state}
          onChange={set('filters.data__state', 'restart')}
        />
        <PagedList
          view={view}
          empty="暂无内容"
          row={(project: ProjectRecord) => {
            // The tap passes the whole record, not just its uuid, because openProject also reads
            // the member fields in data.
            const { created, data } = project;
            return (
              <ProjectCard
                project={data}
                picture={data.image}
                conLabel="贡献值:"
                onClick={on('openProject', project)}
              >
                <ProjectNote>{labelled(t('发布时间：'), dateformat(created, 'datetime'))}</ProjectNote>
                <StateLine project={data}>
                  {data.member_uuid__toone && labelled(t('指定用户：'), data.member_uuid__toone.data.name)}
                </StateLine>
              </ProjectCard>
            );
          }}
        />
      </>
    );
  },
});
