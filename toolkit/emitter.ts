/** What an event carries; a name that the map leaves out may carry anything. */
type Args<Events, Name> = Name extends keyof Events ? Extract<Events[Name], unknown[]> : unknown[];
type Listener<Events, Name> = (...args: Name extends keyof Events ? Args<Events, Name> : never[]) => void;
type EventName<Events> = (keyof Events & string) | (string & {});

interface Registration {
  listener: unknown;
  once: boolean;
}

/** More listeners than this under one name are most likely never removed. */
const LEAK_THRESHOLD = 1000;

export class Emitter<Events extends object = object> {
  #registrations = new Map<string, readonly Registration[]>();
  #warned = new Set<string>();

  on<Name extends EventName<Events>>(name: Name, listener: Listener<Events, Name>) {
    this.#register(name, { listener, once: false });
  }

  addListener<Name extends EventName<Events>>(name: Name, listener: Listener<Events, Name>) {
    this.on(name, listener);
  }

  once<Name extends EventName<Events>>(name: Name, listener: Listener<Events, Name>) {
    this.#register(name, { listener, once: true });
  }

  removeListener<Name extends EventName<Events>>(name: Name, listener: Listener<Events, Name>) {
    const registration = this.#listed(name).find((entry) => entry.listener === listener);
    if (registration) this.#remove(name, registration);
  }

  /** Calls the listeners registered at this moment, in order, and tells whether there were any. */
  emit<Name extends EventName<Events>>(name: Name, ...args: Args<Events, Name>): boolean {
    const registrations = this.#listed(name);
    for (const registration of registrations) {
      if (registration.once && !this.#remove(name, registration)) continue;
      (registration.listener as (...args: unknown[]) => void)(...args);
    }
    return registrations.length > 0;
  }

  #listed(name: string) {
    return this.#registrations.get(name) ?? [];
  }

  // Lists are replaced, never changed: a running emit walks the one it began with.
  #register(name: string, registration: Registration) {
    const registrations = [...this.#listed(name), registration];
    this.#registrations.set(name, registrations);
    if (registrations.length <= LEAK_THRESHOLD || this.#warned.has(name)) return;
    this.#warned.add(name);
    console.warn(`More than ${LEAK_THRESHOLD} listeners for "${name}"`);
  }

  #remove(name: string, registration: Registration) {
    const registrations = this.#listed(name);
    const left = registrations.filter((entry) => entry !== registration);
    this.#registrations.set(name, left);
    return left.length < registrations.length;
  }
}
