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
 * Connects a screen with its form. It listens to the store and doesn't wait for a redraw. So a worker that changes a
 * field can read the new messages in its next step, and typing redraws only the field.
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
    // A press on a button hides the last error, but the customer may also submit with the keyboard.
    Toast.hideError();
    options.onSubmit?.(current);
  }

  function checkRulesIfOnTop() {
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
    if (state()?.screens.includes(screen)) return checkRulesIfOnTop();
    // The form opens when the screen does, and again after a sign-out, which empties the slice under a mounted screen.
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
      checkRulesIfOnTop();
    },
    open() {
      let isOpen = true;
      // If a listener unsubscribes during a dispatch, the store still calls it in that dispatch.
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
