/*
 * Answers every request for a parcel's trace with the same sample, whatever its number.
 */
import { parcelTrace } from '@/dev-server/samples/parcel-trace';
import type { Endpoints } from '@/dev-server/session';

export const deliveryEndpoints: Endpoints = {
  'orderdelivery/get_trace_by_tracking_number': () => ({ trace: parcelTrace }),
};
