import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Opens the dialler; without a number nothing happens. */
export const callNumber = (p: ZovurVuqProxy, number: string | undefined) =>
  p.makePhoneCall({ phoneNumber: number });
