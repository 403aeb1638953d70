import type { Dropin } from 'braintree-web-drop-in';

import { ignoringFailure } from '../../outcomes';
import { answerOfFailure, answerOfResult, verificationFor, type CardAnswer, type CardHolder } from './cardAnswer';

export interface EmbeddedCardForm {
  /** Returns null if fields are missing; the form itself marks them. Never rejects. */
  submit: (holder: CardHolder) => Promise<CardAnswer | null>;
  remove: () => void;
}

/** Puts the card provider's form into `container`. Rejects if the form can't be loaded. */
export type EmbedCardForm = (container: HTMLElement, clientToken: string) => Promise<EmbeddedCardForm>;

async function submit(dropIn: Dropin, holder: CardHolder) {
  const isFilledIn = dropIn.isPaymentMethodRequestable();
  try {
    return answerOfResult(await dropIn.requestPaymentMethod({ threeDSecure: verificationFor(holder) }));
  } catch (error) {
    return isFilledIn ? answerOfFailure(error) : null;
  }
}

export const embedWebDropIn: EmbedCardForm = async (container, authorization) => {
  const { create } = await import('braintree-web-drop-in');
  const dropIn = await create({ authorization, container, threeDSecure: true, paypal: { flow: 'vault' } });
  return { submit: holder => submit(dropIn, holder), remove: () => ignoringFailure(() => dropIn.teardown()) };
};
