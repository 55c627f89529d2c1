import type { Endpoints } from '@/dev-server/session';

/** What the tenant has set for all pages. */
const configs = { 'pagetemplate.slug': 'kelvora' };

export const pageTemplateEndpoints: Endpoints = {
  'pagetemplate_web/get_pagetemplate_configs': () => ({ object: configs }),
};
