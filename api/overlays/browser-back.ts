/** A phone has only its back key. */
export const onBrowserBack = (_leave: () => void) => () => {};
