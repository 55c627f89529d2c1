import type { Endpoints } from '@/dev-server/session';

export const locationEndpoints: Endpoints = {
  /** Chinese maps lie a few hundred metres beside the world's; how far differs a little from place to place. */
  'ptools_lbs/translate': ({ locations }) => {
    const [latitude, longitude] = locations as [number, number];
    return { object: [latitude + 0.0014, longitude + 0.0062] };
  },
};
