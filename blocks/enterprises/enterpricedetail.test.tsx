/*
 * Drives the enterprise page through rating, categories, certification and the visit without an
 * enterprise. Counts and filters of the recorded requests prove what the screen alone can't show,
 * such as a second tap that sent nothing.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { gone, openPage, goTo, see, tap } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

const pageOf = (enterprise: string) => `enterpricedetail?uuid=${sampleUuid('enterprise', enterprise)}`;

test('a member rates an enterprise, once however often tapped; the last stars come back', async () => {
  await openPage('enterpricelist');
  await tap('绿源科技有限公司');
  await see('企业已认证');
  await see('专家打分：24');
  await tap('评分');
  await tap('打分');
  await see('请选择评分');
  await tap('确定');
  await tap('3星');
  // Both presses hit the same node with no wait between them, so the second comes while the first
  // is still being sent.
  const send = screen.getByText('打分');
  for (let taps = 0; taps < 2; taps += 1) fireEvent.press(send);
  await see('评分成功');
  // The sum went from 24 to 27 by the three stars, which shows that the enterprise was loaded
  // again.
  await see('专家打分：27');
  // One is the refused attempt without stars, the other the single rating from two presses.
  expect(await requestsFor('essay_point.create')).toHaveLength(2);
  await gone('打分');
  await tap('评分');
  await see('评分：3');
});

test('the first category that has works is open; each tab has its own', async () => {
  // A work may be an empty object here, as only the length of the list decides which category
  // opens.
  const category = (uuid: string, works: object[]) => ({
    uuid,
    data: { name: uuid, tomany__essay__essay_category_uuid: works },
  });
  await openPage('about');
  await nextReply({
    of: 'essay_category_admin.list',
    result: { objects: [category('年报', []), category('手册', [{}])] },
  });
  goTo(pageOf('绿源科技有限公司'));
  await see('暂无数据');
  await tap('年报');
  const asked = await requestsFor('enterprise_glance.new_essay');
  // 手册 was asked for before any tap, though 年报 comes first, because 年报 holds no works.
  expect(asked).toMatchObject(
    ['手册', '年报'].map((data__essay_category) => ({
      kwargs: { filters: { data__type: 'pdf', data__essay_category } },
    })),
  );
});

test('an enterprise without an owner is not certified, and nobody can be called', async () => {
  await openPage(pageOf('墨言出版有限公司'));
  await see('企业未认证');
  expect(screen.queryByRole('button', { name: '客服' })).toBeNull();
  goTo(pageOf('云帆文化传播有限公司'));
  await screen.findByRole('button', { name: '客服' });
});

test('without an enterprise nothing is asked for', async () => {
  await openPage('enterpricedetail');
  await see('暂无内容');
  expect(await requestsFor('enterprise_glance.detail')).toHaveLength(0);
});
