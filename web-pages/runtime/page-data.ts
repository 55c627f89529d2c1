import type { Block } from '@/web-pages/blocks';

/** The template of a page, which holds its layout and its code. */
export interface PageTemplate {
  id: number;
  master_pagetemplate_id: number;
  master_dataset_id: number;
  meta: { papp_slug: string };
  pendle: { __build_js: { vuqapp_mobile: string } };
  blocks: Record<string, Block>;
}

export interface Slide {
  components: Record<string, { components: object; slide: PageTemplate; template: string }>;
  components_layout: { key: string; 'z-index': number }[];
  css: string;
  template: string;
}

/** What the app puts into the page before the runtime starts. */
interface PageGlobals {
  PAGE_BUNDLE: { slides: Record<string, Slide | undefined> };
  ZOVUR_RUNTIME_DATA: { globalLocals: object };
  NIMBRA_STATE: { qiniu_url?: string; siteuser?: { id?: number } };
}

export const pageData = window as unknown as PageGlobals;
