import type { Action } from '@reduxjs/toolkit';

import { dropFromWayBack, type RouteName } from '@/services/navigation';

/**
 * The routes of each kind of registration. `create` is also the name of that page's form and loading key. `standsAlone`
 * means that the registration isn't part of an order or an activation, so there are no earlier steps to return to.
 */
const flows = {
  plain: {
    navigator: 'signUp',
    create: 'createAccount',
    code: 'validateEmail',
    success: 'signUpSuccess',
    standsAlone: true,
  },
  orderSim: {
    navigator: 'signUp',
    create: 'createAccountDuringOrderSIM',
    code: 'validateEmailDuringOrderSIM',
    success: 'signUpSuccessDuringOrderSIM',
    standsAlone: false,
  },
  activation: {
    navigator: 'activate',
    create: 'createAccountDuringActivate',
    code: 'validateEmailDuringActivate',
    success: 'signUpSuccessDuringActivate',
    standsAlone: false,
  },
} as const;

export type RegistrationFlow = (typeof flows)[keyof typeof flows];

/** Returns the flow to which a page for the mailed code belongs. */
export const flowOfCodePage = (page?: string): RegistrationFlow =>
  Object.values(flows).find(({ code }) => code === page) ?? flows.plain;

export function flowOf({ type }: Action): RegistrationFlow {
  if (type.endsWith('DURING_ACTIVATE')) return flows.activation;
  return type.endsWith('DURING_ORDER_SIM') ? flows.orderSim : flows.plain;
}

const ACCOUNT_PAGES: readonly RouteName[] = [
  'authDuringSignUp',
  'authDuringOrderSIM',
  'authDuringActivate',
  ...Object.values(flows).flatMap(({ create, code, success }) => [create, code, success]),
];

/** Removes the pages for registering and signing in from the way back, once the customer has an account. */
export const dropAccountPages = () => dropFromWayBack(ACCOUNT_PAGES);
