import type { EssayForm } from '@/records/knowledge';

/** Whether others may download a work: new works say so in one field, changed ones in another, and a "no" holds. */
export const isDownloadable = ({ is_onsale, is_active }: Pick<EssayForm, 'is_onsale' | 'is_active'>) =>
  is_onsale !== false && is_active !== false;
