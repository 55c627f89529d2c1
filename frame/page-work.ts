import { tellNoAnswer, toastCount } from '@/frame/dialogs';
import { NoAnswer, Refusal } from '@/network/request';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { Emitter } from '@/toolkit/emitter';
import { LOAD_FAILED } from '@/toolkit/retries';

/** What a page says that lacks something when nothing runs any more. */
function noticeOf(trouble: unknown) {
  if (!trouble) return '暂无内容';
  return (trouble instanceof Refusal && trouble.message) || LOAD_FAILED;
}

/**
 * What runs on a page: each moment in its life and each tap, to the end of the last action that follows from it. So
 * it is known whether what the page lacks may still come.
 */
export class PageWork {
  /** How many choices of files are still being stored. What is sent meanwhile would lack them. */
  uploads = 0;
  readonly #changes = new Emitter<{ change: [] }>();
  /** Undefined until the first one has begun. */
  #running?: number;

  constructor(readonly p: ZovurVuqProxy) {}

  /** Said in place of what the page lacks; nothing while it may still come. */
  get notice() {
    return this.#running === 0 ? noticeOf(this.p.app.trouble) : undefined;
  }

  /** Begins the life of the page, or tries once more. */
  readonly load = () => {
    this.p.app.trouble = undefined;
    void this.#run('onLoad', {});
    void this.#run('onShow', { onShowType: 'init' });
  };

  show(onShowType: 'focus' | 'active') {
    this.p.app.trouble = undefined;
    void this.#run('onShow', { onShowType });
  }

  /**
   * What the member starts must not fail in silence. Once its outcome has been told, though, a failure of what it
   * dispatches, such as a reload, would sound as if all had failed. A screen with words of its own catches what `run`
   * throws.
   */
  tap(action: string, payload: unknown) {
    const before = toastCount();
    void this.#run(action, payload, (failed) => {
      if (failed === action || toastCount() === before) tellNoAnswer(this.p);
    });
  }

  onChange(listener: () => void) {
    this.#changes.on('change', listener);
    return () => this.#changes.removeListener('change', listener);
  }

  async #run(action: string, payload: unknown, onNoAnswer?: (action: string) => void) {
    this.#count(1);
    await this.p.store.dispatch(action, payload, (error, failed) => {
      this.p.app.trouble ??= error;
      if (error instanceof NoAnswer) onNoAnswer?.(failed);
    });
    this.#count(-1);
  }

  #count(change: 1 | -1) {
    this.#running = (this.#running ?? 0) + change;
    this.#changes.emit('change');
  }
}
