/** A form that the tenant puts together on the server; members fill it in. */
export interface FormDescription {
  fields?: FormField[];
}

export interface FormField {
  /** The field's name in the form values. */
  key: string;
  label: string;
  type: string;
  /** Of "select", "radio" and "checkbox" fields. */
  choices?: FormChoice[];
  required?: boolean;
}

/** Form values hold the key of a choice; members see its name. */
export interface FormChoice {
  key: string;
  name: string;
}

/** What a member filled in, by field key. */
export type FormValues = Record<string, unknown>;
