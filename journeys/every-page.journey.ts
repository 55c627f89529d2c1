import { setTimeout as wait } from 'node:timers/promises';
import type { Page, Request } from 'playwright-core';
import { pageSlugs } from '@/config/pages';
import { sampleQuery } from '@/dev-server/samples/page-addresses';
import { takePhone } from '@/journeys/phone';

const phone = takePhone();
const TABS = 6;

/** Runs in the browser. The texts of covered pages do not count. Some pages show pictures alone, a video the way back. */
const showsSomething = () =>
  document.body.innerText.trim() ||
  [...document.querySelectorAll('iframe, img, [aria-label="返回"]')].some((part) =>
    part.checkVisibility({ visibilityProperty: true }),
  );

/** The browser's driver knows this too, but now and then it waits for ever for a frame in the page. */
function watchRequests(tab: Page) {
  const open = new Set<Request>();
  let changed = 0;
  const begin = (request: Request) => {
    open.add(request);
    changed = Date.now();
  };
  const end = (request: Request) => {
    open.delete(request);
    changed = Date.now();
  };
  tab.on('request', begin).on('requestfinished', end).on('requestfailed', end);
  tab.on('domcontentloaded', () => open.clear());

  /** Whether the page comes to rest: for half a second it neither asks nor waits for a reply. */
  return async () => {
    const limit = Date.now() + 90_000;
    while (open.size || Date.now() - changed < 500) {
      if (Date.now() > limit) return false;
      await wait(100);
    }
    return true;
  };
}

/** Opens one page after the other, and tells what is wrong with them. */
async function visit(tab: Page, slugs: string[]) {
  const faults: string[] = [];
  let open = '';
  tab.on('pageerror', ({ message }) => faults.push(`${open}: ${message}`));
  tab.on('console', (line) => {
    if (line.type() === 'error') faults.push(`${open}: ${line.text()}`);
  });
  const comesToRest = watchRequests(tab);
  for (let slug = slugs.pop(); slug; slug = slugs.pop()) {
    open = slug;
    await tab.goto(phone.urlOf(`/${slug}${sampleQuery(slug)}`));
    await tab.waitForFunction(showsSomething).catch(() => faults.push(`${slug}: blank`));
    if (!(await comesToRest())) faults.push(`${slug}: asks without end`);
    if (await tab.getByText('页面出现错误').count()) faults.push(`${slug}: cannot be drawn`);
  }
  return faults;
}

it.each([
  ['a member', true],
  ['a visitor', false],
])(
  'every page opens for %s',
  async (_, isMember) => {
    await phone.open('/app_kelvora-zeluser_login');
    await phone.tap('同意并继续');
    if (isMember) {
      await phone.signIn();
      await phone.see('文明');
    }
    const slugs = [...pageSlugs];
    const context = phone.page.context();
    const tabs = await Promise.all(Array.from({ length: TABS }, () => context.newPage()));
    expect((await Promise.all(tabs.map((tab) => visit(tab, slugs)))).flat()).toEqual([]);
  },
  300_000,
);
