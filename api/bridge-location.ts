/*
 * Offers location operations to web pages in two tables, which differ in how the answer travels
 * back. The two start operations of the second table make the same call, and stopLocationUpdate in
 * the first is their counterpart.
 */
import * as ExpoLocation from 'expo-location';

import { Geolocation } from '@/api/geolocation';
import { amapGetCurrentPositionSignIn, convertToGcj02, currentPosition } from '@/api/location';
import { messageOf } from '@/toolkit/text-of';

type LocationService = Record<string, (options: unknown) => unknown>;

/** Those that answer web pages with their result. */
export const locationAnswering = {
  stopLocationUpdate: () => Geolocation.stopWatch(),
  amapGetCurrentPositionSignIn: () => amapGetCurrentPositionSignIn(),

  callExpoLocation({ apiName, options }: { apiName: string; options?: unknown }) {
    // Own members ending in Async pass, such as getCurrentPositionAsync; an inherited name such as
    // toString throws.
    const isOperation = Object.hasOwn(ExpoLocation, apiName) && apiName.endsWith('Async');
    if (!isOperation) throw new Error(`没有这个操作: ${apiName}`);
    return (ExpoLocation as unknown as LocationService)[apiName]!(options);
  },
  async callGeolocation({ apiName, options }: { apiName: string; options?: PositionOptions }) {
    if (apiName !== 'getCurrentPosition') return undefined;
    // A failure becomes an ordinary value, so the page must look at its status.
    return currentPosition(options).catch((error: unknown) => ({ status: 'error', error: messageOf(error) }));
  },
};

/** Those that answer through callbacks. */
export const locationCalling = {
  startLocationUpdate: () => Geolocation.startWatch(),
  startLocationUpdateBackground: () => Geolocation.startWatch(),

  async getLocation({ type }: { type?: string }) {
    const coords = await Geolocation.getCurrentPosition();
    // The conversion works on a whole position, hence the wrapping and unwrapping of coords.
    return type === 'gcj02' ? (await convertToGcj02({ coords })).coords : coords;
  },
};
