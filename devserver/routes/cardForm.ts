import type { FastifyInstance } from 'fastify';

import { html } from '../http/html';
import { sendRehearsal } from '../http/rehearsal';

const outcomes = {
  'sample-card': 'Visa card',
  'sample-paypal': 'PayPal',
  'sample-card-declined': 'Card that the bank declines',
  'sample-card-refused': 'Card that is refused',
  '3DSECURE_LIABILITY_NOT_SHIFTED': '3-D Secure failed',
  SAMPLE_ERROR: 'Other error',
};

// A nonce works only once, so each one ends in a random text.
const content = html`<script>
  const answerOf = value =>
    value.startsWith('sample-') ? { nonce: value + '.' + Math.random().toString(36).slice(2) } : { code: value };
</script>`;

export function cardFormRoutes(app: FastifyInstance) {
  const invitation = 'No real card is asked for. Choose how the form ends.';
  app.get('/', (_, reply) => sendRehearsal(reply, { invitation, outcomes, cancel: 'USER_CANCELLATION', content }));
}
