import { setTimeout as wait } from 'node:timers/promises';
import { runInContext } from 'node:vm';

import { LINK_SCHEME } from '@/config/build';
import { sampleQuery } from '@/dev-server/samples/page-addresses';
import { startServer } from '@/dev-server/server';
import { standInUrl } from '@/platform/stand-in-url';
import { createEngine } from '@/scripts/android-app/engine';
import { installNativeModules } from '@/scripts/android-app/native-modules';
import { createWindow } from '@/scripts/android-app/window';
import { MMKV_KEYS_APP, MMKV_KEYS_LOGIN } from '@/toolkit/keys';

/** The sample member who has some of everything. */
const MEMBER = '13800000001';

/** What the scripts offer to the native side. */
interface Entrances {
  AppRegistry: { runApplication(name: string, details: object): void };
  RCTDeviceEventEmitter: { emit(event: string, details?: object): void };
}

/** The way to a stand-in server of its own. */
async function connect() {
  const { url } = await startServer();
  let requests = 0;
  return {
    async fetch(address: string, { method, headers, body }: RequestInit = {}) {
      requests += 1;
      try {
        return await fetch(address.replace(standInUrl, url), { method, headers, body });
      } finally {
        requests -= 1;
      }
    },

    /** Until the app has asked for nothing for a while. */
    async settled() {
      for (let quiet = 0; quiet < 5; quiet = requests ? 0 : quiet + 1) await wait(30);
    },

    /** What the app has stored once this member has signed in. */
    async signIn(name: string) {
      const reply = await fetch(`${url}/_dev/sign_in`, { method: 'POST', body: JSON.stringify({ name }) });
      const { installation, nimbra_state } = (await reply.json()) as Record<string, object>;
      return {
        [MMKV_KEYS_APP.isAgreeAgreement]: 'true',
        [MMKV_KEYS_LOGIN.installation]: JSON.stringify(installation),
        [MMKV_KEYS_LOGIN.nimbraState]: JSON.stringify(nimbra_state),
      };
    },

    /** The pages that the app has shown, which it reports a second later. */
    async shownPages() {
      await wait(1000);
      await this.settled();
      const events = (await (await fetch(`${url}/_dev/analytics`)).json()) as Record<string, string>[];
      const views = events.filter(({ vuqapp_event }) => vuqapp_event === 'zovur.view');
      return new Set(views.map(({ vuqhref }) => vuqhref!.split('?')[0]!));
    },
  };
}

/** Runs the scripts of the Android app without a phone. */
export async function startApp(scripts: string) {
  const faults: string[] = [];
  const note = (fault: unknown) => faults.push((fault as Error).stack ?? String(fault));
  process.on('uncaughtException', note).on('unhandledRejection', note);

  const server = await connect();
  const window = createWindow();
  const engine = createEngine(note);
  const missingModules = installNativeModules(engine, await server.signIn(MEMBER));
  const entrances: { [Name in keyof Entrances]?: () => Entrances[Name] } = {};
  Object.assign(engine, {
    nativeFabricUIManager: window.nativeFabricUIManager,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: keyof Entrances, entrance: () => never) => (entrances[name] = entrance),
  });
  runInContext(scripts, engine, { filename: 'index.android.bundle' });
  // The scripts have put up one that asks a native module.
  engine.fetch = (...request: Parameters<typeof server.fetch>) => server.fetch(...request);

  const emitter = entrances.RCTDeviceEventEmitter!();
  async function show() {
    entrances.AppRegistry!().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
    await wait(1000);
    await server.settled();
  }
  await show();

  return {
    missingModules,
    shownPages: () => server.shownPages(),

    /** Opens a page by its link, leaves it again, and gives the first thing that went wrong: others follow from it. */
    async visit(slug: string) {
      emitter.emit('url', { url: `${LINK_SCHEME}://${slug}${sampleQuery(slug)}` });
      await server.settled();
      if (window.texts().some((text) => text.includes('页面出现错误'))) note('It could not be drawn.');
      emitter.emit('hardwareBackPress');
      await server.settled();
      // Some faults end the whole app.
      if (!window.texts().length) await show();
      return faults.splice(0)[0];
    },
  };
}
