import { AppConfig } from '@/config';

/** How the card form ended. Only a nonce is a success; a failure may have no code. */
export type CardAnswer = Readonly<{ nonce: string } | { code?: string }>;

/** What the card's bank is told for 3-D Secure. The more it knows, the less often it asks the customer. */
export interface CardHolder {
  email?: string;
  givenName?: string;
  surname?: string;
  phoneNumber?: string;
  streetAddress?: string;
  extendedAddress?: string;
  postalCode?: string;
  locality?: string;
}

export const CANCELLED = 'USER_CANCELLATION';
export const LIABILITY_CANNOT_SHIFT = '3DSECURE_NOT_ABLE_TO_SHIFT_LIABILITY';
export const LIABILITY_NOT_SHIFTED = '3DSECURE_LIABILITY_NOT_SHIFTED';

/** The local platform's client token is of no use to the card provider, so its own page stands in. */
export const isCardFormRehearsed = () => AppConfig.env === 'dev' || AppConfig.env === 'devWeb';

/** What 3-D Secure verifies a card for. Nothing is charged. */
export const verificationFor = ({ email, ...billingAddress }: CardHolder) => ({ amount: '1.0', email, billingAddress });

const valueIn = (record: unknown, key: string): unknown =>
  record && typeof record === 'object' ? Reflect.get(record, key) : undefined;

function textIn(record: unknown, key: string) {
  const value = valueIn(record, key);
  return typeof value === 'string' && value ? value : undefined;
}

export const answerOfFailure = (error: unknown): CardAnswer => ({ code: textIn(error, 'code') });

/** The provider's form hands out unverified cards too, and only reports it. */
export function answerOfResult(result: unknown): CardAnswer {
  if (valueIn(result, 'type') === 'CreditCard' && !valueIn(result, 'liabilityShifted')) {
    return { code: valueIn(result, 'liabilityShiftPossible') ? LIABILITY_NOT_SHIFTED : LIABILITY_CANNOT_SHIFT };
  }
  const nonce = textIn(result, 'nonce');
  return nonce ? { nonce } : { code: textIn(result, 'code') ?? 'No nonce' };
}
