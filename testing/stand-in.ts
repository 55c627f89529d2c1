import { closeMasks } from '@/api/open-loading';
import { MMKVS, passPhoneTo, setInstallation, setNimbraState } from '@/config/device-state';
import type { Call, ForcedReply } from '@/dev-server/controls';
import { clearRegisterPromiseCache } from '@/network/request';
import { closeAlerts } from '@/platform/alert';
import type { Installation, NimbraState } from '@/records/device';

/** Each test file talks to a stand-in server of its own; these are its controls for tests. */
async function control<T>(name: string, body?: object): Promise<T> {
  const url = `${process.env.EXPO_PUBLIC_ROOT_URL}/_dev/${name}`;
  const reply = await fetch(url, body && { method: 'POST', body: JSON.stringify(body) });
  if (!reply.ok) throw new Error(await reply.text());
  return (await reply.json()) as T;
}

/** An empty phone and the server's samples as they were. */
export async function freshStart() {
  for (const key of MMKVS.getAllKeys()) MMKVS.delete(key);
  clearRegisterPromiseCache();
  passPhoneTo();
  closeAlerts();
  closeMasks();
  await control('reset', {});
}

/** By mobile number or nickname: `dev-server/samples/people.ts` tells whom there is. */
export async function signIn(name: string) {
  const { installation, nimbra_state } = await control<{
    installation: Installation;
    nimbra_state: NimbraState;
  }>('sign_in', { name });
  setInstallation(installation);
  setNimbraState(nimbra_state);
}

/** Decides the server's next replies: errors, delays, lost connections. */
export const nextReply = (reply: ForcedReply) => control('next', reply);

/** The events that the app has reported of its pages, oldest first. */
export const reportedEvents = () => control<Record<string, string>[]>('analytics');

/** Ends what was decided about replies, and sends those that were held. */
export const repliesAsUsual = () => control('as_usual', {});

/** What the app asked for of one path or operation, oldest first. */
export const requestsFor = async (name: string) =>
  (await control<Call[]>('requests'))
    .filter((call) => call.operation === name || call.path === name)
    .map((call) => call.kwargs);
