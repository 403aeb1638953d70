import { createAction } from '@reduxjs/toolkit';

import type { Credentials } from '@/features/account/state';
import type { FormName } from '@/services/forms';

export interface MailedCode {
  readonly code: string;
}

/** All flows use this form on the page for the mailed code. */
export const validateEmailForm: FormName<MailedCode> = 'validateEmail';

/** Begins a registration: the platform mails a code. The next two do the same in a SIM order and in an activation. */
export const triggerEmailValidation = createAction<Credentials>('SIGNUP_TRIGGER_EMAIL_VALIDATION');
export const triggerEmailValidationDuringOrderSIM = createAction<Credentials>(
  'SIGNUP_TRIGGER_EMAIL_VALIDATION_DURING_ORDER_SIM',
);
export const triggerEmailValidationDuringActivate = createAction<Credentials>(
  'SIGNUP_TRIGGER_EMAIL_VALIDATION_DURING_ACTIVATE',
);

export const resendEmail = createAction('SIGNUP_RESEND_EMAIL');

/** Sends the code that the customer has typed. If it is right, she has an account, and the app signs her in. */
export const validateEmail = createAction<MailedCode>('SIGNUP_VALIDATE_EMAIL');
export const validateEmailDuringOrderSIM = createAction<MailedCode>('SIGNUP_VALIDATE_EMAIL_DURING_ORDER_SIM');
export const validateEmailDuringActivate = createAction<MailedCode>('SIGNUP_VALIDATE_EMAIL_DURING_ACTIVATE');
