import type { Handler, Reported } from '@/toolkit/views/handler';

/**
 * The types that make a wrong action name, state path, value or event data a compile error. Screens use `Tap`,
 * `Typed` and `ActionContext`; the rest works for `defineScreen`.
 */

type Leaf = string | number | boolean | null | undefined | ((...a: never[]) => unknown) | readonly unknown[];

/** Dotted paths into a state, three levels deep: "query", "query.offset". */
export type Paths<T, Depth extends 0[] = []> = Depth['length'] extends 3
  ? never
  : T extends Leaf
    ? never
    : { [K in keyof T & string]: K | `${K}.${Paths<NonNullable<T[K]>, [...Depth, 0]>}` }[keyof T & string];

type At<T, P extends string> = P extends `${infer K}.${infer R}`
  ? K extends keyof T
    ? At<NonNullable<T[K]>, R>
    : never
  : P extends keyof T
    ? T[P]
    : never;

/** What one commit may write: values by path, and list elements by index. */
type Patch<S> = { [P in Paths<S> as `state.${P}`]?: At<S, P> } & {
  [K in `state.${string}[${number}]${string}`]?: unknown;
};

export interface ActionContext<S> {
  /** The live record: after a wait it shows what other actions committed meanwhile. */
  state: S;
  commit: (type: 'setState', patch: Patch<S>) => void;
  /** Never rejects: what an action throws is logged. */
  dispatch: (name: string, payload?: unknown) => Promise<unknown>;
}

/** What an event brings: the data that the view attached, and the value that the component reported. */
export interface Tap<E = undefined, D = unknown, E2 = undefined> {
  context: { eventData: E; eventData2: E2 };
  data: D;
}
/** An input's event. */
export type Typed<E = undefined> = Tap<E, Reported<string>>;

export type Actions<S> = Record<string, (context: ActionContext<S>, payload: never) => unknown>;

/** All actions of a screen. The first one gives the whole state that a page starts with. */
export type StoreActions<S> = Actions<S> & ({} extends S ? object : { onCreateState: () => S });

type WithoutTail<T extends unknown[]> = T extends [...infer Head, infer Last]
  ? [undefined] extends [Last]
    ? WithoutTail<Head>
    : T
  : [];

/** The event data that an action expects, as arguments. */
export type EventData<F> = [F] extends [(context: never, payload: infer P) => unknown]
  ? [P] extends [never]
    ? []
    : [P] extends [{ context: { eventData: infer E; eventData2: infer E2 } }]
      ? WithoutTail<[E, E2]>
      : []
  : [];

/** What an action expects a view to report; unknown when it expects nothing. */
type Report<F> = [F] extends [(context: never, payload: infer P) => unknown]
  ? [P] extends [never]
    ? unknown
    : [P] extends [{ data: infer D }]
      ? D
      : unknown
  : unknown;

/** Runs an action, so the view that it is bound to must report what the action expects. */
export type ActionHandler<F> = unknown extends Report<F> ? Handler : (value: Report<F>) => void;

/** What may be written to each of the paths. */
type Writable<S, P extends string> = (P extends string ? (value: At<S, P>) => void : never) extends (
  value: infer V,
) => void
  ? V
  : never;

/** Writes to a state path, so the view that it is bound to must report values of the path's type. */
export type PathHandler<S, P extends string, F> = (
  value: (Writable<S, P> | Reported<Writable<S, P>>) & Report<F>,
) => void;
