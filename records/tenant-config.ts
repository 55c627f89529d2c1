import type { Reply } from '@/records/reply';

/** One slide of the home banner. */
export interface BannerSlide {
  data: { url?: string };
}

/** How the tenant runs the knowledge business. */
export interface TenantConfig {
  /** Paid features show. */
  is_charge: boolean;
  /** Customer service answers this number. */
  contact_mobile: string;
  /** Red-packet yuan for each 100 of contribution value; missing while none are given. */
  conp?: number;
  /** Price of a number that somebody has left, in fen; null or missing while none are sold. */
  ts_price?: number | null;
  /** What an enterprise lodges with the platform, in fen. */
  deposit: number;
  /** The pictures of the home banner, once the tenant has chosen any. */
  vuqapp_images?: BannerSlide[] | null;
  /** What members read before they upload. */
  uploadrelue: string;
  /** What members read before they close their account; rich text. */
  logout_tip: string;
}

declare module '@/records/operations' {
  interface Operations {
    'config.get': () => Reply & { data: TenantConfig };
  }
}
