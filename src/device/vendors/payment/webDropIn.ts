import type { Dropin } from 'braintree-web-drop-in';

import { ignoringFailure } from '../../outcomes';
import { answerOfFailure, answerOfResult, CANCELLED, type CardAnswer } from './cardAnswer';
import { formOptions, verificationFor, type CardHolder } from './formSetup';

declare module 'braintree-web-drop-in' {
  interface Dropin {
    /** Called when the customer closes the bank's page. */
    on(event: '3ds:customer-canceled', listener: () => void): void;
  }
}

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
  const dropIn = await create({ authorization, container, ...formOptions });
  const cancelled = new Promise<CardAnswer>(resolve =>
    dropIn.on('3ds:customer-canceled', () => resolve({ code: CANCELLED })),
  );
  return {
    submit: holder => Promise.race([submit(dropIn, holder), cancelled]),
    remove: () => ignoringFailure(() => dropIn.teardown()),
  };
};
