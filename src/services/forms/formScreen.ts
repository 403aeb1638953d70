import type { Store } from '@reduxjs/toolkit';

import { Toast } from '../toast';
import { formClosed, formOpened, rulesChecked, submitTried } from './actions';
import { mountedFieldsOf } from './mountedFields';
import { formValuesSelector, ruleErrorsSelector } from './selectors';
import type { FormName, FormState, RuleResult, StateWithForms } from './types';
import { hasErrors, sameValues, toFormErrors } from './values';

export interface FormOptions<Values> {
  initialValues: Values;
  validate?: (values: Values) => RuleResult<Values> | undefined;
  onSubmit?: (values: Values) => unknown;
}

let screenCount = 0;

/**
 * Ties one screen to its form. It follows the store itself instead of waiting for a redraw, so a worker that
 * changes a field reads the new messages in its next step, and typing redraws no more than the field.
 */
export function createFormScreen<Values extends object>(
  store: Store<StateWithForms>,
  form: FormName<Values>,
  firstOptions: FormOptions<Values>,
) {
  const screen = String(++screenCount);
  const { initialValues } = firstOptions;
  let options = firstOptions;
  let checkedValues: Values | undefined;
  let resumed: FormState | undefined;

  const state = () => store.getState().form[form];
  const values = () => formValuesSelector(store.getState(), form);
  const errorsOf = (current: Values) => toFormErrors(options.validate?.(current));

  function submit() {
    const current = values();
    if (!current) return;
    const accepted = !hasErrors(errorsOf(current));
    store.dispatch(submitTried({ form, names: mountedFieldsOf(form), accepted }));
    if (!accepted) return;
    // The keyboard's key begins a new try too, without a press on a button.
    Toast.hideError();
    options.onSubmit?.(current);
  }

  function serveWhileOnTop() {
    const current = values();
    if (!current || state()?.screens.at(-1) !== screen) {
      checkedValues = undefined;
      return;
    }
    if (current !== checkedValues) {
      checkedValues = current;
      const errors = errorsOf(current);
      const known = ruleErrorsSelector(store.getState(), form);
      if (!sameValues(errors, known)) store.dispatch(rulesChecked({ form, errors }));
    }
  }

  function follow() {
    if (state()?.screens.includes(screen)) return serveWhileOnTop();
    // Not only at first: the reset of the customer's data empties the slice under a mounted screen.
    const opening = formOpened({ form, screen, initialValues, resumed });
    checkedValues = undefined;
    resumed = undefined;
    store.dispatch(opening);
  }

  return {
    initialValues,
    submit,
    setOptions(next: FormOptions<Values>) {
      if (next.validate !== options.validate) checkedValues = undefined;
      options = next;
      serveWhileOnTop();
    },
    open() {
      let isOpen = true;
      // The store still calls a listener that left in the middle of a dispatch.
      const unsubscribe = store.subscribe(() => isOpen && follow());
      follow();
      return () => {
        isOpen = false;
        unsubscribe();
        // React may run the effect again for the same screen, which must then find its values.
        resumed = state();
        store.dispatch(formClosed({ form, screen }));
      };
    },
  };
}
