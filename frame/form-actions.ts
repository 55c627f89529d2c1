import { latest } from '@/frame/guards';
import type { ActionContext } from '@/frame/types';

interface FormState {
  /** Null until it has been loaded. */
  formData: object | null;
}

/** What the member has made of a form since it was read. */
export const changesIn = (form: object, read: object) => {
  const before = new Map<string, unknown>(Object.entries(read));
  return Object.fromEntries(Object.entries(form).filter(([field, value]) => value !== before.get(field)));
};

/**
 * The actions of a form that is filled from the server: `formActions<State>()(load)`. Members leave a form to look
 * something up, so `loadForm`, run at each show, refreshes only the fields that they have not changed.
 */
export const formActions =
  <S extends FormState>() =>
  (load: (context: ActionContext<S>) => Promise<NonNullable<S['formData']> | undefined>) => {
    const newest = latest();
    /** The form as the server knows it. */
    let known: object | undefined;

    async function readForm(context: ActionContext<S>, keepChanges: boolean) {
      const isNewest = newest();
      const read = await load(context);
      if (!read || !isNewest()) return;
      const { formData } = context.state;
      const changes = keepChanges && known && formData && changesIn(formData, known);
      const commit = context.commit as (type: 'setState', patch: object) => void;
      commit('setState', { 'state.formData': { ...read, ...changes } });
      known = read;
    }

    return {
      loadForm: (context: ActionContext<S>) => readForm(context, true),

      /** Puts what the server has in place of what the member has changed. */
      restoreForm: (context: ActionContext<S>) => readForm(context, false),

      /** To be run with what has been saved: it counts as unchanged from now on, and all is read again. */
      async formSaved(context: ActionContext<S>, saved: NonNullable<S['formData']>) {
        known = saved;
        // A failure would sound as if nothing had been saved. The next show reads again.
        await readForm(context, true).catch(() => {});
      },
    };
  };
