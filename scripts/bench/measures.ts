import { chromium, type BrowserContext, type Page } from 'playwright-core';

import { listPages } from '@/scripts/bench/builds';

/** What a measure gives for the yardstick, and for what is held against it. */
export type Pair = [base: number, compared: number];

const PHONE = { viewport: { width: 360, height: 800 }, locale: 'zh-CN' };

/** Other work on the computer only ever adds time, and so does warming up: the faster half of the runs counts. */
function typical(times: number[]) {
  const faster = times.sort((a, b) => a - b).slice(0, Math.ceil(times.length / 2));
  return faster.reduce((sum, time) => sum + time, 0) / faster.length;
}

/** Measures both in turn, so that whatever slows the computer slows both. */
async function compare(rounds: number, measures: (() => Promise<number>)[]) {
  const times = measures.map((): number[] => []);
  for (let round = 0; round < rounds; round++)
    for (const side of round % 2 ? [0, 1] : [1, 0]) times[side]!.push(await measures[side]!());
  return times.map(typical) as Pair;
}

const firstTab = (page: Page) => page.evaluate<{ time: number; modules: number }>('firstTab');

async function openTab(context: BrowserContext) {
  const page = await context.newPage();
  await page.addInitScript({ path: 'scripts/bench/watch-start.js' });
  return page;
}

/** The first start asks for it, and later ones do not. An app without terms has its tabs at once. */
async function agreeToTerms(context: BrowserContext, url: string) {
  const page = await openTab(context);
  await page.goto(url);
  await page.getByText('同意并继续').or(page.getByRole('tab')).first().click();
  await firstTab(page);
  await page.close();
}

/** Milliseconds for a change of one row among 500: on React's own state, and on a screen's store. */
export async function commits(url: string) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const context = await browser.newContext(PHONE);
  await agreeToTerms(context, url);
  const open = async (slug: string) => {
    const page = await context.newPage();
    await page.goto(`${url}/${slug}`);
    await page.waitForFunction('globalThis.timeCommits');
    return () => page.evaluate<number>('timeCommits(20)');
  };
  const pair = await compare(200, [await open(listPages.react), await open(listPages.store)]);
  await browser.close();
  return pair;
}

/**
 * Starts each app again and again, and gives the processor's milliseconds in its script. As on a phone the script is
 * already compiled: that takes a browser with a profile, and the flag, without which the first exception, which a
 * library throws, would have the browser read the whole script again.
 */
export async function starts(urls: string[]) {
  const context = await chromium.launchPersistentContext('', {
    ...PHONE,
    executablePath: process.env.CHROMIUM,
    args: ['--js-flags=--no-enable-lazy-source-positions'],
  });
  for (const url of urls) await agreeToTerms(context, url);
  const page = await openTab(context);
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const scriptRun = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ScriptDuration')!.value * 1000;
  };
  const modules: number[] = [];
  const start = async (url: string, side: number) => {
    await page.goto('about:blank');
    const before = await scriptRun();
    await page.goto(url, { waitUntil: 'commit' });
    modules[side] = (await firstTab(page)).modules;
    return (await scriptRun()) - before;
  };
  const scriptTime = await compare(
    150,
    urls.map((url, side) => () => start(url, side)),
  );
  await context.close();
  return { modules: modules as Pair, scriptTime };
}

/** Milliseconds from the address to the first tab, in a browser that has never seen the app. */
export async function firstVisits(urls: string[]) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const open = async (url: string) => {
    const agreed = await browser.newContext(PHONE);
    await agreeToTerms(agreed, url);
    const storageState = await agreed.storageState();
    return async () => {
      const context = await browser.newContext({ ...PHONE, storageState });
      const page = await openTab(context);
      await page.goto(url, { waitUntil: 'commit' });
      const { time } = await firstTab(page);
      await context.close();
      return time;
    };
  };
  const pair = await compare(10, await Promise.all(urls.map(open)));
  await browser.close();
  return pair;
}
