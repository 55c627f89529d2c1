import { randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import { Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { installationState } from '@/dev-server/endpoints/installation';
import type { Accounts } from '@/dev-server/members';

/** A request of the app as tests see it. */
export interface Call {
  /** Service and action, such as "zovur/launch". */
  path: string;
  /** The operation that a run names, such as "zeladdress_address_web.list". */
  operation?: string;
  kwargs: Record<string, unknown>;
  has_token: boolean;
}

/** What a test asks of coming replies. */
export interface ForcedReply {
  /** The path or operation it is for; without one, for any. */
  of?: string;
  /** How many replies: one, or with `every` no end of them. */
  times?: number;
  /** Only each nth of the requests it is for. */
  every?: number;
  /** In milliseconds. */
  delay?: number;
  /** Comes only once replies are as usual again. */
  held?: boolean;
  /** Breaks the connection before anything is done or, with "reply", when all is done. */
  drop?: boolean | 'reply';
  http_status?: ContentfulStatusCode;
  /** Sent as it is, in place of the reply. */
  text?: string;
  /** Merged into the reply. With the status "error" it is the whole reply, and nothing is run. */
  reply?: Record<string, unknown>;
  /** The same for the result of an operation. */
  result?: Record<string, unknown>;
  /** Records come without their related ones. */
  bare?: boolean;
}

/** What tests learn about one server, and what they ask of it. */
export class Controls {
  calls: Call[] = [];
  analytics: Record<string, string>[] = [];
  private forced: { reply: ForcedReply; left: number; seen: number }[] = [];

  reset() {
    this.calls = [];
    this.analytics = [];
    this.replyAsUsual();
  }

  force(reply: ForcedReply) {
    this.forced.push({ reply, left: reply.times ?? (reply.every ? Infinity : 1), seen: 0 });
  }

  replyAsUsual() {
    this.forced = [];
  }

  /** Waits for as long as a test holds the reply. */
  async release(reply: ForcedReply) {
    while (reply.held && this.forced.some((one) => one.reply === reply)) await wait(10, null, { ref: false });
  }

  /** Notes a request, and gives what a test asked of its reply. */
  receive(call: Call): ForcedReply {
    this.calls.push(call);
    const next = this.forced.find((one) => {
      const { of, every = 1 } = one.reply;
      const isMeant = one.left > 0 && (!of || of === call.path || of === call.operation);
      return isMeant && ++one.seen % every === 0;
    });
    if (next) next.left -= 1;
    return next?.reply ?? {};
  }
}

/** The paths under "/_dev": never asked by the app, only by its tests. */
export function controlRoutes(controls: Controls, accounts: Accounts, restoreSamples: () => void) {
  return new Hono()
    .get('/requests', (c) => c.json(controls.calls))
    .get('/analytics', (c) => c.json(controls.analytics))
    .post('/next', async (c) => {
      controls.force(await c.req.json());
      return c.json({});
    })
    .post('/as_usual', (c) => {
      controls.replyAsUsual();
      return c.json({});
    })
    .post('/reset', async (c) => {
      controls.reset();
      accounts.reset();
      restoreSamples();
      return c.json({});
    })
    .post('/make_tokens_stale', (c) => {
      accounts.makeTokensStale();
      return c.json({});
    })
    .post('/sign_in', async (c) => {
      const { name } = await c.req.json<{ name: string }>();
      const member = accounts.byName(name);
      if (!member) return c.json({ message: `Nobody is called ${name}` }, 404);
      const { origin } = new URL(c.req.url);
      const device = { accounts, origin, installationId: randomUUID() };
      return c.json(installationState(device, member));
    });
}
