/*
 * Tries the page of original works from the outside: search, categories, likes, and what shows
 * when replies come late or not at all. Most tests start from `openWorks` and then bend a single
 * reply with `nextReply`. Likes are counted by the label "取消点赞", which a work bears while it is
 * liked, so one more of them means that one like was added.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { wait } from '@/frame/guards';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

/** The page, with the paintings chosen. */
async function openWorks() {
  // Waiting for a text from a work card makes sure that the list has come, so a test can bend the
  // next reply without catching this one.
  await openPage('original');
  await tap('文化创意');
  await tap('国画');
  await see('和其他2人');
}

// Typing alone sends nothing. The request before the last still has a null word, and the choice of
// "书法" sends the word along.
test('what was typed counts from the next choice of a category on', async () => {
  await openWorks();
  await type('请输入编码关键词', '小楷');
  await tap('书法');
  expect(await see(/^编码/)).toHaveLength(1);
  const sent = await requestsFor('essay_web.list');
  expect(sent.slice(-2)).toMatchObject([
    { kwargs: { filters: { data__name__icontains: null } } },
    { kwargs: { filters: { data__name__icontains: '小楷' } } },
  ]);
  await tap('科技创新');
  await see('暂无内容');
});

test('works are searched by a tap on "搜索" and by the search key of the keyboard', async () => {
  // Looks at the screen anew at each call. A card has one line that begins with "编码", so the
  // number of lines is the number of works.
  const codes = () => screen.queryAllByText(/^编码/);
  await openWorks();
  const all = codes().length;
  await type('请输入编码关键词', '寒梅');
  await tap('搜索');
  await waitFor(() => expect(codes()).toHaveLength(1));
  await type('请输入编码关键词', '');
  fireEvent(screen.getByPlaceholderText('请输入编码关键词'), 'submitEditing');
  await waitFor(() => expect(codes()).toHaveLength(all));
});

// "书法" is chosen first and its reply held, so it arrives after that of "陶瓷". The last check comes
// after the wait, when the late reply has had its chance to replace the list.
test('the list follows the category chosen last, however late the others answer', async () => {
  await openWorks();
  await nextReply({ of: 'essay_web.list', held: true });
  await tap('书法');
  await tap('陶瓷');
  await see('罗文博');
  await repliesAsUsual();
  await act(() => wait(300));
  await see('罗文博');
});

// The first tap is refused by the server and must leave the number of likes as it was; the second
// one is taken, and the count 17 comes with the list loaded after it.
test('a like shows once the server has taken it; a refusal is told', async () => {
  await openWorks();
  const before = (await see('取消点赞')).length;
  await nextReply({ of: 'essay_like.toggle', result: { status: 'error' } });
  await tap('点赞', '吴若水');
  await see('操作错误！');
  await tap('确定');
  expect(await see('取消点赞')).toHaveLength(before);
  await tap('点赞', '吴若水');
  await see('17');
  expect(await see('取消点赞')).toHaveLength(before + 1);
  await tap(/^编码/);
  await see('原创详情');
});

// The reply to the like is lost, so the page has to learn from the list that it was taken. The
// second tap is made while the first still waits, and must not turn into an unlike.
test('neither a second tap nor a lost reply takes a like back', async () => {
  await openWorks();
  const before = (await see('取消点赞')).length;
  await nextReply({ of: 'essay_like.toggle', drop: 'reply', held: true });
  await tap('点赞', '吴若水');
  await tap('点赞', '吴若水');
  await repliesAsUsual();
  await see('17');
  await act(() => wait(300));
  expect(await see('取消点赞')).toHaveLength(before + 1);
  await gone(/网络异常/);
});

// The like itself succeeds and the load after it fails. The mark has to come from the page's own
// change of the row, not from the list.
test('a like stays, without a word, when only the list after it is lost', async () => {
  await openWorks();
  const before = (await see('取消点赞')).length;
  await nextReply({ of: 'essay_web.list', drop: true });
  await tap('点赞', '吴若水');
  await waitFor(async () => expect(await see('取消点赞')).toHaveLength(before + 1));
  await act(() => wait(300));
  expect(await see('取消点赞')).toHaveLength(before + 1);
  await gone(/网络异常/);
});

// Starts on another page so that the failing reply is in place before this one asks for its
// categories. The null fields of the work check that a card can do without them. After the tap the
// categories have been asked for twice, the products once: what has come is not loaded again.
test('works without their lists show; categories that were lost come by a tap', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await openPage('zeladdress_list');
  await nextReply({ of: 'essay_category.list', reply: { status: 'error' } });
  goTo('original');
  const data = { code: 'YC1', member_uuids: null, urllist: null, image: null };
  await nextReply({ of: 'essay_web.list', result: { objects: [{ id: 7, uuid: '7', data }] } });
  await tap('加载失败，点击重试');
  await see('书法');
  await see('编码 : YC1');
  expect(await requestsFor('essay_category.list')).toHaveLength(2);
  expect(await requestsFor('essay_product_category_web.list')).toHaveLength(1);
});
