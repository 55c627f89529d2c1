/*
 * Puts the form actions into a real store and holds each load open until the test answers it. The
 * tests type between loads and saves, then compare the form with what the server said and what was
 * typed.
 */
import { formActions } from '@/frame/form-actions';
import { Store, baseStoreFactory, mergeStore, type Action } from '@/runtime/store';

interface Person {
  name: string;
  city: string;
}

/** A form whose loads are answered by hand, in any order. */
function openForm() {
  const answers: ((person: Person) => void)[] = [];
  const load = () => new Promise<Person>((resolve) => void answers.push(resolve));
  const actions = {
    onCreateState: () => ({ formData: null }),
    ...formActions<{ formData: Person | null }>()(load),
  };
  const options = { actions: actions as unknown as Record<string, Action> };
  const store = new Store(mergeStore(baseStoreFactory({ _setState() {} }), options));
  return {
    answers,
    type: (name: string) => store.commit('setState', { 'state.formData.name': name }),
    run: (action: string, payload?: unknown) => {
      const done = store.dispatch(action, payload);
      // Answers the newest load. The tests call this right after `run`, so the action must ask for
      // its load before it first waits.
      return async (name: string, city: string) => {
        answers.at(-1)!({ name, city });
        await done;
      };
    },
    form: () => store.state.formData as Person,
  };
}

test('a later show refreshes only what the member has not changed; a save makes it all the server’s again', async () => {
  const { run, type, form } = openForm();
  await run('loadForm')('王芳', '杭州');
  type('王小芳');
  await run('loadForm')('王芳芳', '上海');
  expect(form()).toEqual({ name: '王小芳', city: '上海' });

  // The saved form becomes the known one, so the name no longer counts as changed and the server's
  // new name replaces it.
  const reload = run('formSaved', form());
  await reload('王小芳（已认证）', '上海');
  expect(form().name).toBe('王小芳（已认证）');
});

test('what is typed while a save is confirmed stays, and a late reply from before it counts no more', async () => {
  const { answers, run, type, form } = openForm();
  await run('loadForm')('王芳', '杭州');
  type('王小芳');
  void run('loadForm');
  // Taken before the next typing: compared with this form, 王小小 is a change and survives the
  // reload, while the city follows the server.
  const saved = form();
  type('王小小');
  await run('formSaved', saved)('王小芳', '杭州');
  // Answers the load begun before the save. The save's reload has a higher run number, so 北京 is
  // dropped.
  answers[1]!({ name: '王芳', city: '北京' });
  await Promise.resolve();
  expect(form()).toEqual({ name: '王小小', city: '杭州' });
});
