import { PASSWORD } from '@/dev-server/members';
import { takePhone } from '@/journeys/phone';

const phone = takePhone();

async function swipeBanner() {
  const { mouse } = phone.page;
  await mouse.move(300, 150);
  await mouse.down();
  await mouse.move(60, 150, { steps: 10 });
  await mouse.up();
  await phone.page.waitForTimeout(600);
}

it('draws what a member has contributed, and starts without the chart library', async () => {
  const scripts: string[] = [];
  phone.page.on('request', (request) => {
    if (request.resourceType() === 'script') scripts.push(request.url());
  });
  await phone.open();
  await phone.tap('同意并继续');
  await phone.tap('DeepSeek客服');
  await phone.tap('密码登录');
  await phone.fill('请输入您的手机号', '13800000001');
  await phone.fill('请输入您的密码', PASSWORD);
  await phone.tap('已阅读并同意');
  await phone.tap('下一步');
  await phone.tap('个人登录');
  await phone.see('个人总贡献：2680');
  await phone.screenshot('home');
  expect(scripts.filter((url) => url.includes('/chart'))).toEqual([]);

  for (let slide = 1; slide < 4; slide++) await swipeBanner();
  await phone.see('2,000');
  expect(scripts.filter((url) => url.includes('/chart'))).toHaveLength(1);
  await phone.screenshot('contribution');
});
