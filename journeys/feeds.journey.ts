/*
 * Scrolls through the feed to its end and opens posts from it. The layout is checked by counting
 * pictures of equal height on the screen, and the speed of opening by holding back the server's
 * reply about the post.
 */
import { takePhone } from '@/journeys/phone';

const phone = takePhone();

/** How many pictures of a subject stand in each row. */
async function rowsOf(subject: string) {
  const tops = await phone.page.evaluate(
    (name) =>
      [...document.querySelectorAll('img')]
        .filter(({ src }) => decodeURI(src).includes(name))
        .map((picture) => picture.getBoundingClientRect().top),
    subject,
  );
  // Pictures with the same top form a row: tops of 100, 100, 100, 300 and 300 give the rows 100
  // and 300, and so [3, 2].
  const rows = [...new Set(tops)].toSorted((a, b) => a - b);
  return rows.map((row) => tops.filter((top) => top === row).length);
}

async function scrollTo(text: string) {
  const { page } = phone;
  await page.mouse.move(180, 600);
  const wanted = page.getByText(text).last();
  // Further posts may load on the way, so it scrolls in small turns and gives up after fifty.
  for (let turns = 0; turns < 50 && !(await wanted.isVisible()); turns++) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(150);
  }
  await wanted.scrollIntoViewIfNeeded();
}

it('shows posts to the last, and each at once when it is tapped', async () => {
  await phone.open('/app_kelvora-zelnote_feedslist');
  await phone.tap('同意并继续');
  await phone.see('洱海今天没有风');
  expect(await rowsOf('洱海')).toEqual([3, 2]);
  await phone.screenshot('feeds');
  await phone.page.locator('img[src*="洱海"]').first().tap();
  await phone.see('1 / 5');
  await phone.page.goBack();
  await phone.page.getByText('1 / 5').waitFor({ state: 'detached' });
  expect(phone.page.url()).toContain('feedslist');
  await scrollTo('给一册民国县志');
  expect(await rowsOf('县志')).toEqual([2, 2]);
  await scrollTo('已经到底了');
  // With this reply held, what the post shows can only come from what the app had before, and the
  // like button must stay away.
  await phone.forceReply({ of: 'zelnote_feeds_web.detail', held: true });
  await phone.tap('交作业：今天画的是还没有画完的昨天。');
  await phone.see('评论');
  await phone.screenshot('feed');
  expect(await phone.page.getByLabel('点赞').last().isVisible()).toBe(false);
});
