/*
 * Checks the home page for what is loaded, what is visible and what is said too early. The first
 * test watches the requests for scripts, the second the banner of a home page that began beneath
 * another one, the third each text the page shows while it loads.
 */
import { takePhone } from '@/journeys/phone';

const phone = takePhone();

async function swipeBanner() {
  const { mouse } = phone.page;
  await mouse.move(300, 150);
  await mouse.down();
  // Ten steps make the move a drag of 24 pixels at a time instead of one jump.
  await mouse.move(60, 150, { steps: 10 });
  await mouse.up();
  await phone.page.waitForTimeout(600);
}

it('draws what a member has contributed, and starts without the chart library', async () => {
  const scripts: string[] = [];
  // It listens before the app opens, or the first scripts would be missed.
  phone.page.on('request', (request) => {
    if (request.resourceType() === 'script') scripts.push(request.url());
  });
  await phone.open();
  await phone.tap('同意并继续');
  await phone.tap('DeepSeek客服');
  await phone.signIn();
  await phone.see('个人总贡献：2680');
  await phone.screenshot('home');
  expect(scripts.filter((url) => url.includes('/chart'))).toEqual([]);

  for (let slide = 1; slide < 4; slide++) await swipeBanner();
  await phone.see('2,000');
  expect(scripts.filter((url) => url.includes('/chart'))).toHaveLength(1);
  await phone.screenshot('contribution');
});

it('shows its pictures although it has loaded beneath another page', async () => {
  await phone.open('/app_kelvora-about');
  await phone.tap('同意并继续');
  const banner = phone.page.locator('img[src*="banners"]').first();
  // The banner is covered here, so it can be awaited as attached but not as seen.
  await banner.waitFor({ state: 'attached' });
  await phone.page.getByLabel('返回').tap();
  await phone.page.waitForTimeout(1500);
  expect(await banner.evaluate((img) => getComputedStyle(img).opacity)).toBe('1');
});

it('does not say that there is nothing before it has looked', async () => {
  const shown: string[] = [];
  phone.page.on('console', (line) => {
    if (line.type() === 'debug') shown.push(line.text());
  });
  // The observer is in place before the app draws, so it also catches a text that stands for a
  // moment only. It reports through console.debug, which the listener above collects.
  await phone.page.addInitScript(() => {
    const tell = () => console.debug(document.body.innerText);
    new MutationObserver(tell).observe(document, { childList: true, subtree: true });
  });
  await phone.open();
  await phone.tap('同意并继续');
  await phone.see('DeepSeek客服');
  expect(shown.filter((text) => text.includes('暂无内容'))).toEqual([]);
});
