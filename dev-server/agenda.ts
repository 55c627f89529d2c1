/** How long the tenant takes to look at what a member has filed. */
export const TENANT_DELAY = 60_000;

interface Entry {
  at: number;
  happen: () => void;
}

/** When that was due which happens right now. */
let due: number | undefined;

/** The time for all that the server writes: what was due while nobody asked has happened then. */
export const now = () => due ?? Date.now();

/** What happens by itself after some time: a payment arrives, a work is approved. Each answer first catches up with it. */
export class Agenda {
  /** The next one first. */
  private entries: Entry[] = [];

  at(time: number, happen: () => void) {
    this.entries = [...this.entries, { at: time, happen }].toSorted((a, b) => a.at - b.at);
  }

  after(delay: number, happen: () => void) {
    this.at(now() + delay, happen);
  }

  catchUp() {
    while (this.entries.length && this.entries[0]!.at <= Date.now()) {
      const { at, happen } = this.entries.shift()!;
      due = at;
      try {
        happen();
      } finally {
        due = undefined;
      }
    }
  }
}
