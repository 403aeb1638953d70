import { AppConfig } from '@/config';

/** How the card form ended: with a nonce if the card was accepted, otherwise with the failure's code, if it has one. */
export type CardAnswer = Readonly<{ nonce: string } | { code?: string }>;

export const CANCELLED = 'USER_CANCELLATION';
export const LIABILITY_CANNOT_SHIFT = '3DSECURE_NOT_ABLE_TO_SHIFT_LIABILITY';
export const LIABILITY_NOT_SHIFTED = '3DSECURE_LIABILITY_NOT_SHIFTED';

/** True where the local platform's page replaces the card provider's form, which wouldn't accept its client token. */
export const isCardFormRehearsed = () => AppConfig.env === 'dev' || AppConfig.env === 'devWeb';

const valueIn = (record: unknown, key: string): unknown =>
  record && typeof record === 'object' ? Reflect.get(record, key) : undefined;

function textIn(record: unknown, key: string) {
  const value = valueIn(record, key);
  return typeof value === 'string' && value ? value : undefined;
}

/** The provider's code for a customer who has closed the bank's page. */
const CLOSED_BANK_PAGE = 'THREEDS_CARDINAL_SDK_CANCELED';

export function answerOfFailure(error: unknown): CardAnswer {
  // The provider's form wraps the errors of its parts, and only these have a code.
  const code = textIn(valueIn(error, '_braintreeWebError'), 'code') ?? textIn(error, 'code');
  return { code: code === CLOSED_BANK_PAGE ? CANCELLED : code };
}

/**
 * Turns the form's result into an answer. A card that 3-D Secure hasn't verified is a failure, although the form
 * returns a nonce for it too.
 */
export function answerOfResult(result: unknown): CardAnswer {
  if (valueIn(result, 'type') === 'CreditCard' && !valueIn(result, 'liabilityShifted')) {
    return { code: valueIn(result, 'liabilityShiftPossible') ? LIABILITY_NOT_SHIFTED : LIABILITY_CANNOT_SHIFT };
  }
  const nonce = textIn(result, 'nonce');
  return nonce ? { nonce } : { code: textIn(result, 'code') ?? 'No nonce' };
}
