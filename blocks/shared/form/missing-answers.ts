import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import type { FormDescription, FormValues } from '@/records/forms';

/** A number, or a text of 1 to 254 letters; blanks count too. What stands for a missing picture is none. */
export const isFilled = (value: unknown) =>
  typeof value === 'number' ||
  (typeof value === 'string' && value.length > 0 && value.length < 255 && value !== NO_IMAGE);

/** What is said of the first field that is not filled; `complaints` names the fields in the order of the check. */
export const firstComplaint = <F extends string>(
  form: { [Field in F]?: unknown },
  complaints: Partial<Record<F, string>>,
) => {
  const missing = (Object.keys(complaints) as F[]).find((field) => !isFilled(form[field]));
  return missing && complaints[missing];
};

/** 0 is an answer; an empty list and a switch that is off are none. */
const isAnswered = (value: unknown) =>
  Array.isArray(value) ? value.length > 0 : Boolean(value) || value === 0;

/** The last required field without an answer, by its label. */
export const lastMissingLabel = (form?: FormDescription | null, answers?: FormValues | null) =>
  form?.fields?.findLast(({ key, required }) => required && !isAnswered(answers?.[key]))?.label;
