import { type Browser, chromium, type Page } from 'playwright-core';
import type { Call, ForcedReply } from '@/dev-server/controls';
import { PASSWORD } from '@/dev-server/members';
import { startServer } from '@/dev-server/server';
import { WEB_ROOT } from '@/scripts/build-web';

const BROWSER_ARGS = [
  '--disable-gpu',
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--no-first-run',
];

/** The app on a phone, as its user sees it, with a server of its own. */
class Phone {
  page!: Page;
  private browser!: Browser;
  private server!: Awaited<ReturnType<typeof startServer>>;
  private consoleErrors: string[] = [];
  private crashes: Error[] = [];

  async switchOn() {
    this.server = await startServer({ webRoot: WEB_ROOT });
    this.browser = await chromium.launch({ executablePath: process.env.CHROMIUM, args: BROWSER_ARGS });
  }

  async switchOff() {
    await this.browser.close();
    this.server.close();
  }

  /** Forgets all that the app has stored, and gives the server its sample data back. */
  async reset() {
    await this.askServer('reset', {});
    const context = await this.browser.newContext({
      viewport: { width: 360, height: 800 },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
      locale: 'zh-CN',
    });
    context.setDefaultTimeout(30_000);
    this.page = await context.newPage();
    this.consoleErrors = [];
    this.crashes = [];
    this.page.on('console', (line) => {
      if (line.type() === 'error') this.consoleErrors.push(`${line.text()} (${line.location().url})`);
    });
    this.page.on('pageerror', (error) => this.crashes.push(error));
  }

  async putAway() {
    await this.page.context().close();
    if (this.crashes[0]) throw this.crashes[0];
  }

  /** Starts the app, or starts it again with what it has stored. */
  async open(path = '/') {
    await this.page.goto(this.urlOf(path));
  }

  /** From the login page; the app then shows the page before it. */
  async signIn() {
    await this.tap('密码登录');
    await this.fill('请输入您的手机号', '13800000001');
    await this.fill('请输入您的密码', PASSWORD);
    await this.page.getByLabel('已阅读并同意').tap();
    await this.tap('下一步');
    await this.tap('个人登录');
  }

  /** Goes to another app and comes back. */
  async lookAway() {
    await this.page.evaluate(() => {
      for (const value of ['hidden', 'visible']) {
        Object.defineProperty(document, 'visibilityState', { value, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      }
    });
  }

  urlOf(path: string) {
    return this.server.url + path;
  }

  async see(text: string) {
    await this.explain(this.showing(text).waitFor());
  }

  /** The browser's driver scrolls whatever is covered, so it waits until taps count. */
  async tap(text: string) {
    await this.explain(this.showing(text, true).waitFor());
    await this.page.waitForFunction(() => !document.querySelector('[data-testid="tap-pause"]'));
    await this.explain(this.showing(text, true).tap());
  }

  async fill(placeholder: string, value: string) {
    await this.explain(this.page.getByPlaceholder(placeholder).filter({ visible: true }).last().fill(value));
  }

  async screenshot(name: string) {
    await this.page.screenshot({ path: `dist/screenshots/${name}.png`, animations: 'disabled' });
  }

  /** Decides about the server's next reply. */
  async forceReply(reply: ForcedReply) {
    await this.askServer('next', reply);
  }

  /** What the app has asked the server. */
  async requests(): Promise<Call[]> {
    return (await fetch(`${this.server.url}/_dev/requests`)).json();
  }

  private async askServer(control: string, body: object) {
    await fetch(`${this.server.url}/_dev/${control}`, { method: 'POST', body: JSON.stringify(body) });
  }

  /** Screens beneath the open one stay in the page, before it: of equal texts, the last is the one on top. */
  private showing(text: string, exact = false) {
    return this.page.getByText(text, { exact }).filter({ visible: true }).last();
  }

  private async explain(step: Promise<void>) {
    try {
      await step;
    } catch (error) {
      const { message } = error as Error;
      throw new Error([message, 'Errors in the console of the page:', ...this.consoleErrors].join('\n'));
    }
  }
}

/** Gives every test of a file a phone on which the app has never run. */
export function takePhone() {
  const phone = new Phone();
  beforeAll(() => phone.switchOn());
  beforeEach(() => phone.reset());
  afterEach(() => phone.putAway());
  afterAll(() => phone.switchOff());
  return phone;
}
