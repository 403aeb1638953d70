import { createAction } from '@reduxjs/toolkit';

/** Goes on after the SIM step, once the customer has said on the dashboard what the SIM is for. */
export const confirmSubscriptionDuringActivate = createAction('SIGNUP_CONFIRM_SUBSCRIPTION_DURING_ACTIVATE');

export const goToNextActivationPage = createAction('SIGNUP_GO_TO_NEXT_ACTIVATION_PAGE');

/** Goes on with the line that the customer has chosen on the page `SelectSubscriptionToActivatePage`. */
export const confirmSubscriptionSelectionDuringActivate = createAction(
  'SIGNUP_CONFIRM_SUBSCRIPTION_SELECTION_DURING_ACTIVATE',
);

/** Orders the activation. The customer has paid already if she had to. */
export const activateSim = createAction('SIGNUP_ACTIVATE_SIM');
export const installEsim = createAction('SIGNUP_INSTALL_ESIM', () => ({ payload: undefined }));
