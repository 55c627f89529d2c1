type Fields = Record<string, unknown>;
type Rows = Fields[];

/** Ends the path of a list that takes the rows it does not hold yet: the value is `{field, list}`. */
const APPEND_NEW = '__uconcat';
/** Steps that would leave the state and reach what all records share. */
const FORBIDDEN = new Set(['__proto__', 'constructor', 'prototype']);

/** "state.tabs[0].count" gives state, tabs, 0, count. */
function stepsOf(path: string) {
  const steps = path.split(/[.[\]]+/).filter(Boolean);
  const forbidden = steps.find((step) => FORBIDDEN.has(step));
  if (forbidden) throw new Error(`Path with a forbidden step "${forbidden}": ${path}`);
  return steps;
}

export function getDataByPath(root: unknown, path: string): unknown {
  return stepsOf(path).reduce((value, step) => (value as Fields | null | undefined)?.[step], root);
}

/**
 * Writes each path of the payload, in order. The state record itself is changed in place; below it every record and
 * list on the way is replaced by a copy, so that views see by identity what changed.
 */
export function setDataWithAnnotate(
  payload: Fields,
  resolvePath: (path: string) => unknown,
  setObjKeyValue: (record: Fields, key: string, value: unknown) => void,
) {
  const write = (steps: string[], value: unknown) => {
    const holders = steps.slice(0, -1);
    const key = steps.at(-1) ?? '';
    const holder = resolvePath(holders.join('.'));
    if (holders.length <= 1) return setObjKeyValue(holder as Fields, key, value);
    const copy = copyOf(holder);
    setObjKeyValue(copy, key, value);
    write(holders, copy);
  };

  for (const [path, value] of Object.entries(payload)) {
    if (path.endsWith(APPEND_NEW)) {
      const target = path.slice(0, -APPEND_NEW.length);
      write(stepsOf(target), withNewRows(resolvePath(target), value as { field: string; list: Rows }));
    } else {
      write(stepsOf(path), value);
    }
  }
}

function copyOf(holder: unknown): Fields {
  const copy = Array.isArray(holder) ? [...holder] : { ...(holder as Fields | undefined) };
  return copy as Fields;
}

function withNewRows(held: unknown, { field, list }: { field: string; list: Rows }) {
  const rows = (held ?? []) as Rows;
  const known = new Set(rows.map((row) => row[field]));
  return [...rows, ...list.filter((row) => !known.has(row[field]))];
}
