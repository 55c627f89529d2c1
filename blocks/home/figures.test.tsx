/*
 * Checks the counts on two pages: what a member has kept and followed, and the figures on the card
 * they share.
 */
import { beside, goTo, openPage, see } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

test('a member sees how much they have kept, followed, seen and liked', async () => {
  await openPage('mystyle');
  await beside('知识收藏', '2');
  await beside('关注列表', '3');
  await beside('浏览记录', '23');
  await beside('点赞记录', '4');
});

test('the card of a member leaves out the kinds of works that the server does not count', async () => {
  await openPage('shareachieve');
  for (const figure of ['技能值：536', '粉丝数：2', '原创作品：0', '付费知识：2', '论文期刊：0'])
    await see(figure);

  // One group has a count, one has null and no third is given; the fans are missing from data too.
  const groups = { group_by__essayp_uuid_uuid: [{ value: 7 }, { value: null }] };
  const data = { name: '林晓', exp: 1, tomany__essay__member_uuid__aggs: groups };
  await nextReply({ of: 'siteuser_web.share', result: { object: { id: 1, data } } });
  goTo('shareachieve');
  // The 7 is shown as it came and the null as 0, while the missing fans leave a label without a
  // number.
  await see('原创作品：7');
  await see('付费知识：0');
  await see('粉丝数：');
});
