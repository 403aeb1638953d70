import { createReducer, type PayloadAction } from '@reduxjs/toolkit';
import {
  clearSubmitErrors,
  fieldChanged,
  formClosed,
  formOpened,
  resetForm,
  rulesChecked,
  setSubmitErrors,
  submitTried,
  touchFields,
} from './actions';
import type { FormErrors, FormsState, FormState } from './types';
import { hasErrors, valueAt, withValueAt } from './values';

export const noErrors: FormErrors = { fields: {} };

const untouched = (values: object) => ({
  values,
  touched: {},
  submitErrors: noErrors,
  submitFailed: false,
  submitSucceeded: false,
});

/** Ignores actions for a form that no screen shows. Otherwise the next screen would find what they have stored. */
const whileOpen =
  <Payload extends { form: string }>(change: (form: FormState, payload: Payload) => void) =>
  (forms: FormsState, { payload }: PayloadAction<Payload>) => {
    const form = forms[payload.form];
    if (form) change(form, payload);
  };

function touch(form: FormState, { names }: { form: string; names: string[] }) {
  for (const name of names) form.touched[name] = true;
}

export const formReducer = createReducer<FormsState>({}, builder =>
  builder
    .addCase(formOpened, (forms, { payload: { form, screen, initialValues, resumed } }) => {
      const open = forms[form];
      const state = open ?? resumed ?? { ...untouched(initialValues), initialValues, ruleErrors: noErrors };
      forms[form] = { ...state, screens: [...(open?.screens ?? []), screen] };
    })
    .addCase(formClosed, (forms, { payload: { form, screen } }) => {
      const open = forms[form];
      if (open) open.screens = open.screens.filter(other => other !== screen);
      if (!open?.screens.length) delete forms[form];
    })
    .addCase(
      fieldChanged,
      whileOpen((form, { name, value }) => {
        if (valueAt(form.values, name) === value) return;
        form.values = withValueAt(form.values, name, value);
        const { [name]: refusal, ...fields } = form.submitErrors.fields;
        if (refusal) form.submitErrors = { ...form.submitErrors, fields };
      }),
    )
    .addCase(touchFields, whileOpen(touch))
    .addCase(
      rulesChecked,
      whileOpen((form, { errors }) => {
        form.ruleErrors = errors;
      }),
    )
    .addCase(
      submitTried,
      whileOpen((form, payload) => {
        touch(form, payload);
        form.submitFailed = !payload.accepted;
        form.submitSucceeded = payload.accepted;
        if (payload.accepted) form.submitErrors = noErrors;
      }),
    )
    .addCase(
      setSubmitErrors,
      whileOpen((form, { errors }) => {
        form.submitErrors = errors;
        if (!hasErrors(errors)) return;
        form.submitFailed = true;
        form.submitSucceeded = false;
      }),
    )
    .addCase(
      clearSubmitErrors,
      whileOpen(form => {
        form.submitErrors = noErrors;
      }),
    )
    .addCase(
      resetForm,
      whileOpen(form => {
        Object.assign(form, untouched(form.initialValues));
      }),
    ),
);
