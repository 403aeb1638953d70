import { useLayoutEffect, useState } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import { createFormScreen, type FormOptions } from './formScreen';
import type { FormName, FormState, StateWithForms } from './types';
import { hasErrors, sameValues, toFormErrors } from './values';

interface FormStatus {
  valid: boolean;
  dirty: boolean;
  /** The message for the whole form: a worker's, or else the rules', once it is time to show messages. */
  error?: string;
  submitFailed: boolean;
  submitSucceeded: boolean;
}

export interface Form extends FormStatus {
  handleSubmit: () => void;
}

function statusOf(form: FormState): FormStatus {
  const showsMessages = form.submitFailed || Object.keys(form.touched).length > 0;
  return {
    valid: !hasErrors(form.ruleErrors),
    dirty: !sameValues(form.values, form.initialValues),
    error: form.submitErrors.error ?? (showsMessages ? form.ruleErrors.error : undefined),
    submitFailed: form.submitFailed,
    submitSucceeded: form.submitSucceeded,
  };
}

/** Keeps the named form open while the calling screen is mounted. The name is read once, like the initial values. */
export function useForm<Values extends object>(name: FormName<Values>, options: FormOptions<Values>): Form {
  const store = useStore<StateWithForms>();
  const [screen] = useState(() => createFormScreen(store, name, options));
  const [isOpen, setOpen] = useState(false);

  useLayoutEffect(() => screen.setOptions(options));
  useLayoutEffect(() => {
    // The redraw puts the initial values into the fields before the first paint.
    setOpen(true);
    return screen.open();
  }, [screen]);

  const status = useSelector(({ form }: StateWithForms): FormStatus => {
    const state = form[name];
    if (state && isOpen) return statusOf(state);
    const valid = !hasErrors(toFormErrors(options.validate?.(screen.initialValues)));
    return { valid, dirty: false, error: undefined, submitFailed: false, submitSucceeded: false };
  }, shallowEqual);

  return { ...status, handleSubmit: screen.submit };
}
