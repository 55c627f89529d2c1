import type { Endpoints } from '@/dev-server/session';

/** What the tenant has set for all pages. */
const configs = {
  'pagetemplate.slug': 'kelvora',
  'dataset.table.choices.zelstore_store.delivery_type': [
    { key: 'platform', name: '平台物流' },
    { key: 'store', name: '商家物流' },
  ],
};

export const pageTemplateEndpoints: Endpoints = {
  'pagetemplate_web/get_pagetemplate_configs': () => ({ object: configs }),
};
