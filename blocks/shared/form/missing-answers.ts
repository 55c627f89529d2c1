import type { FormDescription, FormValues } from '@/records/forms';

/** The last required field without an answer, by its label. 0 and a switch that is off are no answers. */
export const lastMissingLabel = (form: FormDescription | null | undefined, answers: FormValues) =>
  form?.fields?.findLast(({ key, required }) => required && !answers[key])?.label;
