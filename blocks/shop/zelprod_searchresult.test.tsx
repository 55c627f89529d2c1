/*
 * A word in a link is decoded twice: "%2541" becomes "%41" and then "A", while "50%25" stays at
 * "50%", which cannot be decoded again.
 */
import { openPage, see } from '@/testing/phone';
import { requestsFor } from '@/testing/stand-in';

test.each([
  ['50%25', '50%'],
  ['%2541', 'A'],
])('the link with "%s" searches for "%s"', async (query, word) => {
  await openPage(`zelprod_searchresult?query=${query}`);
  await see(word);
  await see('暂无产品');
  expect(await requestsFor('zelprod_product_web.list')).toMatchObject([
    { kwargs: { limit: 10, offset: 0, filters: { data__name__icontains: word } } },
  ]);
});
