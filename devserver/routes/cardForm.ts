import type { FastifyInstance } from 'fastify';

import { html } from '../http/html';
import { sendRehearsal } from '../http/rehearsal';
import { record, type Fields } from '../input';

const outcomes = {
  'sample-card': 'Visa card',
  'sample-paypal': 'PayPal',
  'sample-card-declined': 'Card that the bank declines',
  'sample-card-refused': 'Card that is refused',
  '3DSECURE_LIABILITY_NOT_SHIFTED': '3-D Secure failed',
  SAMPLE_ERROR: 'Other error',
};

/** The texts that the card provider takes for the check of a card: plain letters, and not too long. */
const TEXT = /^[ -~]{1,50}$/;
const PHONE_NUMBER = /^\d{1,25}$/;

/** Returns the names of the fields for which the card provider would refuse every card. */
const refusedFields = (billingAddress: Fields) =>
  Object.entries(billingAddress)
    .filter(([name, value]) => !(name === 'phoneNumber' ? PHONE_NUMBER : TEXT).test(String(value)))
    .map(([name]) => name);

// A nonce works only once, so each one ends in a random text.
const content = (refusesCards: boolean) =>
  html`<script>
    const refusesCards = ${String(refusesCards)};
    function answerOf(value) {
      if (refusesCards && value.startsWith('sample-card')) return { code: 'THREEDS_LOOKUP_VALIDATION_ERROR' };
      return value.startsWith('sample-')
        ? { nonce: value + '.' + Math.random().toString(36).slice(2) }
        : { code: value };
    }
  </script>`;

export function cardFormRoutes(app: FastifyInstance) {
  const invitation = 'No real card is asked for. Choose how the form ends.';
  app.get<{ Querystring: { check?: string } }>('/', ({ query: { check = '{"billingAddress":{}}' } }, reply) => {
    const { billingAddress } = record(JSON.parse(check), 'check');
    const refused = refusedFields(record(billingAddress, 'billingAddress'));
    if (refused.length > 0) console.warn(`The card provider would refuse all cards because of: ${refused.join(', ')}`);
    return sendRehearsal(reply, {
      invitation,
      outcomes,
      cancel: 'USER_CANCELLATION',
      content: content(refused.length > 0),
    });
  });
}
