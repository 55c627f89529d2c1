import { useEffect, useEffectEvent } from 'react';

import { onBackKey } from '@/toolkit/views/back-key';

/** Takes the phone's back key from what lies underneath, unless there is no listener, or it gives false. */
export function useBackKey(listener: (() => boolean | void) | undefined) {
  const takes = listener !== undefined;
  const hear = useEffectEvent(() => listener?.() !== false);
  useEffect(() => (takes ? onBackKey(() => hear()) : undefined), [takes]);
}
