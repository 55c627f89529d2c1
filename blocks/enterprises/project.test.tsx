import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { wait } from '@/frame/guards';
import { WeChat } from '@/platform/wechat';
import { albumHolds } from '@/testing/album';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');
// The pages get the web implementation, the same object on which a test below spies.
jest.mock('@/platform/wechat', () => jest.requireActual('@/platform/wechat.web'));

const SUBMIT = 'project_web.submit';
const project = (name: string) => `uuid=${sampleUuid('project', name)}`;

// Takes back spies such as the one on shareWebpage, so that none reaches into the next test.
afterEach(() => jest.restoreAllMocks());

/** No placeholder tells the inputs of the application apart. */
const enter = (before: string, text: string) =>
  fireEvent.changeText(screen.getAllByDisplayValue(before)[0]!, text);

test('a member takes a project on, once however often tapped, and adds proof to what is there', async () => {
  await openPage('home');
  await tap('平台约稿');
  await tap('茶山春采纪实摄影');
  await see('接受邀约');
  // The presses follow each other without a wait, so the second comes while the first is still
  // being handled. One request in the end proves that the guard held.
  for (let taps = 0; taps < 2; taps += 1) fireEvent.press(screen.getByText('接受邀约'));
  await see('接单成功');
  await tap('申请');
  await see('合伙人申请');
  await see('删除图片');
  albumHolds('样片.png');
  await tap('上传图片');
  // Two delete buttons: one for the picture the project already had, one for the new one.
  await see('删除图片', 2);
  await tap('提交申请');
  await see('提交项目审核成功');
  await see('审核中');
  expect(await requestsFor('project_web.receiving')).toHaveLength(1);
  // The stored picture comes first and the new one after it, which also checks that the form
  // undoes the reversed order of its picture grid.
  expect(await requestsFor('project_web.submit')).toMatchObject([
    {
      kwargs: {
        formData: {
          name: '茶山春采纪实摄影',
          images: [{ key: 'sample/projects/凭证1.png' }, { name: '样片.png' }],
        },
      },
    },
  ]);
});

test('a project that was taken on although the reply got lost shows so', async () => {
  await openPage(`projectdetail?${project('乡土建筑测绘图集')}`);
  await nextReply({ of: 'project_web.receiving', drop: 'reply' });
  // Holding the reload lets the test see the error message first. Once replies come as usual, the
  // reloaded project shows the apply button.
  await nextReply({ of: 'project_web.detail', held: true });
  await tap('接受邀约');
  await see('网络异常，请稍后重试');
  await repliesAsUsual();
  await see('申请');
});

test('an application needs a name and sound amounts, and survives a look elsewhere', async () => {
  await openPage('home');
  await tap('合伙人');
  await see('P20241001');
  await tap('提交申请');
  // The three complaints appear in the order in which the form checks: name, amounts, shares.
  await see('请填写正确的项目说明/编号！');
  await tap('确定');
  enter('', '山野茶席');
  await tap('提交申请');
  await see('技能值、贡献值、红包不能同时为0');
  await tap('确定');
  // The name is filled by now and zero amounts show as empty inputs, so the first empty one is
  // exp. The 100 below is the share the form starts with.
  enter('', '12.9');
  enter('100', '150');
  await tap('提交申请');
  await see('比例应为0到100之间的数字');
  await tap('确定');
  enter('150', '60');
  // The next question for the member would fail. Coming back from the address page must therefore
  // not cost the member what was typed.
  await nextReply({ of: 'member_web.get_create_member', result: { status: 'error' } });
  goTo('zeladdress_edit');
  await see('新建收货地址');
  await tap('返回', -1);
  await gone('新建收货地址');
  await tap('提交申请');
  await see('提交项目审核成功');
  // The amount typed as "12.9" is sent as a number, whereas the share stays the text "60".
  expect(await requestsFor('project_web.submit')).toMatchObject([
    {
      kwargs: {
        formData: {
          name: '山野茶席',
          exp: 12.9,
          con: 0,
          list: [{ type: '项目负责人', name: 'P20241001', proportion: '60' }],
        },
      },
    },
  ]);
});

