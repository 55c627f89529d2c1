/*
 * Sends one form over Node's HTTP client and answers through the handlers its caller has set.
 * `open` and `setRequestHeader` only note what `send` uses later, so they have to come first.
 * `send` encodes the form, streams it in pieces that drive `upload.onprogress`, and fills `status`
 * and `response` before `onload` runs.
 */
import { once } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
import { text } from 'node:stream/consumers';
import { pipeline } from 'node:stream/promises';

const CHUNK = 64 * 1024;

/** As much of the browsers' `XMLHttpRequest` as uploads need: Node has none. */
export class XMLHttpRequest {
  upload: { onprogress?: ((event: { loaded: number; total: number }) => void) | null } = {};
  onload?: () => void;
  onerror?: (error: unknown) => void;
  onloadend?: () => void;
  status = 0;
  response = '';
  private method = '';
  private url = '';
  private headers: Record<string, string> = {};

  open(method: string, url: string) {
    Object.assign(this, { method, url });
  }

  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }

  /**
   * A reply with status 500 still ends in `onload`; `onerror` hears of a transfer that broke off.
   */
  send(form: FormData) {
    this.transfer(new Response(form))
      .then(
        () => this.onload?.(),
        (error) => this.onerror?.(error),
      )
      .finally(() => this.onloadend?.());
  }

  private async transfer(message: Response) {
    const body = Buffer.from(await message.arrayBuffer());
    // Content-Type stands after the caller's headers because it names the boundary that the
    // encoded body uses.
    const headers = {
      ...this.headers,
      'Content-Type': message.headers.get('Content-Type')!,
      'Content-Length': body.length,
    };
    const sending = request(this.url, { method: this.method, headers });
    // Both are awaited together: a listener added after the body has gone out could miss an early
    // reply.
    const [[reply]] = await Promise.all([
      once(sending, 'response') as Promise<[IncomingMessage]>,
      pipeline(this.inChunks(body), sending),
    ]);
    this.status = reply.statusCode!;
    this.response = await text(reply);
  }

  private async *inChunks(body: Buffer) {
    const total = body.length;
    // 150,000 bytes go out in three pieces, told as 65,536, 131,072 and 150,000, each once the
    // next piece is asked for.
    for (let loaded = 0; loaded < total;) {
      yield body.subarray(loaded, loaded + CHUNK);
      loaded = Math.min(loaded + CHUNK, total);
      this.upload.onprogress?.({ loaded, total });
    }
  }
}
