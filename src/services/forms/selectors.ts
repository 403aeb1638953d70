import { noErrors } from './reducer';
import type { FieldName, FieldValue, FormErrors, FormName, StateWithForms } from './types';
import { valueAt } from './values';

// One slice has all forms, so the store doesn't know the types of their values. The type of the form's name does, and
// only this file casts to it.

/** Undefined while no screen shows the form. */
export const formValuesSelector = <Values extends object>(state: StateWithForms, form: FormName<Values>) =>
  state.form[form]?.values as Values | undefined;

export const fieldValueSelector = <Values extends object, Name extends FieldName<Values>>(
  state: StateWithForms,
  form: FormName<Values>,
  name: Name,
) => valueAt(state.form[form]?.values, name) as FieldValue<Values, Name> | undefined;

/** The messages of the rules, whether or not they are shown yet. */
export const ruleErrorsSelector = (state: StateWithForms, form: string): FormErrors =>
  state.form[form]?.ruleErrors ?? noErrors;

export const submitErrorsSelector = (state: StateWithForms, form: string): FormErrors =>
  state.form[form]?.submitErrors ?? noErrors;
