import type { FormChoice } from '@/records/forms';
import type { MediaEntry } from '@/records/media';
import type { UploadData } from '@/records/stored-file';
import type { Reported } from '@/toolkit/views/handler';

/** What an input or a picker reports, without its wrapping. */
export const reportedValue = <T>({ detail }: Reported<T>) => detail.value;

/** A field whose type was changed on the server may still hold another kind of value. */
export const listOf = <T>(value: unknown) => (Array.isArray(value) ? (value as T[]) : []);

/** A number once the text is exactly how that number is written; half-typed ones such as "12." stay texts. */
export function canonicalNumber(text: string) {
  const number = Number.parseFloat(text);
  return Number.isFinite(number) && String(number) === text ? number : text;
}

/** Where the entry stands whose `field` is exactly `value`; -1 when there is none. An empty value chooses nothing. */
export const indexOfValue = <T>(entries: readonly T[], field: keyof T, value: unknown) =>
  value ? entries.findIndex((entry) => entry[field] === value) : -1;

export const namesOfChosen = (choices: readonly FormChoice[], keys: readonly unknown[]) =>
  choices
    .filter(({ key }) => keys.includes(key))
    .map(({ name }) => name)
    .join(', ');

/* ---- local dates and times: "2024-03-05T09:30:00.000", without a zone ---- */

/** What the device's clock shows. */
function localNow() {
  const now = new Date();
  return new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString().slice(0, 23);
}

/** An absent date-time counts as now. */
export const withDate = (dateTime: string | null | undefined, date: string) =>
  date + (dateTime || localNow()).slice(10);

export function withTime(dateTime: string | null | undefined, time: string) {
  const before = dateTime || localNow();
  return `${before.slice(0, 10)}T${time}${before.slice(16) || ':00.000'}`;
}

/** "2024-03-05 09:30" */
export const minuteText = (dateTime: string) => dateTime.slice(0, 16).replace('T', ' ');

/* ---- lists of pictures ---- */

export const MOST_IMAGES = 6;

/** A picture that has just been stored, as an entry of a list. */
export const toMediaEntry = (file: UploadData): MediaEntry => ({
  type: 'image',
  value: file.key,
  name: file.key.replace(/\?.*$/, '').replace(/^.*\//, ''),
  url: '',
  data: file,
});

/** Nothing when the list is full. */
export function addImage(images: readonly MediaEntry[], file: UploadData): MediaEntry[] | undefined {
  if (images.length >= MOST_IMAGES) return undefined;
  const entry = toMediaEntry(file);
  return [...images, { ...entry, name: file.name || entry.name }];
}
