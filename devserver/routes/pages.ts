import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { html, sendPage } from '../http/html';
import { pathOf } from '../http/paths';

/** Stands in for any page of the operator's web site. */
export const sendPlainPage = ({ url }: FastifyRequest, reply: FastifyReply) =>
  sendPage(
    reply,
    pathOf(url),
    html`<p>This page stands in for a page of the operator's site. It comes from the local platform.</p>
      <p><a href="/pages/more">Another page</a></p>`,
  );

export function pageRoutes(app: FastifyInstance) {
  app.get('/', sendPlainPage);
  // Matches at any depth, so `a/b` gets the page too.
  app.get('/*', sendPlainPage);
}
