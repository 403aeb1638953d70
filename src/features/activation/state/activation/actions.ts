import { createAction } from '@reduxjs/toolkit';

export const confirmSubscriptionDuringActivate = createAction('SIGNUP_CONFIRM_SUBSCRIPTION_DURING_ACTIVATE');
export const goToNextActivationPage = createAction('SIGNUP_GO_TO_NEXT_ACTIVATION_PAGE');
export const confirmSubscriptionSelectionDuringActivate = createAction(
  'SIGNUP_CONFIRM_SUBSCRIPTION_SELECTION_DURING_ACTIVATE',
);
export const activateSim = createAction('SIGNUP_ACTIVATE_SIM');
export const installEsim = createAction('SIGNUP_INSTALL_ESIM', () => ({ payload: undefined }));
