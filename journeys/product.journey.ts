/*
 * Opens a product, passes the sign-in that the cart button asks for, and measures the viewer of
 * the option pictures, first on the whole screen and then at half its height.
 */
import { sampleUuid } from '@/dev-server/record-store';
import { takePhone } from '@/journeys/phone';

const phone = takePhone();
const PRODUCT = sampleUuid('zelprod_product', '天青釉手拉坯品茗杯（单只礼盒装，附收藏证书）');

it('shows the pictures of the options as wide as the screen', async () => {
  await phone.open(`/app_kelvora-zelprod_detail?uuid=${PRODUCT}`);
  await phone.tap('同意并继续');
  await phone.tap('加入购物车');
  await phone.signIn();
  // The first tap led to the login page, so the choice of options needs a second one.
  await phone.tap('加入购物车');
  await phone.page.getByLabel('查看图片').last().tap();
  const caption = phone.page.getByText('釉色:天青 容量:80ml');
  await caption.waitFor();
  expect(await caption.boundingBox()).toMatchObject({ x: 0, width: 360 });
  await phone.screenshot('option-pictures');

  // In a split screen, the way out stays in sight.
  await phone.page.setViewportSize({ width: 360, height: 400 });
  const close = await phone.page.getByLabel('关闭').last().boundingBox();
  // Top plus height is the button's lower edge, which must lie above the end of the 400 pixels.
  expect(close!.y + close!.height).toBeLessThan(400);
});
