/*
 * Follows one comment from a visitor's first character to its posting. What is typed before the
 * sign-in must still stand in the focused field after it; then the text is replaced, a picture
 * added, and a refused submission repeated. The steps share one open field, so their order
 * matters.
 */
import { takePhone } from '@/journeys/phone';

const phone = takePhone();
const dot = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');

it('a comment stays open through a sign-in, while a picture is chosen for it, and after a refusal', async () => {
  await phone.open('/app_kelvora-zelnote_noteslist');
  await phone.tap('同意并继续');
  await phone.tap('用三天时间，给旧书做了一件新衣服');
  await phone.tap('说点什么...');
  await phone.page.keyboard.type('好');
  await phone.page.keyboard.press('Enter');
  await phone.signIn();
  await phone.page.waitForFunction(() => (document.activeElement as HTMLInputElement).value === '好');
  await phone.tap('关注');
  await phone.tap('说点什么...');
  await phone.tap('已关注');
  await phone.tap('取消');
  // Whoever taps beside the bar has left it, whatever the tap opens.
  await phone.tap('说点什么...');
  await phone.fill('说点什么...', '');
  // Only the field that has the focus hears the keys: one without a text keeps it.
  await phone.page.keyboard.press('Enter');
  await phone.page.keyboard.type('好手艺', { delay: 200 });
  // The wait begins before the tap, or the chooser could open before anyone listens for it.
  const chooser = phone.page.waitForEvent('filechooser');
  await phone.page.getByLabel('添加图片').tap();
  await (await chooser).setFiles({ name: 'dot.gif', mimeType: 'image/gif', buffer: dot });
  await phone.page.getByLabel('更换图片').waitFor();
  // One submission alone is refused, so the last Enter, with nothing typed anew, must succeed.
  await phone.forceReply({ of: 'zelnote_comments_web.submit_comments', result: { status: 'error' } });
  await phone.page.keyboard.press('Enter');
  await phone.tap('确定');
  await phone.page.waitForTimeout(400);
  await phone.page.keyboard.press('Enter');
  await phone.see('评论成功');
  await phone.see('共 1 条评论');
  await phone.screenshot('comments');
});
