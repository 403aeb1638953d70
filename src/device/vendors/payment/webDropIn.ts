import type { Dropin } from 'braintree-web-drop-in';

import { ignoringFailure } from '../../outcomes';
import { answerOfFailure, answerOfResult, verificationFor, type CardAnswer, type CardHolder } from './cardAnswer';

export interface EmbeddedCardForm {
  /** Gives null while the form isn't filled in; it marks its fields itself. Never fails. */
  submit: (holder: CardHolder) => Promise<CardAnswer | null>;
  remove: () => void;
}

/** Fails when the provider's form can't be had. */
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
