import type { Endpoints } from '@/dev-server/session';

const SHANGHAI = { province: '上海市', city: '上海市', district: '徐汇区', adcode: '310104' };

export const locationEndpoints: Endpoints = {
  /** What stands at a place: it knows one only. */
  'ptools_lbs/gcoder_verbose': () => ({
    object: { address: '上海市徐汇区漕溪北路398号', ad_info: SHANGHAI },
  }),

  /** Chinese maps lie a few hundred metres beside the world's; how far differs a little from place to place. */
  'ptools_lbs/translate': ({ locations }) => {
    const [latitude, longitude] = locations as [number, number];
    return { object: [latitude + 0.0014, longitude + 0.0062] };
  },
};
