import { platform } from '@/config/platform';

import { recordCall } from '../../standIns/preview';
import { rehearse } from '../../standIns/rehearsal';
import { answerOfFailure, answerOfResult, CANCELLED, isCardFormRehearsed, type CardAnswer } from './cardAnswer';
import { rehearsalQuery, type CardHolder } from './formSetup';
import { embedWebDropIn, type EmbedCardForm } from './webDropIn';

export interface CardFormRequest {
  clientToken: string;
  holder: CardHolder;
  labels: { confirm: string; cancel: string };
}

export interface CardForm {
  /** Opens the card provider's form over the app. Never rejects. */
  show: (request: CardFormRequest) => Promise<CardAnswer>;
  /** Returns the function that puts the provider's form into a page of the app, or undefined if `show` must be used. */
  embedding: () => EmbedCardForm | undefined;
}

const rehearseForm = async (holder: CardHolder) =>
  (await rehearse('cardForm', rehearsalQuery(holder))) ?? { code: CANCELLED };

// The client token and the customer's data must not be recorded.
const showRehearsal = async (holder: CardHolder) => recordCall('cardForm.show', [], () => rehearseForm(holder));

export const cardForm: CardForm = {
  show: ({ holder }) => showRehearsal(holder).then(answerOfResult, answerOfFailure),
  embedding: () => (platform.isPhone || isCardFormRehearsed() ? undefined : embedWebDropIn),
};
