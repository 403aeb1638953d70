import type { Dropin, PaymentMethodPayload } from 'braintree-web-drop-in';

import { ignoringFailure } from '../../outcomes';
import {
  answerOfFailure,
  answerOfResult,
  LIABILITY_CANNOT_SHIFT,
  LIABILITY_NOT_SHIFTED,
  VERIFIED_AMOUNT,
  type CardAnswer,
} from './cardAnswer';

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

export interface EmbeddedCardForm {
  /** Gives null while the form isn't filled in; it marks its fields itself. Never fails. */
  submit: (holder: CardHolder) => Promise<CardAnswer | null>;
  remove: () => void;
}

/** Fails when the provider's form can't be had. */
export type EmbedCardForm = (container: HTMLElement, clientToken: string) => Promise<EmbeddedCardForm>;

/** The phones' drop-in refuses an unverified card by itself. This one only reports, so the same rule stands here. */
function answerOf(payload: PaymentMethodPayload): CardAnswer {
  if (payload.type !== 'CreditCard' || payload.liabilityShifted) return answerOfResult(payload);
  return { code: payload.liabilityShiftPossible ? LIABILITY_NOT_SHIFTED : LIABILITY_CANNOT_SHIFT };
}

async function submit(dropIn: Dropin, { email, ...billingAddress }: CardHolder) {
  const isFilledIn = dropIn.isPaymentMethodRequestable();
  try {
    const threeDSecure = { amount: VERIFIED_AMOUNT, email, billingAddress };
    return answerOf(await dropIn.requestPaymentMethod({ threeDSecure }));
  } catch (error) {
    return isFilledIn ? answerOfFailure(error) : null;
  }
}

export const embedWebDropIn: EmbedCardForm = async (container, authorization) => {
  const { create } = await import('braintree-web-drop-in');
  const dropIn = await create({ authorization, container, threeDSecure: true, paypal: { flow: 'vault' } });
  return { submit: holder => submit(dropIn, holder), remove: () => ignoringFailure(() => dropIn.teardown()) };
};
