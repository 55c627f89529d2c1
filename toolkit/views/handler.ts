/** Answers a tap. It may stand where a view reports a value, too, and then leaves it aside. */
export type Handler = (value?: unknown) => void;

/** A value as inputs and pickers report it; all other components report their value itself. */
export interface Reported<V> {
  detail: { value: V };
}

/** What pagers and swipers report: the page in sight. */
export interface PageTurn {
  detail: { current: number };
}
