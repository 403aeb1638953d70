import { AppConfig } from '@/config';

/** How the card form ended. Only a nonce is a success; a failure may have no code. */
export type CardAnswer = Readonly<{ nonce: string } | { code?: string }>;

export const CANCELLED = 'USER_CANCELLATION';
export const LIABILITY_CANNOT_SHIFT = '3DSECURE_NOT_ABLE_TO_SHIFT_LIABILITY';
export const LIABILITY_NOT_SHIFTED = '3DSECURE_LIABILITY_NOT_SHIFTED';

/** What 3-D Secure verifies a card for. Nothing is charged. */
export const VERIFIED_AMOUNT = '1.0';

/** The local platform's client token is of no use to the card provider, so its own page stands in. */
export const isCardFormRehearsed = () => AppConfig.env === 'dev' || AppConfig.env === 'devWeb';

function textIn(record: unknown, key: string) {
  const value: unknown = record && typeof record === 'object' ? Reflect.get(record, key) : undefined;
  return typeof value === 'string' && value ? value : undefined;
}

export const answerOfFailure = (error: unknown): CardAnswer => ({ code: textIn(error, 'code') });

export function answerOfResult(result: unknown): CardAnswer {
  const nonce = textIn(result, 'nonce');
  return nonce ? { nonce } : { code: textIn(result, 'code') ?? 'No nonce' };
}
