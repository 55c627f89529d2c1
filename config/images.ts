import type { ImageSourcePropType } from 'react-native';

/** Icons of the bottom tabs. */
export const appStatics: Record<string, ImageSourcePropType> = {
  'icon-0.png': require('@/config/images/icon-0.png'),
  'icon-1.png': require('@/config/images/icon-1.png'),
  'icon-2.png': require('@/config/images/icon-2.png'),
  'icon-3.png': require('@/config/images/icon-3.png'),
  'icon-4.png': require('@/config/images/icon-4.png'),
  'icon-selected-0.png': require('@/config/images/icon-selected-0.png'),
  'icon-selected-1.png': require('@/config/images/icon-selected-1.png'),
  'icon-selected-2.png': require('@/config/images/icon-selected-2.png'),
  'icon-selected-3.png': require('@/config/images/icon-selected-3.png'),
  'icon-selected-4.png': require('@/config/images/icon-selected-4.png'),
};

/** Each page image bears the first of its keys as its name; the same image may serve further keys. */
const pageImages: [image: ImageSourcePropType, keys: string][] = [
  [require('@/config/images/xvuqm7o_mizarm8r.png'), 'xvuqm7o_mizarm8r'],
  [require('@/config/images/xvuqmuh_mizarmld.png'), 'xvuqmuh_mizarmld xvuqroh_mizarnzv'],
  [
    require('@/config/images/xvuqo0i_mizarn3g.png'),
    'xvuqo0i_mizarn3g xvuqpq6_mizarnkv xvuqpxa_mizarnlw xvuqq4s_mizarnmv xvuqqyu_mizarnsv xvuqqzq_mizarnt6 xvuqr0g_mizarntt',
  ],
  [
    require('@/config/images/xvuqpkm_mizarnjy.png'),
    'xvuqpkm_mizarnjy xvuqpmx_mizarnkc xvuqprg_mizarnl2 xvuqptz_mizarnlf xvuqpzc_mizarnm5 xvuqq2b_mizarnmj xvuqqqt_mizarnqx xvuqqra_mizarnr4',
  ],
  [
    require('@/config/images/xvuqpme_mizarnkc.png'),
    'xvuqpme_mizarnkc xvuqpth_mizarnlf xvuqpys_mizarnm4 xvuqq1r_mizarnmi',
  ],
  [
    require('@/config/images/xvuqpmw_mizarnkc.png'),
    'xvuqpmw_mizarnkc xvuqpty_mizarnlf xvuqpzb_mizarnm5 xvuqq2a_mizarnmj',
  ],
  [require('@/config/images/xvuqpn9_mizarnkd.png'), 'xvuqpn9_mizarnkd xvuqpub_mizarnlg xvuqqb0_mizarnny'],
  [require('@/config/images/xvuqpnc_mizarnkd.png'), 'xvuqpnc_mizarnkd xvuqpue_mizarnlg'],
  [require('@/config/images/xvuqpnf_mizarnkd.png'), 'xvuqpnf_mizarnkd xvuqpuh_mizarnlg'],
  [require('@/config/images/xvuqpng_mizarnkd.png'), 'xvuqpng_mizarnkd xvuqpui_mizarnlg'],
  [require('@/config/images/xvuqpnh_mizarnkd.png'), 'xvuqpnh_mizarnkd xvuqpuj_mizarnlg'],
  [
    require('@/config/images/xvuqpnk_mizarnkd.png'),
    'xvuqpnk_mizarnkd xvuqpum_mizarnlg xvuqpyr_mizarnm4 xvuqq1q_mizarnmi',
  ],
  [
    require('@/config/images/xvuqpq2_mizarnkv.png'),
    'xvuqpq2_mizarnkv xvuqpx6_mizarnlw xvuqq4o_mizarnmv xvuqqqq_mizarnqx',
  ],
  [require('@/config/images/xvuqpq3_mizarnkv.png'), 'xvuqpq3_mizarnkv xvuqpx7_mizarnlw xvuqq4p_mizarnmv'],
  [require('@/config/images/xvuqprj_mizarnl2.png'), 'xvuqprj_mizarnl2 xvuqqrb_mizarnr4'],
  [require('@/config/images/xvuqpym_mizarnm4.png'), 'xvuqpym_mizarnm4 xvuqq1l_mizarnmi'],
  [require('@/config/images/xvuqqpq_mizarnqv.png'), 'xvuqqpq_mizarnqv'],
  [require('@/config/images/xvuqqq0_mizarnqw.png'), 'xvuqqq0_mizarnqw'],
  [require('@/config/images/xvuqrac_mizarnw6.png'), 'xvuqrac_mizarnw6'],
];

export const resourcesMap: Record<string, ImageSourcePropType | undefined> = Object.fromEntries(
  pageImages.flatMap(([image, keys]) => keys.split(' ').map((key) => [key, image])),
);

/** Fonts that start-up loads before the first screen. */
export const resourcesFontMap = {};
