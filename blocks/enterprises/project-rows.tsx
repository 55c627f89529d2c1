/*
 * Supplies state, loading and card parts for lists of projects. The loader sends the page query
 * together with the filters, reports a refusal and hands the reply on to the paged list. A card
 * draws picture, name and values itself and leaves the lines below to its caller, who can fill
 * them with StateLine and ProjectNote.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { ListCard } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { labelled } from '@/blocks/shared/values/labelled';
import { refused } from '@/frame/dialogs';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Project, ProjectRecord, ProjectState } from '@/records/project';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

/** What the two lists of projects have in common: they show one state at a time. */

export interface ProjectListState extends PagedListState<ProjectRecord> {
  /**
   * Neither filter is optional, so each request names both a state and a type.
   */
  filters: { data__state: ProjectState; data__type: Project['type'] };
}

export const projectListState = (filters: ProjectListState['filters']): ProjectListState => ({
  ...pagedListState(10),
  filters,
});

/**
 * What refused returns is not used: it is called to tell the user. The reply goes back even when
 * it was refused, so that the paged list can offer another try instead of showing rows.
 */
export const projectListActions = (p: ZovurVuqProxy) =>
  pagedListActions<ProjectListState>()(async ({ query, filters }) => {
    const reply = await p.app.run('project_web.list', { ...query, filters });
    refused(p, reply);
    return reply;
  });

interface CardProps {
  project: Project;
  /** Stored file key. */
  picture: string | null | undefined;
  /** What the contribution value is called. */
  conLabel: string;
  onClick: Handler;
  /** Stands below: when it was filed, whom it is for, its state. */
  children: ReactNode;
}

/**
 * Without a picture the text column takes the whole width. The caller passes conLabel
 * untranslated, since it goes through t here.
 */
export function ProjectCard({ project, picture, conLabel, onClick, children }: CardProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard onClick={onClick}>
      <View style={s.line}>
        {picture && <Picture source={qiniu(picture, 'e,300,300')} style={s.picture} />}
        <View style={s.beside}>
          <Txt lines={2} style={s.name}>
            {t(project.name)}
          </Txt>
          <View style={s.tags}>
            <Tag>{labelled(t('技能值:'), project.exp)}</Tag>
            <Tag>{labelled(t(conLabel), project.con)}</Tag>
            <Tag>{labelled(t('红包:'), project.money)}</Tag>
          </View>
        </View>
      </View>
      {children}
    </ListCard>
  );
}

/** The last line of a card: a note at the left, the project's state at the right. */
export function StateLine({ project, children }: { project: Project; children?: ReactNode }) {
  // The note may be missing; the state still stands at the right edge, because its automatic left
  // margin takes up the free space.
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.line}>
      <ProjectNote>{children}</ProjectNote>
      <Txt style={s.state}>{t(project._state_display)}</Txt>
    </View>
  );
}

export const ProjectNote = ({ children }: { children: ReactNode }) => (
  <Txt lines={1} style={useStyles().note}>
    {children}
  </Txt>
);

/**
 * In a narrow line the note gives way and the state does not: note may shrink, state has
 * flexShrink 0. A long note therefore never pushes the state out of the card.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  picture: { width: pm(60), height: pm(60), borderRadius: pm(5) },
  beside: { flex: 1, gap: pm(8) },
  name: { fontSize: pm(13), lineHeight: pm(18), fontWeight: 'bold' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(5) },
  note: { flexShrink: 1, fontSize: pm(11), color: theme.colors.quiet },
  state: { flexShrink: 0, marginLeft: 'auto', fontSize: pm(11), color: theme.colors.accent },
}));
