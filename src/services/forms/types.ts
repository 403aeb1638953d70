/**
 * The name of a form, which also tells the compiler what the form holds:
 * `const loginForm: FormName<Credentials> = 'login'`. At run time it is the bare text.
 */
export type FormName<Values extends object = object> = string & { readonly valuesType?: Values };

type Nested<Value> = Value extends readonly unknown[] ? never : Value extends object ? Value : never;

/** "email", or "identification.identificationId" for a nested record. Any text when the values are not known. */
export type FieldName<Values> = [keyof Values] extends [never]
  ? string
  : {
      [Key in keyof Values & string]:
        Key | ([Nested<Values[Key]>] extends [never] ? never : `${Key}.${FieldName<Nested<Values[Key]>>}`);
    }[keyof Values & string];

export type FieldValue<Values, Name extends string> = Name extends keyof Values
  ? Values[Name]
  : Name extends `${infer Key extends keyof Values & string}.${infer Rest}`
    ? FieldValue<NonNullable<Values[Key]>, Rest>
    : unknown;

export type Message = string | false | null | undefined;

type FieldMessages<Values> = {
  [Key in keyof Values]?:
    Message | ([Nested<Values[Key]>] extends [never] ? never : FieldMessages<Nested<Values[Key]>>);
};

/** What the rules return: messages in the shape of the values, and one for the whole form. */
export type RuleResult<Values> = FieldMessages<Values> & { formError?: Message };

/** The messages in the store. `fields` has the fields with a message, by their full names. */
export interface FormErrors {
  error?: string;
  fields: Record<string, string>;
}

export interface FormState {
  /** The mounted screens of this name. The last one is on top: its rules count. */
  screens: string[];
  initialValues: object;
  values: object;
  touched: Record<string, true>;
  ruleErrors: FormErrors;
  submitErrors: FormErrors;
  submitFailed: boolean;
  submitSucceeded: boolean;
}

export type FormsState = Partial<Record<string, FormState>>;

export interface StateWithForms {
  form: FormsState;
}

export interface FieldInput<Value = string> {
  name: string;
  /** An empty text while the form has no value for the field. */
  value: Value | '';
  onChange: (value: Value) => void;
  onFocus: () => void;
  onBlur: () => void;
}

export interface FieldMeta {
  /** Whether it is time to show `error`. */
  touched: boolean;
  error?: string;
}

/** What a component gets from its `Field`. */
export interface FieldProps<Value = string> {
  input: FieldInput<Value>;
  meta: FieldMeta;
}
