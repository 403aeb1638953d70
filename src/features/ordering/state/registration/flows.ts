import type { Action } from '@reduxjs/toolkit';

/** The routes of a registration. `create` also names the form and the loading key of that page. */
const flows = {
  plain: { navigator: 'signUp', create: 'createAccount', code: 'validateEmail', success: 'signUpSuccess' },
  orderSim: {
    navigator: 'signUp',
    create: 'createAccountDuringOrderSIM',
    code: 'validateEmailDuringOrderSIM',
    success: 'signUpSuccessDuringOrderSIM',
  },
  activation: {
    navigator: 'activate',
    create: 'createAccountDuringActivate',
    code: 'validateEmailDuringActivate',
    success: 'signUpSuccessDuringActivate',
  },
} as const;

export type RegistrationFlow = (typeof flows)[keyof typeof flows];

export function flowOf({ type }: Action): RegistrationFlow {
  if (type.endsWith('DURING_ACTIVATE')) return flows.activation;
  return type.endsWith('DURING_ORDER_SIM') ? flows.orderSim : flows.plain;
}
