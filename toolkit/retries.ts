import { useEffect, useEffectEvent } from 'react';

import { Emitter } from '@/toolkit/emitter';

/** Stands in place of what could not be loaded. */
export const LOAD_FAILED = '加载失败，点击重试';

const retries = new Emitter<{ retry: [] }>();

/** Tries once more to load the pictures and texts that could not be loaded. */
export const retryLost = () => void retries.emit('retry');

/** Runs `retry` when the page is pulled down, as long as something is lost. */
export function useRetry(isLost: boolean, retry: () => void) {
  const hear = useEffectEvent(retry);
  useEffect(() => {
    if (!isLost) return undefined;
    const listen = () => hear();
    retries.on('retry', listen);
    return () => retries.removeListener('retry', listen);
  }, [isLost]);
}
