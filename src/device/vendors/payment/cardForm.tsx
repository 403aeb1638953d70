import { platform } from '@/device/platform';

import { recordCall } from '../../standIns/preview';
import { rehearse } from '../../standIns/rehearsal';
import { answerOfFailure, answerOfResult, CANCELLED, isCardFormRehearsed, type CardAnswer } from './cardAnswer';
import { embedWebDropIn, type EmbedCardForm } from './webDropIn';

export interface CardForm {
  /** Opens the card provider's screen over the app. Never fails. */
  show: (clientToken: string) => Promise<CardAnswer>;
  /** Where the provider's form stands inside a page, what puts it there. `show` is then of no use. */
  embedding: () => EmbedCardForm | undefined;
}

const rehearseForm = async () => (await rehearse('cardForm')) ?? { code: CANCELLED };

// The client token is left out of the record.
const showRehearsal = async () => recordCall('cardForm.show', [], rehearseForm);

export const cardForm: CardForm = {
  show: () => showRehearsal().then(answerOfResult, answerOfFailure),
  embedding: () => (platform.isPhone || isCardFormRehearsed() ? undefined : embedWebDropIn),
};
