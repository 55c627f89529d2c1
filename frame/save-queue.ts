/**
 * For a record that a member changes again while it is being saved: the saves follow each other, so that an older one
 * never arrives last, and of those that wait only the newest is sent.
 */
export class SaveQueue {
  #changes = 0;
  #last: Promise<unknown> = Promise.resolve();

  /** `isNewest` tells whether another save follows, which then decides what becomes of the record. */
  save(run: (isNewest: () => boolean) => Promise<void>): Promise<void> {
    const change = ++this.#changes;
    const isNewest = () => change === this.#changes;
    const turn = this.#last.then(() => (isNewest() ? run(isNewest) : undefined));
    this.#last = turn.catch(() => {});
    return turn;
  }

  /** Reads the record once it is saved; gives nothing when the member has changed it again meanwhile. */
  async load<R>(read: () => Promise<R>): Promise<R | undefined> {
    const change = this.#changes;
    await this.#last;
    const record = await read();
    return change === this.#changes ? record : undefined;
  }
}
