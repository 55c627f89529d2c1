import { dateformat } from '@/api/filters';
import { labelled } from '@/blocks/shared/values/labelled';
import { fileFacts } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import type { Tap } from '@/frame/types';

import {
  ProjectCard,
  ProjectList,
  projectListActions,
  projectListState,
  StateLine,
  type ProjectListState,
} from './project-list';

const tabs = [
  { id: 'success', name: '已完成' },
  { id: 'nosuccess', name: '审核中' },
  { id: 'accepted', name: '已接单' },
  { id: 'nomember', name: '未接单' },
] as const;

export const ScreenAppkelvoraprojectneedlist = defineScreen<ProjectListState>()({
  type: '182052',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => projectListState({ data__state: 'nosuccess', data__type: 'admin' }),

      ...projectListActions(p),

      openProject: (_, { context: { eventData: uuid } }: Tap<string>) =>
        p.app.goToPappUrl('projectdetail', { uuid }),
    },
  }),

  render: ({ state, on, set, t }) => (
    <ProjectList
      state={state}
      tabs={tabs}
      onTab={set('filters.data__state', 'restart')}
      onRetry={on('restart')}
      card={({ id, uuid, created, data }) => (
        <ProjectCard
          key={id}
          project={data}
          picture={fileFacts(data.images?.[0] ?? {}).key}
          conLabel="财富值:"
          onClick={on('openProject', uuid)}
        >
          <StateLine project={data}>{labelled(t('提交时间：'), dateformat(created, 'datetime'))}</StateLine>
        </ProjectCard>
      )}
    />
  ),
});
