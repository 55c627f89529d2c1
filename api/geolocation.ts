import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  type LocationObject,
} from 'expo-location';

import { askLocation, convertToGcj02, currentPosition, within } from '@/api/location';
import { asyncGetRootUrl } from '@/config/base';
import { watchInBackground, watchPosition, type Updates } from '@/platform/position-updates';

type Coords = LocationObject['coords'];
type OnCoords = (coords: Coords) => void;
interface NotifyOption {
  /** Hears of every position, also after the page has closed. */
  notify_url?: string;
  [more: string]: unknown;
}

// The relay: a page may name addresses of the tenant's server that hear of every position

const JSON_CONTENT = { 'Content-Type': 'application/json' };
const notified = new Map<string, NotifyOption>();

const originOf = (url: string) => {
  try {
    return new URL(url).origin;
  } catch {
    return undefined;
  }
};

function addNotify(option: NotifyOption) {
  const { notify_url } = option;
  if (notify_url && originOf(notify_url) === originOf(asyncGetRootUrl())) notified.set(notify_url, option);
}

async function doNotify(positions: LocationObject[]) {
  const locations: LocationObject[] = [];
  for (const position of positions) locations.push(await convertToGcj02(position));
  for (const [url, option] of notified) {
    try {
      const body = JSON.stringify({ option, response: { locations } });
      const reply = await fetch(url, { method: 'POST', headers: JSON_CONTENT, body });
      console.log('doNotify', await reply.text());
    } catch (error) {
      console.log('doNotify', error);
    }
  }
}

// The adapter

/** Starts and ends one after the other, however long each takes. */
class Stream {
  #last: Promise<Updates | void> = Promise.resolve();

  constructor(readonly open: () => Promise<Updates>) {}

  start() {
    this.end();
    this.#last = this.#last.then(this.open).catch((error: unknown) => console.warn('Geolocation', error));
  }

  end() {
    this.#last = this.#last.then((updates) => updates?.remove());
  }
}

/** The positions that web pages ask for. */
class AdaptedGeolocation {
  #callback?: OnCoords;
  #updates = new Stream(() => watchPosition((position) => void this.#tell(position)));
  #relay = new Stream(() => watchInBackground((positions) => void doNotify(positions)));

  async #tell(position: LocationObject) {
    const { coords } = await convertToGcj02(position);
    this.#callback?.(coords);
  }

  /** The best that can be had within a few seconds. */
  async getCurrentPosition(): Promise<Coords> {
    if (!(await askLocation())) throw new Error('用户拒绝授权');
    const quickly = [
      () => within(6000, getCurrentPositionAsync({ accuracy: Accuracy.Highest })),
      () => within(1000, getLastKnownPositionAsync()),
    ];
    for (const find of quickly) {
      const position = await find().catch((error: unknown) => console.log('getCurrentPosition', error));
      if (position) return position.coords;
    }
    return (await currentPosition({ timeout: 10_000, maximumAge: 1_440_000 })).coords;
  }

  /**
   * Only the latest callback hears the positions, until the function that is given back is called, for a page that
   * closes. The addresses that the page named go on hearing.
   */
  onLocationChange(callback: OnCoords, option: NotifyOption = {}) {
    this.#callback = callback;
    addNotify(option);
    this.startWatch();
    return () => {
      if (callback !== this.#callback) return;
      this.#callback = undefined;
      this.#updates.end();
    };
  }

  startWatch() {
    if (this.#callback) this.#updates.start();
    if (notified.size) this.#relay.start();
  }

  stopWatch() {
    this.#updates.end();
    this.#relay.end();
  }
}

export const Geolocation = new AdaptedGeolocation();
