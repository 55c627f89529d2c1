/** Takes what a view reports: `{detail}` from inputs, pickers, swipers and pagers, a plain value from the others. */
export type Handler = (value?: unknown) => void;
