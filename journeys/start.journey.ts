/*
 * Tests the start of the app: consent, refusal, a server out of reach and the offer of an update.
 * The tests begin on a phone with nothing stored, and a second open within a test starts the app
 * with what the first one left. The root tree is the sign that the start is complete.
 */
import { takePhone } from '@/journeys/phone';

const phone = takePhone();

const seeRootTree = () => phone.page.getByTestId('root-tree').waitFor();

async function startFirstTime() {
  await phone.open();
  await phone.tap('同意并继续');
}

it('launches once the user has agreed, and does not ask again', async () => {
  await phone.open();
  await phone.see('协议条款');
  await phone.screenshot('consent');
  // Before the consent the app must not have sent the server a single request.
  expect(await phone.requests()).toEqual([]);
  // In a split screen, too.
  await phone.page.setViewportSize({ width: 360, height: 300 });
  const button = await phone.page.getByRole('button', { name: '同意并继续' }).boundingBox();
  expect(button!.y + button!.height).toBeLessThan(300);
  await phone.tap('同意并继续');
  await seeRootTree();

  await phone.open();
  await seeRootTree();
});

it('ends when the user refuses, and asks again the next time', async () => {
  await phone.open();
  await phone.tap('拒绝并退出');
  await phone.see('应用已关闭');

  await phone.open();
  await phone.see('协议条款');
});

it('tries eleven times to reach the server before it gives up', async () => {
  let tries = 0;
  phone.page.on('request', (request) => {
    if (request.url().endsWith('zovur/register')) tries += 1;
  });
  // With every set to 1 the loss is repeated for each attempt, not just for the next reply.
  await phone.forceReply({ of: 'zovur/register', every: 1, drop: true });
  // The clock is replaced before the app starts, so that its pauses between attempts obey the
  // jumps below.
  await phone.page.clock.install();
  await startFirstTime();

  const message = phone.page.getByText('请授予网络权限或者检查网络连接');
  // Steps of one second let the real request of an attempt fail before the next pause is skipped.
  while (!(await message.isVisible())) await phone.page.clock.fastForward(1000);
  await phone.screenshot('no-server');
  expect(tries).toBe(11);
});

it('starts with what it has stored when the server cannot be reached', async () => {
  await startFirstTime();
  await seeRootTree();

  // Set after a complete first start, so the app has something stored to go on with once the
  // message is closed.
  await phone.forceReply({ of: 'zovur/launch', every: 1, drop: true });
  await phone.open();
  await phone.see('应用启动失败: 网络异常，请稍后重试');
  await phone.screenshot('server-lost');
  await phone.tap('确定');
  await seeRootTree();
  expect(await phone.page.getByText('应用启动失败').count()).toBe(0);
});

it('offers a newer release', async () => {
  await phone.forceReply({ of: 'zovur/launch', reply: { update_version: '26.1' } });
  await startFirstTime();
  await phone.see('更新提示');
  await phone.see('新版本(26.1)已发布，是否立即更新？');
  await phone.screenshot('update');
  await phone.tap('暂不更新');
  await seeRootTree();
});
