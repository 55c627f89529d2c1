/*
 * Defines a screen that lists projects of data__type 'admin' under four state tabs. State and list
 * handling come from project-rows, and this screen keeps nothing beyond them. A tab change writes
 * data__state into the shared filters with 'restart', and a tapped card leads to projectdetail
 * with the uuid of its row.
 */
import { dateformat } from '@/api/filters';
import { Tabs } from '@/blocks/shared/list/tabs';
import { labelled } from '@/blocks/shared/values/labelled';
import { fileFacts } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { ProjectRecord } from '@/records/project';

import {
  ProjectCard,
  projectListActions,
  projectListState,
  StateLine,
  type ProjectListState,
} from './project-rows';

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
      // The initial 'nosuccess' is the id of the second tab, so the list does not start on the
      // leftmost one.
      onCreateState: () => projectListState({ data__state: 'nosuccess', data__type: 'admin' }),

      ...projectListActions(p),

      // The event data is the bare uuid that the row passes to `on`, not a record, so the row and
      // this handler have to change together.
      openProject: (_, { context: { eventData: uuid } }: Tap<string>) =>
        p.app.goToPappUrl('projectdetail', { uuid }),
    },
  }),

  render: (view) => {
    // The card picture is the key of the first entry in images. With images null, absent or empty,
    // fileFacts gets an empty object, so it is not called with undefined.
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
          row={({ uuid, created, data }: ProjectRecord) => (
            <ProjectCard
              project={data}
              picture={fileFacts(data.images?.[0] ?? {}).key}
              conLabel="财富值:"
              onClick={on('openProject', uuid)}
            >
              <StateLine project={data}>
                {labelled(t('提交时间：'), dateformat(created, 'datetime'))}
              </StateLine>
            </ProjectCard>
          )}
        />
      </>
    );
  },
});
