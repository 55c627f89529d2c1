/*
 * Loads the member's record and the changes of their value together, then derives display rows
 * from the changes.
 */
import type { MemberRecord, ValueChange } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import { accepted, showToMembers, type MembersOnly, storeOf } from '@/web-pages/page-code';

interface State extends MembersOnly {
  member: MemberRecord | null;
  /** Null until they have come. */
  changes: ServerRecord<ValueChange>[] | null;
}

export const computed = {
  // Null gives undefined here, so the notice does not show during loading.
  isEmpty: (_: object, { changes }: State) => changes?.length === 0,
  // A gain gets a plus sign, while a loss brings its own minus: 5 becomes "+ 5" and -3 stays -3.
  // Other record fields, such as created, pass through.
  rows: (_: object, { changes }: State) =>
    changes?.map(({ data, ...change }) => ({
      ...change,
      name: data._type_display,
      credit: data.credit > 0 ? `+ ${data.credit}` : data.credit,
    })),
};

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => ({
  onCreateState: () => ({ member: null, changes: null, isVisitor: false }),

  ...showToMembers<State>(vuq, async ({ commit }) => {
    const [{ object }, changes] = await Promise.all([
      vuq.app.run('member_web.get_create_member'),
      vuq.app.run('essay_exp.get_explog'),
    ]);
    commit('setState', { 'state.member': object ?? null, 'state.changes': accepted(changes).objects });
  }),
}));
