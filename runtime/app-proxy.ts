import { createBridge } from '@/api/bridge-proxy';
import { RuntimeApi, mixin } from '@/api/runtime-api';
import { appConfigBase } from '@/config/base';
import type { PageName } from '@/config/pages';
import { NoAnswer, Refusal, type Api } from '@/network/request';
import { connectSocket } from '@/network/socket';
import { getUrlParams } from '@/network/urls';
import type { Operations } from '@/records/operations';
import type { Reply } from '@/records/reply';
import type { HrefOptions } from '@/runtime/href';

/** What the server must know of a page to run an operation for it. */
export interface PageModel {
  type: string;
  slug?: string | null;
  master_pagetemplate_id?: number;
  master_dataset_id?: number;
  dataset_id?: number | null;
  meta?: { papp_slug: string };
}

/** The page proxy, as far as the app proxy needs it. */
export interface ProxiedPage {
  fetch: typeof Api.fetch;
  goToHref(href: string, options?: HrefOptions): void;
  navigateBack(): void;
  _spctx?: Record<string, unknown>;
  _tolvaneEmitDirectEvent?: (data: unknown) => void;
  _tolvaneEmitDirectEventAll?: (event: { type: string; data: unknown }) => void;
}

interface RunOptions {
  params?: Record<string, unknown>;
  /** Runs the operation of another app, named in the operation's query as `papp_slug`. */
  useUnionApi?: boolean;
  /** How long to wait for the reply, in milliseconds. */
  limit?: number;
}
type OperationName = keyof Operations;
export type RunArguments<K extends OperationName> =
  Parameters<Operations[K]> extends []
    ? [kwargs?: Record<string, never>, options?: RunOptions]
    : [kwargs: Parameters<Operations[K]>[0], options?: RunOptions];
interface RunReply extends Reply {
  result: unknown;
  logs?: string[];
}

/** A page's road to the server's operations and to the other pages of the app. */
export class ZovurVuqAppProxy extends mixin(RuntimeApi) {
  /** Why the page may lack something: the first refusal since its last show, or whatever else went wrong. */
  trouble?: unknown;
  readonly runtime = 'vuqapp_react_native';
  readonly ZovurBridge = createBridge(this);

  constructor(
    readonly vuq: ProxiedPage,
    readonly slide: PageModel,
  ) {
    super();
  }

  /**
   * Gives the operation's result, also when that is a refusal. Rejects with `NoAnswer` when there is none; the reason
   * is then only in the log.
   */
  async run<K extends OperationName>(
    action: K | `${K}?${string}`,
    ...[kwargs, options]: RunArguments<K>
  ): Promise<ReturnType<Operations[K]>> {
    const [name = '', query] = action.split('?');
    const { data } = await this.vuq.fetch<RunReply>(...this.#request(name, query, kwargs ?? {}, options));
    // The server of a single papp gives the result alone.
    const isResult = appConfigBase.vuqappPirrelType === 'pirrel' && !data.unanswered;
    if (isResult) return data as ReturnType<Operations[K]>;
    printLogs(name, data.logs);
    if (data.status !== 'success') {
      console.error(`Ccode ${name} error: ${data.message}`);
      const error = new NoAnswer();
      this.trouble = error;
      throw error;
    }
    this.note(data.result);
    return data.result as ReturnType<Operations[K]>;
  }

  /** Keeps in mind why a reply brought nothing. */
  note(reply: unknown) {
    const { status, message, unanswered } = Object(reply) as Reply;
    if (status !== 'error') return;
    if (unanswered) this.trouble = new NoAnswer();
    else this.trouble ??= new Refusal(message);
  }

  #request(
    action: string,
    query: string | undefined,
    kwargs: object,
    options: RunOptions = {},
  ): Parameters<typeof Api.fetch> {
    const { limit } = options;
    const { papp_slug } = options.useUnionApi && query ? getUrlParams(query) : {};
    if (papp_slug) {
      const params = { papp_slug, action, ...options.params };
      return ['post/ccode/run_ccode_union', { papp_slug, action, kwargs }, { params, limit }];
    }
    const ids = { pagetemplate_id: this.getMasterPagetemplateId(), dataset_id: this.getDatasetId() };
    const params = { papp_slug: this.getPappSlug(), action, ...ids, ...options.params };
    return ['post/ccode/run_ccode', { is_admin: false, ...ids, action, kwargs }, { params, limit }];
  }

  getPappSlug() {
    return this.slide.slug || this.slide.meta?.papp_slug || '';
  }

  getMasterPagetemplateId() {
    return this.slide.master_pagetemplate_id || Number.parseInt(this.slide.type, 10);
  }

  getDatasetId(required = true) {
    const id = this.slide.master_dataset_id || this.slide.dataset_id || undefined;
    if (!id && required) throw new Error('AppProxy error: dataset is required.');
    return id;
  }

  /** Gives this page its share in the app's one connection to the server. */
  connectSocket() {
    return connectSocket({
      pappSlug: this.getPappSlug(),
      pagetemplateId: this.getMasterPagetemplateId(),
      datasetId: this.getDatasetId(),
    });
  }

  /** A missing value is left out: as the text "undefined", the page would take it for one. */
  buildPappUrl(page: PageName, query: Record<string, unknown> = {}) {
    const entries = Object.entries(query)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`);
    return `app_${this.getPappSlug()}-${page}${entries.length ? `?${entries.join('&')}` : ''}`;
  }

  goToPappUrl(page: PageName, query?: Record<string, unknown>, options?: HrefOptions) {
    this.vuq.goToHref(this.buildPappUrl(page, query), options);
  }

  wxGotoLogin() {
    this.vuq.goToHref('feature-login');
  }

  /** True for a signed-in member; otherwise the login page opens and what was asked for is not resumed. */
  async wxLogin() {
    if (this.getLoginSiteuserId()) return true;
    this.wxGotoLogin();
    return false;
  }

  /** What the page that includes this one hands to it. */
  getDirectContext() {
    return this.vuq._spctx ?? {};
  }

  emitDirectEvent(type: string, data: unknown) {
    if (type === 'input') this.vuq._tolvaneEmitDirectEvent?.(data);
    this.vuq._tolvaneEmitDirectEventAll?.({ type, data });
  }

  is(name: string) {
    return name === 'zovur';
  }
}

function printLogs(name: string, logs: string[] = []) {
  if (!logs.length) return;
  const frame = `Ccode ${name}`;
  for (const line of [frame, ...logs.map((log) => `${frame} log: ${log}`), frame]) console.log(line);
}
