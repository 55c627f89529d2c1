import { Hono } from 'hono';
import { setCookie } from 'hono/cookie';
import { html, raw } from 'hono/html';
import { APP_NAME, RELEASE_VERSION } from '@/config/build';
import type { Tables } from '@/dev-server/tables';

const page = (title: string, body: unknown) => html`
  <!doctype html>
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <style>
    body {
      max-width: 640px;
      margin: auto;
      padding: 15px;
      font: 14px/1.7 sans-serif;
      color: #333;
    }
    h1 {
      font-size: 18px;
    }
  </style>
  <h1>${title}</h1>
  ${body}
`;

/** The cookie by which a browser remembers who has invited its user. */
export const INVITER = 'pshop_id';

/** The pages of the tenant's site and of the releases that the app opens in the browser. */
export const siteRoutes = (tables: () => Tables) =>
  new Hono()
    .get('/p/:page/', (c) => {
      setCookie(c, INVITER, c.req.query('pshop_id') ?? '');
      return c.redirect('/app_kelvora-pshopsharetarget');
    })
    .get('/app-terms/detail.html', (c) => {
      const [document] = tables().terms.all({ data__type: c.req.query('type'), data__active: true });
      if (!document) return c.notFound();
      return c.html(page(document.data.name, raw(document.data.description)));
    })
    .get('/sarn/u/:company/release/view', (c) =>
      c.html(
        page(
          `${APP_NAME} ${RELEASE_VERSION}`,
          html`<p>正式环境在这里提供新版本的安装包。开发服务器没有安装包：请用 npm run android 构建。</p>`,
        ),
      ),
    );
