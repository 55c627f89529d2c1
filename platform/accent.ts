/** The red that marks what can be done: pages take it from `page-runtime/theme`. */
export const ACCENT = '#fa232f';
