import type { PageWork } from '@/frame/page-work';
import type { Handler } from '@/toolkit/views/handler';

/** Inputs wrap what was typed; other components report their value itself. */
function reportedValue(event: unknown) {
  const detail = (event as { detail?: unknown } | null | undefined)?.detail;
  return typeof detail === 'object' && detail && 'value' in detail ? detail.value : event;
}

const bindEvent =
  (work: PageWork, action: string, path: string, data: unknown[]): Handler =>
  (value) => {
    const [eventData, eventData2] = data;
    if (path) work.p.store.commit('setState', { [`state.${path}`]: reportedValue(value) });
    if (action) work.tap(action, { context: { eventData, eventData2 }, data: value });
  };

const isRecord = (value: unknown): value is object => Object(value) === value;

/**
 * The handlers of one screen: they write a reported value to a state path and run an action, as given. The same
 * binding gives the same handler, so that views see by identity that nothing changed; one for a record goes with it.
 */
export function handlersOf(work: PageWork) {
  const plain = new Map<string, Handler>();
  const byRecord = new WeakMap<object, Map<string, Handler>>();

  function kept(record: object | undefined) {
    if (!record) return plain;
    const handlers = byRecord.get(record) ?? new Map<string, Handler>();
    byRecord.set(record, handlers);
    return handlers;
  }

  return (action: string, path: string, data: unknown[]): Handler => {
    const records = data.filter(isRecord);
    if (records.length > 1) return bindEvent(work, action, path, data);
    const handlers = kept(records[0]);
    const binding = [
      action,
      path,
      ...data.map((value) => (isRecord(value) ? '' : JSON.stringify(value))),
    ].join(':');
    const handler = handlers.get(binding) ?? bindEvent(work, action, path, data);
    handlers.set(binding, handler);
    return handler;
  };
}
