/*
 * Tests the rich text page that the server delivers, both as editor and as preview. The page gets
 * its document from a global variable and answers with messages, which openPage gathers in an
 * array and said reads back. What the editor saves is fed into the next openPage, so a journey
 * covers the way from the keys to the stored value and back to HTML. The last test uses the editor
 * inside the app, where it sits in an iframe.
 */
import { takePhone } from '@/journeys/phone';

const phone = takePhone();
const text = () => phone.page.locator('main');

/** Opens the server's page as the app does: with a document, and an ear for what the page says. */
async function openPage(mode: string, value = '') {
  // These globals must exist before the page's own scripts run. The messages carry the prefix
  // "json:", which is cut off before parsing. JSON.stringify makes the value a valid literal
  // whatever quotes it contains.
  await phone.page.addInitScript(`
    messages = [];
    ReactNativeWebView = { postMessage: (text) => messages.push(JSON.parse(text.slice('json:'.length))) };
    injectedJavaScriptBeforeContentLoadedData = ${JSON.stringify({ value })};
  `);
  await phone.open(`/sarn/fapp/ilexical?scene=zovur&mode=${mode}`);
}

/**
 * Given as a string because messages exists in the browser alone. It returns the newest message,
 * so it has to be read before another openPage starts a new array.
 */
const said = <T>() => phone.page.evaluate<{ type: string; payload: T }>('messages.at(-1)');

it('shows what was written in the editor', async () => {
  const press = (label: string) => phone.page.getByLabel(label).tap();
  const { keyboard } = phone.page;
  await openPage('edit');
  await text().tap();
  await press('标题');
  await keyboard.type('公告');
  await keyboard.press('Enter');
  await keyboard.type('请看');
  await press('加粗');
  await keyboard.type('两点');
  await keyboard.press('Enter');
  // Bold is switched off again here, or the list would be written in bold as well.
  await press('加粗');
  await press('列表');
  await keyboard.type('其一');
  await keyboard.press('Enter');
  await press('链接');
  await phone.fill('网址', 'example.com/a');
  await phone.fill('显示的文字', '<b>其二</b>');
  await phone.tap('插入');
  await phone.see('<b>其二</b>');
  await phone.screenshot('rich-text-editor');
  await phone.tap('保存');
  const { type, payload } = await said<{ value: string }>();
  expect(type).toBe('valueChange');

  const written =
    '<h2>公告</h2><p>请看<b>两点</b></p>' +
    '<ul><li>其一</li><li><a href="https://example.com/a">&lt;b&gt;其二&lt;/b&gt;</a></li></ul>';
  await openPage('preview', payload.value);
  expect(await text().innerHTML()).toBe(written);
  await phone.tap('<b>其二</b>');
  expect(await said()).toEqual({ type: 'openLink', payload: 'https://example.com/a' });
  await openPage('edit', payload.value);
  expect(await text().innerHTML()).toBe(written);
});

it('a link and a picture come behind the text, and who saves meanwhile saves them too', async () => {
  const paragraph = { type: 'paragraph', children: [{ type: 'text', text: '旧文' }] };
  const root = { type: 'root', children: [paragraph] };
  await openPage('edit', JSON.stringify({ ilexical: 1, editorState: { root } }));
  await phone.page.getByLabel('链接').tap();
  await phone.fill('网址', 'example.com');
  await phone.tap('插入');

  // The delay keeps the upload under way while the save button is tapped. The saved value must
  // still contain the picture's address.
  await phone.forceReply({ of: 'minio/upload', delay: 500 });
  const choice = phone.page.waitForEvent('filechooser');
  await phone.page.getByLabel('图片').tap();
  await (await choice).setFiles({ name: '1.png', mimeType: 'image/png', buffer: Buffer.from('') });
  await phone.tap('保存');
  await phone.page.waitForFunction('messages.length');
  const { payload } = await said<{ value: string }>();
  await openPage('preview', payload.value);
  expect(await text().innerHTML()).toMatch(
    /^<p>旧文<a href="https:\/\/example.com\/">https:\/\/example.com<\/a><img src="[^"]+"><\/p>$/,
  );
});

it('runs nothing that a member has put into a document', async () => {
  const children = [{ type: 'text', text: '<img src onerror="alert(1)">' }];
  // Each node tries another way in: a type named like a dangerous tag, a type that plain
  // JavaScript objects have as an inherited property, addresses that are scripts, and an event
  // handler as an extra field.
  const nodes = [
    { type: 'script', children: [{ type: 'text', text: 'alert(2)' }] },
    { type: 'constructor', children },
    { type: 'link', url: 'javascript:alert(3)', onclick: 'alert(4)', children },
    { type: 'image', url: 'javascript:alert(5)' },
  ];
  const root = { type: 'root', children: nodes };
  await openPage('preview', JSON.stringify({ ilexical: 1, editorState: { root } }));
  const shown = '&lt;img src onerror="alert(1)"&gt;';
  // Unknown types leave just their children, as text, while the link and the picture stay without
  // their addresses and without the handler.
  expect(await text().innerHTML()).toBe(`alert(2)${shown}<a>${shown}</a><img>`);
});

it('the editor asks before it throws away what was written', async () => {
  await phone.open('/app_kelvora-zelnote_articlescreate');
  await phone.tap('同意并继续');
  await phone.tap('编辑文章内容');
  await phone.page.locator('iframe').contentFrame().locator('main').tap();
  await phone.page.keyboard.type('慢');
  await phone.page.getByLabel('返回').last().tap();
  await phone.see('修改尚未保存，是否放弃？');
  // Going back while the question is open must not pile up a second one: after a single answer
  // none may be left.
  await phone.page.goBack();
  await phone.tap('放弃');
  await phone.see('发布文章');
  expect(await phone.page.getByText('修改尚未保存，是否放弃？').count()).toBe(0);
});
