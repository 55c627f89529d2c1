/*
 * Checks that the download page opens files at their full addresses, names itself after the kind
 * of work, and copes with a lost reply and with a work that has no files. The browser is mocked,
 * so the addresses are read from its calls.
 */
import { openInAppBrowser } from '@/platform/links';
import { sampleUuid } from '@/dev-server/record-store';
import { goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

jest.mock('@/platform/links');

const page = (name: string) => `download?uuid=${sampleUuid('essay', name)}`;

test('the files of a work open where they lie', async () => {
  await openPage(page('青绿山水'));
  await see('知识的下载');
  await see('1MB');
  await see('1.5 KB');
  await tap('分享/下载', '青绿山水局部.png');
  await tap('分享/下载', '青绿山水1.pdf');
  const files = `${process.env.EXPO_PUBLIC_ROOT_URL}/files/sample`;
  expect(jest.mocked(openInAppBrowser).mock.calls).toEqual([
    [`${files}/works/青绿山水局部.png`],
    [`${files}/documents/青绿山水1.pdf`],
  ]);
  goTo(page('绿源科技品牌手册'));
  await see('链接的下载');
});

test('a work that does not come leaves a way back, and one without files says so', async () => {
  await openPage('zeladdress_list');
  await nextReply({ of: 'essay_web.detail', drop: true });
  goTo(page('青绿山水'));
  await see('加载失败，点击重试');
  // Arranged before the retry is tapped. One list is null and the other absent, and both must show
  // the notice, hence two matches.
  await nextReply({
    of: 'essay_web.detail',
    result: { object: { id: 7, uuid: '7', data: { images: null } } },
  });
  await tap('加载失败，点击重试');
  expect(await see('暂无内容')).toHaveLength(2);
  await tap('返回', -1);
  await see('收货地址');
});
