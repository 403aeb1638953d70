import type { Action } from '@reduxjs/toolkit';

import { dropFromWayBack, type RouteName } from '@/services/navigation';

/**
 * The routes of a registration. `create` also names the form and the loading key of that page.
 * One that `standsAlone` has only pages for guests behind it, and no earlier steps to return to.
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

/** Of a code page, by its route. */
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

/** Whoever has an account by now has no use for them. The page in front stays. */
export const dropAccountPages = () => dropFromWayBack(ACCOUNT_PAGES);
