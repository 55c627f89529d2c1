import { defineActions } from '@/frame/define-store';
import type { Reason, Report } from '@/records/feedback';
import type { MediaEntry } from '@/records/media';
import type { ListQuery, Page, ServerRecord } from '@/records/reply';

/** A form in which members say why they write, what about, and show pictures of it. */
export interface ReasonFormState {
  /** Null until they have been loaded. */
  reasons: ServerRecord<Reason>[] | null;
  activeReasonUUID: string | null;
  formData: { name: string };
  /** The newest first. */
  images: MediaEntry[];
}

type Load = (query: ListQuery) => Promise<Page<ServerRecord<Reason>>>;

export const reasonForm = (load: Load) =>
  defineActions<ReasonFormState>()({
    onCreateState: (): ReasonFormState => ({
      reasons: null,
      activeReasonUUID: null,
      formData: { name: '' },
      images: [],
    }),

    /** The first one counts as chosen until the member chooses another. */
    async loadReasons({ state, commit }) {
      const order_by = ['data__order__float', '-id'];
      const { objects } = await load({ aggs: {}, limit: 100, offset: 0, filters: {}, order_by });
      const [first] = objects;
      const chosen = objects.find(({ uuid }) => uuid === state.activeReasonUUID) ?? first;
      commit('setState', { 'state.reasons': objects, 'state.activeReasonUUID': chosen?.uuid ?? null });
    },
  });

export const reportOf = ({ formData, images }: ReasonFormState): Report => ({
  name: formData.name,
  image: images[0]?.value ?? '',
  images,
});
