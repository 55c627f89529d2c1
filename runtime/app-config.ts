import { appConfigBase, tabbarPaths } from '@/config/base';

/** The configuration that the navigation is built from; taken once, so it keeps the root address of the start. */
export const appConfig = {
  ...appConfigBase,
  tabbarPaths,
  simplePages: appConfigBase.pages.filter((slug) => !tabbarPaths.includes(slug)),
};
