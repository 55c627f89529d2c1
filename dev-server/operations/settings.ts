/*
 * Answers configuration requests from fixed samples and hands free text to `recognise`. Setting
 * names that the sample does not hold are left out of the reply without an error.
 */
import { recognise } from '@/dev-server/endpoints/address-text';
import { modules, settings } from '@/dev-server/samples/settings';
import type { Handlers } from '@/dev-server/session';

/**
 * Turns a list such as ['a', 'b'] into { a: true, b: true }.
 */
export const modulesOn = () => Object.fromEntries(modules.map((name) => [name, true]));

export const settingsOperations = {
  'zeluser_base.get_all_brellixs': modulesOn,

  'zelconf_group.get_configs': ({ keys }) =>
    Object.fromEntries(Object.entries(settings).filter(([name]) => keys.includes(name))),

  'zelbaidu_secret._baidu_aip_config': () => ({}),

  'zelbaidu_nlp.address_identify': ({ text }) => ({ object: recognise(text) }),
} satisfies Partial<Handlers>;
