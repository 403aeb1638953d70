import type { FastifyInstance } from 'fastify';

import { html } from '../http/html';
import { sendRehearsal } from '../http/rehearsal';

export function captchaRoutes(app: FastifyInstance) {
  app.get('/', (_, reply) =>
    sendRehearsal(reply, {
      invitation: 'Choose how the check ends.',
      outcomes: { 'sample-token': 'I am not a robot', expired: 'The check expires', error: 'The check fails' },
      cancel: 'cancel',
      content: html`<script>
        const answerOf = value => value;
      </script>`,
    }),
  );
}
