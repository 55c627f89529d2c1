import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';
import type { FileEntry, UploadData } from '@/records/stored-file';

/** Open, rejected, done, taken on, under review; "nomember" is a need of the tenant that nobody has taken on. */
export type ProjectState = 'nostart' | 'nopass' | 'success' | 'accepted' | 'nosuccess' | 'nomember';

/** How much of a project belongs to one of its members. */
export interface ShareRow {
  /** "项目负责人" for whoever leads it. */
  type: string;
  name: string;
  /** In percent; a text when it was typed. */
  proportion: number | string;
}

/** What members fill in when they ask for their share of a project. */
export interface ProjectForm {
  name: string;
  /** Skill value, contribution value and red packet: texts when they were typed, null when left empty. */
  exp: number | string | null;
  con: number | string | null;
  money: number | string | null;
  state: ProjectState;
  list: ShareRow[];
  /** Proof of what was done. */
  images: UploadData[];
  /** Whom it is meant for, or who has taken it on. */
  member_uuid: string | null;
  member_uuids: string[];
  siteuser_id: number | null;
  _resource_uri: string;
}

export interface Project extends Partial<Omit<ProjectForm, 'images'>> {
  name: string;
  /** "user" for what members are invited to do, "admin" for what the tenant needs. */
  type: 'user' | 'admin';
  state: ProjectState;
  _state_display: string;
  exp: number | null;
  con: number | null;
  money: number | null;
  /** Stored file key. */
  image: string | null;
  images?: FileEntry[] | null;
  /** Attachments. */
  project_images?: FileEntry[] | null;
  member_uuid: string | null;
  member_uuid__toone?: ServerRecord<{ name: string }> | null;
}

export type ProjectRecord = ServerRecord<Project>;

declare module '@/records/operations' {
  interface Operations {
    'project_web.list': (query: ListQuery) => Page<ProjectRecord>;
    'project_web.detail': (kwargs: { uuid: string }) => Reply & { object?: ProjectRecord };
    /** The signed-in member takes the project on. */
    'project_web.receiving': (kwargs: { uuid: string }) => Reply & { object?: ProjectRecord };
    /** Files a new project, or with an `id` changes that one, for review. */
    'project_web.submit': (kwargs: { id?: number; formData: ProjectForm }) => Reply & {
      object: ProjectRecord;
    };
  }
}
