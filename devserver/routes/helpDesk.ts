import type { FastifyInstance } from 'fastify';

import { sampleLogins } from '../data/customers';
import { PUBLIC_ROOT } from '../http/paths';
import { queryParameter } from '../input';
import { visitorOf } from '../sessions';
import type { World } from '../world';
import { sendPlainPage } from './pages';

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** The e-mail addresses that the help desk has verified. The sign-on verifies a new customer's. */
export const verifiedAddresses = () => new Set(sampleLogins.map(({ email }) => email.toLowerCase()));

export function helpDeskRoutes(app: FastifyInstance, world: World) {
  app.get(`${PUBLIC_ROOT}/zendesk/login/noredirect`, (request, reply) => {
    const customer = visitorOf(world, request);
    if (!customer) return reply.code(401).send({});
    if (queryParameter(request, 'channel') !== 'messaging') {
      world.own(verifiedAddresses).add(customer.email.toLowerCase());
      return { redirectUrl: `${world.origin}/helpdesk/hc` };
    }
    // Shaped like a JSON Web Token, unsigned: the preview's chat panel reads the name from it.
    const person = { name: customer.individual.fullName, external_id: customer.login.externalId };
    return { jwtToken: `${encode({ alg: 'none' })}.${encode(person)}.` };
  });

  app.get('/helpdesk/access/logout', () => ({}));
  app.get('/helpdesk/hc', sendPlainPage);
  app.get('/helpdesk/hc/*', sendPlainPage);
}
