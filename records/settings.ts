import type { RecognisedAddress } from '@/records/old-shop';
import type { Reply } from '@/records/reply';

declare module '@/records/operations' {
  interface Operations {
    /** The tenant's modules by name; those that are on are true. */
    'zeluser_base.get_all_brellixs': () => Record<string, unknown>;
    /** Settings by name. */
    'zelconf_group.get_configs': (kwargs: { keys: string[] }) => Record<string, unknown>;
    /** An error when the tenant has no account with the recognition service. */
    'zelbaidu_secret._baidu_aip_config': () => Reply;
    'zelbaidu_nlp.address_identify': (kwargs: { text: string }) => Reply & {
      object?: Partial<RecognisedAddress>;
    };
  }
}
