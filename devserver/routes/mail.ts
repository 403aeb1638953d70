import type { FastifyInstance } from 'fastify';

import { html, sendPage } from '../http/html';
import type { Mail, World } from '../world';

const NEWEST = 20;

function contentOf({ kind, code = '', link = '' }: Mail) {
  if (kind === 'code') return html`Your code is<br /><code>${code}</code>`;
  if (kind === 'reset') return html`<a href="${link}">Choose a new password</a>`;
  if (kind === 'eSim') return html`The activation code of your eSIM is<br /><b>${code}</b>`;
  return html`Your statement of transactions.`;
}

export function mailRoutes(app: FastifyInstance, world: World) {
  app.get('/', (_, reply) => {
    const mails = world.mails.slice(0, NEWEST).map(
      mail =>
        html`<article>
          <p><b>${mail.to}</b> <small>${new Date(mail.at).toLocaleTimeString('en-GB')}</small></p>
          <p>${contentOf(mail)}</p>
        </article>`,
    );
    const intro =
      mails.length > 0 ? 'What the local platform would have sent, newest first.' : 'Nothing has been sent yet.';
    return sendPage(
      reply.header('Cache-Control', 'no-store'),
      'Mail',
      html`<p>${intro} <a href="/mail">Look again</a></p>
        ${mails}`,
    );
  });
}
