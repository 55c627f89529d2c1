/** Milliseconds. Phones would wait without end for a server that has fallen silent. */
export const LONGEST_WAIT = 60_000;
