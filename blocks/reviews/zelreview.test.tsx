import { waitFor } from '@testing-library/react-native';

import type { ListQuery } from '@/records/reply';
import type { ReviewSubmission } from '@/records/review';
import { albumHolds } from '@/testing/album';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

// Jest hoists this call above the imports, so the pages get the mocked picker too.
jest.mock('expo-image-picker');

const SUBMIT = 'zelreview_web.submit_comment';
/**
 * Returns the arguments of the recorded requests in order, so a position in the result tells first
 * try from second.
 */
const sentTo = async (operation: string) => (await requestsFor(operation)).map(({ kwargs }) => kwargs);

test('something bought is reviewed, and its page shows the review', async () => {
  await openPage('zelreview_toreview');
  await tap('景泰蓝胸针');
  await tap('提交');
  await see('请先填写评价');
  await tap('确定');
  await type('请输入你的评价', '珐琅颜色很正');
  await tap('包装用心');
  await tap('4星', '物流');
  await see('好');
  albumHolds('a.png', 'b.png');
  await tap('上传图片');
  await tap('从手机相册选择');
  await see('删除图片', 2);

  // A look at another page leaves all of it as it is.
  goTo('zeladdress_edit');
  await see('新建收货地址');
  await tap('返回', -1);
  await gone('新建收货地址');
  // Only the next submission fails. The form must survive that, because the second tap on 提交 sends
  // it without anything being typed again.
  await nextReply({ of: SUBMIT, result: { status: 'error' } });
  await tap('提交');
  await see('发布失败');
  await tap('确定');
  await tap('提交');
  await see('评价成功');
  await gone('景泰蓝胸针');
  // Skips the refused first submission and takes the second.
  const [, review] = (await sentTo(SUBMIT)) as ReviewSubmission[];
  // Picked as a, b and sent as b, a: the newest picture comes first.
  expect(review!.images.map(({ data }) => data!.name)).toEqual(['b.png', 'a.png']);
  // Only 物流 was changed, to 4. The other scores keep their starting 5.
  expect(review).toMatchObject({
    image: review!.images[0]!.value,
    score: 5,
    tag_uuids: [expect.any(String)],
    score_data: [{ score: 5 }, { score: 5 }, { name: '物流', score: 4 }],
  });

  await tap('已评价');
  await tap('查看评价', '景泰蓝胸针');
  await see('珐琅颜色很正');
  goTo('zelprod_searchresult?query=景泰蓝');
  await tap('景泰蓝胸针', -1);
  await tap('评价');
  await see('珐琅颜色很正');
});

test('nothing is written before the item is known; without photos there is a blank one', async () => {
  await openPage('zelreview_toreview');
  // The item's reply is lost once, so the page has to offer a retry before the form appears.
  await nextReply({ of: 'zelreview_web.get_toreview_item', drop: true });
  await tap('苏绣团扇');
  await tap('加载失败，点击重试');
  await type('请输入你的评价', '很好');
  await tap('提交');
  await see('评价成功');
  expect(await sentTo(SUBMIT)).toMatchObject([{ image: 'blank.png', images: [] }]);
});

test('reviews are narrowed by kind or by tag, and lead to all replies', async () => {
  await openPage('zelprod_searchresult?query=天青釉');
  await tap('天青釉手拉坯品茗杯（单只礼盒装，附收藏证书）');
  await see('评价');
  await nextReply({ of: 'zelreview_web.list', drop: true });
  await tap('评价');
  await tap('加载失败，点击重试');
  await tap('用户评价(17)');
  await see('全部(17)');
  const asksFor = (filters: object) =>
    waitFor(async () => {
      const lists = (await sentTo('zelreview_web.list')) as ListQuery[];
      // Looks at the latest list request, and waitFor repeats the check until it has gone out.
      expect(lists.at(-1)!.filters).toMatchObject(filters);
    });
  await tap('值得回购(5)');
  await asksFor({ data__tag_uuids__inone: expect.any(String) });
  await tap('差评(2)');
  // Choosing a kind must also clear the tag chosen before.
  await asksFor({ data__score_type: 'bad', data__tag_uuids__inone: null });
  await see('唐一诺');
  await gone('值得回购(5)');
  await tap('图/视频(5)');
  await tap('沈亦舟');
  await see('另外给您寄了一份养杯小册子，请注意查收。');
});

test('a link to the reviews without a subject shows none', async () => {
  await openPage('zelreview_include');
  await see('暂无评价');
  goTo('zelreview_detail');
  await see('暂无内容');
  // Neither page may ask for a list without a subject.
  expect(await sentTo('zelreview_web.list')).toEqual([]);
});
