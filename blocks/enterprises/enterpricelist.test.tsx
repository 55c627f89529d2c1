/*
 * Checks paging and search in the enterprise list by the offsets requested, since a needless
 * request leaves no trace on screen.
 */
import { waitFor } from '@testing-library/react-native';

import { gone, openPage, see, tap, type } from '@/testing/phone';
import { requestsFor } from '@/testing/stand-in';

const offsets = async () =>
  (await requestsFor('auto_group_enterprise.list')).map(
    ({ kwargs }) => (kwargs as { offset: number }).offset,
  );

test('a full page is followed by the next one, a short one by none', async () => {
  await openPage('enterpricelist');
  await see('已经到底了');
  // The first page came full with 22 rows, so the next starts there; that one was short and ended
  // the list.
  await waitFor(async () => expect(await offsets()).toEqual([0, 22]));
  await tap('远见管理咨询（上海）有限公司');
  await see('企业未认证');
  expect(await offsets()).toHaveLength(2);
});

test('the search narrows each group and counts along', async () => {
  await openPage('enterpricelist');
  await see(/^企业\(\d\d/);
  await type('请输入名称', '陶瓷');
  await see('企业(1)');
  await tap('文档(1)');
  await see('陶瓷釉料配方集');
  await gone('古韵陶瓷有限公司');
  const sent = (await offsets()).length;
  await tap('搜索');
  // The text hasn't changed, so the search button sends nothing new.
  expect(await offsets()).toHaveLength(sent);
  await tap('陶瓷釉料配方集');
  await see('预览');
});