test('a project for somebody else does not open, whenever it becomes known who asks', async () => {
  await openPage('about');
  await nextReply({ of: 'member_web.get_create_member', drop: true });
  goTo('projectlist');
  await tap('古镇导览图文案');
  await see('登录用户与指定用户不符');
  await tap('确定');
  await tap('二十四节气插画');
  await see('接受邀约');
});

test('only who has taken a project on applies for their share', async () => {
  for (const [member, offers] of [
    ['周子轩', 1],
    ['林晓', 0],
    [null, 0],
  ] as const) {
    await openPage(`projectdetail?${project('文创礼盒包装打样')}`, member);
    await see('凭证');
    // Gives a button that should not be there time to appear, as a count of 0 taken at once would
    // prove nothing.
    await act(() => wait(300));
    expect(screen.queryAllByText('申请')).toHaveLength(offers);
  }
});

test('projects beyond the first page can be reached, too', async () => {
  await openPage('projectlist');
  await tap('老字号招牌字体修复');
  await see('接受邀约');
});

test('a refused list is told; rows of the tab before go', async () => {
  await openPage('projectlist');
  await see('茶山春采纪实摄影');
  await nextReply({ of: 'project_web.list', result: { status: 'error' } });
  await tap('已完成');
  await see('操作错误！');
  await tap('确定');
  await gone('茶山春采纪实摄影');
  // Only one reply was set to fail, so the second try brings the rows of the new tab.
  await tap('加载失败，点击重试');
  await see('运河沿岸地名考');
});

test('an attachment is passed on by its full address', async () => {
  const share = jest.spyOn(WeChat, 'shareWebpage').mockResolvedValue({ errCode: 0 });
  // This project has no attachments, so the whole card with their heading must be missing.
  await openPage(`projectdetail?${project('乡土建筑测绘图集')}`, null);
  await see('接受邀约');
  expect(screen.queryByText('附件下载')).toBeNull();
  goTo(`projectdetail?${project('青瓷釉色样本拍摄')}`);
  await tap('分享');
  const webpageUrl = expect.stringMatching(/^http.*\/files\/sample\/documents\/青瓷/) as string;
  await waitFor(() => expect(share).toHaveBeenCalledWith(expect.objectContaining({ webpageUrl })));
});

test('without a project the pages ask for none', async () => {
  await openPage('projectdetail');
  await see('暂无内容');
  // Without a uuid the page returns before it asks for anything.
  expect(await requestsFor('project_web.detail')).toHaveLength(0);
  goTo(`projectdividends?uuid=${sampleUuid('project', '没有这个项目')}`);
  await see('未查询到项目详细！');
});

test('an application without a reply is sent again only when asked for, as it is then, and replaces none under review', async () => {
  await openPage('projectdividends');
  await see('P20241001');
  enter('', '山野茶席');
  enter('', '12');
  await tap('提交申请');
  await see('提交项目审核成功');
  await see('审核中');
  await tap('返回', -1);
  await see('文明');

  goTo('projectdividends');
  await see('P20241001');
  enter('', '溪边茶席');
  enter('', '12');
  await nextReply({ of: SUBMIT, drop: true });
  await tap('提交申请');
  await see('网络异常，请稍后重试');
  // The text changes between the tries: what is sent after the confirmation must be the form as it
  // is then.
  enter('溪边茶席', '竹林茶席');
  await tap('提交申请');
  await see(/^上次提交没有收到回复/);
  await tap('确定');
  await see('竹林茶席');
  goTo('projectlist');
  await tap('审核中');
  await see('竹林茶席');
  // The first application was answered and is under review, so it must still be listed beside the
  // new one; the wording that was sent without a reply must not.
  await see('山野茶席');
  await gone('溪边茶席');
});

test('visitors sign in before they apply or see a deposit', async () => {
  await openPage('projectdividends', null);
  await see('密码登录');
  await openPage('deposit', null);
  await see('密码登录');
});
