/*
 * Subscribes after mounting, unsubscribes on unmounting, and subscribes anew when the name
 * changes.
 */
import { useEffect, useEffectEvent } from 'react';

import { globalEvents, type GlobalEvents } from '@/toolkit/events';

/** Hears an event while the component is mounted. */
export function useGlobalEvent<Name extends keyof GlobalEvents>(
  name: Name,
  listener: (...args: GlobalEvents[Name]) => void,
) {
  // Calls the listener of the latest render, so a new function on each render needs no new
  // subscription.
  const hear = useEffectEvent(listener);
  useEffect(() => {
    const listen = (...args: unknown[]) => hear(...(args as GlobalEvents[Name]));
    globalEvents.on<string>(name, listen);
    return () => globalEvents.removeListener<string>(name, listen);
  }, [name]);
}
