import { maskSecrets } from '@/network/mask';
import { getIsSaveLog, logEvents } from '@/toolkit/log-capture';

interface NetlogRequest {
  url: string;
  method: string;
  headers: unknown;
  body: unknown;
}
export interface NetlogOutcome {
  state: 'pending' | 'success' | 'error';
  /** Milliseconds. */
  took: number;
  /** HTTP status; 0 while pending, -1 when no reply could be read. */
  status: number;
  response?: unknown;
  responseHeaders?: unknown;
}
export interface Netlog extends NetlogRequest, NetlogOutcome {
  id: number;
  date: Date;
}

const MAX_ENTRIES = 100;
const entries: Netlog[] = [];
let lastId = 0;

const announce = (log?: Netlog) => logEvents.emit('network', { log, logs: entries });

/** The entries themselves, oldest first. */
export const getNetlogs = () => entries;

/** Gives nothing while log capture is off. Entries hold no secrets. */
export function addNetlog(request: NetlogRequest): Netlog | undefined {
  if (!getIsSaveLog()) return undefined;
  const entry: Netlog = {
    id: ++lastId,
    date: new Date(),
    ...(maskSecrets(request) as NetlogRequest),
    state: 'pending',
    took: 0,
    status: 0,
  };
  entries.push(entry);
  if (entries.length > MAX_ENTRIES) entries.shift();
  announce(entry);
  return entry;
}

/** Also completes an entry made before log capture was switched off. */
export function updateNetlog(entry: Netlog, changes: Partial<NetlogOutcome>) {
  const index = entries.findIndex(({ id }) => id === entry.id);
  if (index >= 0) entries[index] = { ...entry, ...(maskSecrets(changes) as Partial<NetlogOutcome>) };
  announce(entry);
}

export function clearNetlogs() {
  entries.length = 0;
  announce();
}
