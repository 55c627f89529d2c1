/*
 * Answers the app's requests over HTTP on this computer. An operation takes one path: its
 * arguments are read, the call is matched with any forced reply, and answer works on a session
 * made of the current tables and the caller's token. Other routes serve files, pages and the
 * controls under /_dev. createApp registers them in an order that matters, since Hono tries routes
 * in the order they were added. startServer puts the app behind a Node server and lets answers and
 * socket connections share one map.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { getRequestListener, type HttpBindings } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono, type HonoRequest } from 'hono';
import { getCookie } from 'hono/cookie';
import { cors } from 'hono/cors';
import { getMimeType } from 'hono/utils/mime';
import { answer } from '@/dev-server/answers';
import { type Call, controlRoutes, Controls } from '@/dev-server/controls';
import { aiRoutes } from '@/dev-server/endpoints/ai';
import { documentRoutes, EMPTY_ZIP, SAMPLE_PDF } from '@/dev-server/endpoints/documents';
import { paymentRoutes } from '@/dev-server/endpoints/payment';
import { qrCodeRoutes } from '@/dev-server/endpoints/qr-codes';
import { richTextRoutes } from '@/dev-server/endpoints/rich-text';
import { INVITER, siteRoutes } from '@/dev-server/endpoints/site';
import { storageRoutes } from '@/dev-server/endpoints/upload';
import { liveTables } from '@/dev-server/live-tables';
import { Accounts } from '@/dev-server/members';
import { DOT_GIF, drawPicture } from '@/dev-server/pictures';
import { decipherBody, Refusal, RunFailure } from '@/dev-server/protocol';
import type { Session } from '@/dev-server/session';
import { acceptSockets } from '@/dev-server/sockets';
import { SAMPLE_VIDEO, videoReply } from '@/dev-server/videos';

async function readArguments(request: HonoRequest): Promise<Call['kwargs']> {
  if (request.method === 'GET') return request.query();
  // The platform header marks an enciphered body, whose key depends on the timestamp. Without a
  // timestamp the empty text is used.
  if (request.header('X-App-Platform')) {
    return decipherBody(await request.text(), request.header('X-Request-Timestamp') ?? '');
  }
  // The phone's positions come in the clear.
  if (request.header('Content-Type') === 'application/json') return request.json();
  return request.parseBody();
}

async function readCall(request: HonoRequest): Promise<Call> {
  const kwargs = await readArguments(request);
  const path = request.path.replace('/sarn/', '');
  const operation = path.startsWith('ccode/run_ccode') ? String(kwargs.action) : undefined;
  return { path, operation, kwargs, has_token: Boolean(request.header('X-App-Token')) };
}

function createApp(sockets: Session['sockets'], webRoot?: string) {
  const controls = new Controls();
  // A reset puts a new set of tables here. Routes and accounts therefore get functions that read
  // the variable; handed the tables themselves, they would go on with the old ones.
  let tables = liveTables();
  const accounts = new Accounts(() => tables.members);

  const app = new Hono<{ Bindings: HttpBindings }>();
  // Browsers hide this header from the app's scripts unless it is exposed.
  app.use(cors({ origin: '*', exposeHeaders: ['X-App-Need-Refresh-Token'] }));
  app.onError((error, c) => {
    // Refusals that belong to the protocol are sent with HTTP status 200 and told by their body.
    // Anything else is logged and sent as 500.
    const isMeant = error instanceof Refusal || error instanceof RunFailure;
    if (!isMeant) console.error(error);
    return c.json({ status: 'error', message: error.message }, isMeant ? 200 : 500);
  });

  app.route(
    '/_dev',
    controlRoutes(controls, accounts, () => (tables = liveTables())),
  );

  app.route(
    '/_dev',
    paymentRoutes(() => tables),
  );

  app.get('/sarn/oss/get_public_url', (c) => {
    const key = c.req.query('uri')?.replace(/^oss:\/\/[^/]+\/|\?.*/g, '') ?? '';
    return c.redirect(`/files/${encodeURI(key)}`);
  });

  app.route(
    '/',
    storageRoutes(controls, () => tables.uploads),
  );
  app.route(
    '/',
    siteRoutes(() => tables),
  );
  app.route('/', aiRoutes);
  app.route('/', documentRoutes);
  app.route('/', richTextRoutes);
  app.route('/', qrCodeRoutes);

  app.on(['GET', 'POST'], '/sarn/:service/:action', async (c) => {
    const call = await readCall(c.req);
    const token = c.req.header('X-App-Token') ?? '';
    if (accounts.isStale(token)) c.header('X-App-Need-Refresh-Token', 'true');

    const forced = controls.receive(call);
    if (forced.delay) await wait(forced.delay);
    await controls.release(forced);
    // Cuts the connection; the returned value tells the Node adapter not to write a response of
    // its own.
    const hangUp = () => {
      c.env.outgoing.destroy();
      return RESPONSE_ALREADY_SENT;
    };
    // Here the operation has not run, so nothing has changed.
    if (forced.drop === true) return hangUp();
    if (forced.text !== undefined) return c.text(forced.text, forced.http_status);

    // Made anew for each request, so it holds the tables of the moment. A cookie that is absent or
    // not a number gives null as the inviter.
    const session = {
      ...tables,
      accounts,
      sockets,
      token,
      member: accounts.byToken(token),
      installationId: c.req.header('X-App-Install-Id') ?? '',
      inviter: Number(getCookie(c, INVITER)) || null,
      origin: new URL(c.req.url).origin,
      lang: c.req.header('X-Velcani-Lang') ?? 'zh-cn',
    };
    const reply = answer(call, session, forced);
    // Any other kind of drop hangs up only now: the operation has been carried out, but the app
    // never hears of it.
    return forced.drop ? hangUp() : c.json(reply, forced.http_status);
  });

  app.get('/files/:key{.+}', (c) => {
    // crop/a/b/c/x.png is served as x.png, uncropped.
    const key = c.req.param('key').replace(/^crop\/(?:[^/]+\/){3}/, '');
    const upload = tables.uploads.file(key);
    // Comes before the general case of uploads, so that uploaded videos can be read in ranges too.
    if (key.endsWith('.mp4')) return videoReply(upload ?? SAMPLE_VIDEO, c.req.header('Range'));
    if (upload) return c.body(upload.stream(), 200, { 'Content-Type': getMimeType(key) ?? upload.type });
    if (key.endsWith('.pdf')) return c.body(SAMPLE_PDF, 200, { 'Content-Type': 'application/pdf' });
    if (key.endsWith('.zip')) return c.body(EMPTY_ZIP, 200, { 'Content-Type': 'application/zip' });
    // Pictures that nobody uploaded are drawn, as are keys without a dot; notes.txt is not found.
    // The drawing is SVG even for a key ending in .png.
    if (!/^[^.]+$|\.(png|jpe?g|gif|webp|svg)$/i.test(key)) return c.notFound();
    return c.body(drawPicture(key), 200, { 'Content-Type': 'image/svg+xml' });
  });

  // Reads the codes in pictures for browsers that cannot.
  const codeReader = 'node_modules/zxing-wasm/dist/reader/zxing_reader.wasm';
  app.get('/_dev/zxing_reader.wasm', serveStatic({ path: codeReader }));

  app.get('/corvane.gif', (c) => {
    controls.analytics.push(c.req.query());
    return c.body(DOT_GIF, 200, { 'Content-Type': 'image/gif' });
  });

  if (webRoot) {
    // Added last, so the app's files cannot take the place of the routes above.
    app.use(serveStatic({ root: webRoot }));
    // What is neither a file nor the server's own is a page of the app, which finds it by its path.
    app.get('/:page{(?!(?:sarn|files|_dev)/)[^.]+}', serveStatic({ root: webRoot, path: 'index.html' }));
  }
  return app;
}

interface ServerOptions {
  /** 0 takes a free one. */
  port?: number;
  /** The folder of the app's browser build, to serve it too. */
  webRoot?: string;
}

/** Starts a stand-in of the tenant's server, with data of its own, for this computer only. */
export async function startServer({ port = 0, webRoot }: ServerOptions = {}) {
  const sessions: Session['sockets'] = new Map();
  // By default the adapter replaces the global Request and Response of the whole process.
  const listener = getRequestListener(createApp(sessions, webRoot).fetch, { overrideGlobalObjects: false });
  // A busy client would otherwise send a request just as its idle connection is closed, and lose it.
  const server = createServer({ keepAliveTimeout: 0 }, listener).listen(port, '127.0.0.1');
  // Rejects if the server reports an error first, such as a port in use.
  await once(server, 'listening');
  const endSockets = acceptSockets(server, sessions);
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    // close alone only stops new connections. closeAllConnections ends the open HTTP ones but not
    // those upgraded to sockets, which endSockets is for.
    close() {
      server.close();
      server.closeAllConnections();
      endSockets();
    },
  };
}
