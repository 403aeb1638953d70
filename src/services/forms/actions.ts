import { createAction } from '@reduxjs/toolkit';
import type { FieldName, FieldValue, FormErrors, FormName, FormState, Message } from './types';
import { toFormErrors } from './values';

const formOnly = (form: string) => ({ payload: { form } });

export const fieldChanged = createAction<{ form: string; name: string; value: unknown }>('form/CHANGE_FIELD');

export const changeField = <Values extends object, Name extends FieldName<Values>>(
  form: FormName<Values>,
  name: Name,
  value: FieldValue<Values, Name> | undefined,
) => fieldChanged({ form, name, value });

export const touchFields = createAction('form/TOUCH_FIELDS', (form: string, ...names: string[]) => ({
  payload: { form, names },
}));

export const resetForm = createAction('form/RESET', formOnly);

export const setSubmitErrors = createAction(
  'form/SET_SUBMIT_ERRORS',
  (form: string, { error, fields }: { error?: Message; fields?: Record<string, Message> }) => ({
    payload: { form, errors: toFormErrors({ ...fields, formError: error }) },
  }),
);

export const clearSubmitErrors = createAction('form/CLEAR_SUBMIT_ERRORS', formOnly);

export const formOpened = createAction<{ form: string; screen: string; initialValues: object; resumed?: FormState }>(
  'form/OPENED',
);
export const formClosed = createAction<{ form: string; screen: string }>('form/CLOSED');
export const rulesChecked = createAction<{ form: string; errors: FormErrors }>('form/RULES_CHECKED');
export const submitTried = createAction<{ form: string; names: string[]; accepted: boolean }>('form/SUBMIT_TRIED');
