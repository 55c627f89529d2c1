/**
 * Turns the value of a picker into numbers, one to a wheel, and back again. `pickerMode` picks the
 * maker for the mode, and each maker returns the same four functions over the value and its
 * limits, so whoever turns the wheels need not know the mode. Numbers start from `read`, get their
 * labels from `faces`, are brought back within the limits by `fit` and leave through `write`. For
 * dates the labels depend on the numbers themselves, so they have to be asked for again after a
 * turn.
 */
type Choices = readonly object[];

/** What each mode takes as `value`, and reports again as `{detail: {value}}`. */
export type PickerKind =
  | { mode: 'selector'; range: Choices; value?: number }
  | { mode: 'multiSelector'; range: readonly Choices[]; value?: readonly number[] }
  /** "2024-02-29", from `start` to `end`. */
  | { mode: 'date'; value?: string | null; start?: string; end?: string }
  /** "08:30" */
  | { mode: 'time'; value?: string | null };

/** The labels of one wheel, and the number that the first one stands for. */
interface Face {
  /**
   * Position 0 on the wheel. Where months open at 3, position 1 means April, so a position becomes
   * a number by adding this.
   */
  first: number;
  labels: string[];
}

/** A value is turned on wheels as numbers, one to a wheel. */
export interface PickerMode {
  read: () => number[];
  write: (numbers: number[]) => unknown;
  faces: (numbers: number[]) => Face[];
  /** The nearest numbers that the wheels offer: after January 31 comes February 28. */
  fit: (numbers: number[]) => number[];
}

export function pickerMode(kind: PickerKind, rangeKey: string): PickerMode {
  switch (kind.mode) {
    case 'selector':
      // A selector is a single column: its index is wrapped in a list for the wheels, and `write`
      // unwraps it to report a plain number.
      return { ...choices([kind.range], rangeKey, [kind.value ?? 0]), write: ([index]) => index };
    case 'multiSelector':
      return choices(kind.range, rangeKey, kind.value ?? []);
    case 'date':
      return date(kind.value, kind.start, kind.end);
    case 'time':
      return time(kind.value);
  }
}

function choices(columns: readonly Choices[], rangeKey: string, value: readonly number[]): PickerMode {
  const labelOf = (choice: object) => (choice as Record<string, string>)[rangeKey] ?? '';
  return {
    read: () => columns.map((_, column) => value[column] ?? 0),
    write: (indexes) => indexes,
    faces: () => columns.map((column) => ({ first: 0, labels: column.map(labelOf) })),
    // A missing index counts as 0, one past the end becomes the last, and an empty column gives 0,
    // since the lower bound is applied last.
    fit: (indexes) => columns.map(({ length }, column) => clamp(indexes[column] ?? 0, 0, length - 1)),
  };
}

const DATE = /^\d{4}-\d{2}-\d{2}/;

function date(value: unknown, start: unknown, end: unknown): PickerMode {
  const first = matched(start, DATE) ?? '1900-01-01';
  const last = matched(end, DATE) ?? '2099-12-31';
  const [firstYear, firstMonth, firstDay] = numbersIn(first);
  const [lastYear, lastMonth, lastDay] = numbersIn(last);
  const write = ([year, month, day]: number[]) => `${year}-${two(month)}-${two(day)}`;
  return {
    read: () => numbersIn(matched(value, DATE) ?? today()),
    write,
    // The limits narrow a wheel only at the edges. From 2024-03-15 to 2025-05-10, the year 2024
    // offers months 3 to 12 and March days 15 to 31, while April has all its 30 days.
    faces([year = 0, month = 0]) {
      const opens = year === firstYear;
      const closes = year === lastYear;
      return [
        face(firstYear, lastYear, '年'),
        face(opens ? firstMonth : 1, closes ? lastMonth : 12, '月'),
        face(
          opens && month === firstMonth ? firstDay : 1,
          closes && month === lastMonth ? lastDay : daysIn(year, month),
          '日',
        ),
      ];
    },
    fit([year = 0, month = 0, day = 0]) {
      const text = write([year, month, Math.min(day, daysIn(year, month))]);
      // Year first and padded parts make text order the same as date order for years of four
      // digits. With a start of 2024-03-15, a turn to March 10 gives 2024-03-15.
      return numbersIn(text < first ? first : text > last ? last : text);
    },
  };
}

const TIME = /^\d{2}:\d{2}/;

function time(value: unknown): PickerMode {
  return {
    read: () => numbersIn(matched(value, TIME) ?? '00:00'),
    write: (numbers) => numbers.map(two).join(':'),
    faces: () => [face(0, 23, '时'), face(0, 59, '分')],
    // Neither wheel limits the other, so any hour goes with any minute.
    fit: (numbers) => numbers,
  };
}

function face(first: number, last: number, unit: string): Face {
  return { first, labels: Array.from({ length: last - first + 1 }, (_, index) => `${first + index}${unit}`) };
}

function today() {
  const now = new Date();
  return `${now.getFullYear()}-${two(now.getMonth() + 1)}-${two(now.getDate())}`;
}

const clamp = (number: number, least: number, most: number) => Math.max(least, Math.min(number, most));
/**
 * Null and undefined become the words 'null' and 'undefined', which do not match, so the caller's
 * default applies. Text after the match is cut off: "08:30:15" gives "08:30".
 */
const matched = (text: unknown, form: RegExp) => form.exec(String(text))?.[0];
/**
 * "2024-02-29" gives 2024, 2, 29. A time yields two numbers only, whatever the type says.
 */
const numbersIn = (text: string) => text.split(/\D/).map(Number) as [number, number, number];
const two = (number = 0) => String(number).padStart(2, '0');
/**
 * Months count from 0 in `Date`, so `month` here names the following one, and its day 0 is the
 * last day before it: 2024 and 2 give 29.
 */
const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate();
