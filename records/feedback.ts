import type { MediaEntry } from '@/records/media';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** Why a member writes to the tenant. */
export interface Reason {
  name: string;
  order: number;
}

/** What a member tells beside the reason. */
export interface Report {
  /** The text. */
  name: string;
  /** Stored file key of the first picture; empty without one. */
  image: string;
  images: MediaEntry[];
}

export type FeedbackState = 'open' | 'doing' | 'done' | 'closed';

export interface Feedback extends Omit<Report, 'images'> {
  images?: MediaEntry[] | null;
  feedback_reason_uuid: string;
  feedback_reason_uuid__toone?: ServerRecord<Reason> | null;
  state: FeedbackState;
  _state_display: string;
  /** Empty until somebody has answered. */
  reply: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelhelp_feedback_reason_web.list': (query: ListQuery) => Page<ServerRecord<Reason>>;
    'zelhelp_feedback.submit_feedback': (kwargs: Report & { feedback_reason_uuid: string }) => Reply;
    'zelhelp_feedback_web.list_my': (query: ListQuery) => Page<ServerRecord<Feedback>>;
    'zelhelp_feedback_web.user_mark_closed': (kwargs: { uuid: string }) => Reply;

    // Asks for the member's account to be deleted.
    'zelapplyd_reason_web.list': (query: ListQuery) => Page<ServerRecord<Reason>>;
    'zelapplyd_web.submit_applydelete': (kwargs: Report & { applydelete_reason_uuid: string }) => Reply;
  }
}
