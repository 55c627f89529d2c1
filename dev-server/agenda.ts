/** How long the tenant takes to look at what a member has filed. */
export const TENANT_DELAY = 60_000;

interface Entry {
  at: number;
  happen: () => void;
}

/** What happens by itself after some time: a payment arrives, a work is approved. Each answer first catches up with it. */
export class Agenda {
  private entries: Entry[] = [];

  after(delay: number, happen: () => void) {
    this.entries.push({ at: Date.now() + delay, happen });
  }

  catchUp() {
    const due = this.entries.filter(({ at }) => at <= Date.now()).toSorted((a, b) => a.at - b.at);
    this.entries = this.entries.filter((entry) => !due.includes(entry));
    for (const { happen } of due) happen();
  }
}
