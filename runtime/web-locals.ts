/** What web pages hand to each other in this run; native pages have a record of their own. */
let globalLocals: { _version: number; [key: string]: unknown } = { _version: 0 };

export const getAllGlobalLocals = () => globalLocals;

export function setAllGlobalLocals(record: object = {}) {
  globalLocals = { ...record, _version: globalLocals._version + 1 };
}
