import type { FastifyInstance } from 'fastify';

import { addActivity } from '../customer/history';
import { badRequest, HttpError, readBody, text } from '../input';
import type { Customer } from '../records';
import { endSessions, openSession } from '../sessions';
import { HOUR } from '../time';
import { randomText, type World } from '../world';

/** Each customer has one link at most, so a new link makes the old one invalid. */
const resetLinks = () => new Map<Customer, { token: string; until: number }>();

export function loginRoutes(app: FastifyInstance, world: World) {
  app.post('/jwt', (request, reply) => {
    const { email, password } = readBody(request, { email: text, password: text });
    const customer = world.customerByEmail(email);
    if (customer?.password !== password) throw new HttpError(401, 'Wrong e-mail address or password');
    const token = openSession(world, customer);
    return reply.header('Authorization', `Bearer ${token}`).send({ token, externalId: customer.login.externalId });
  });

  // The answer is the same for every address, so it doesn't reveal who has an account.
  app.post('/reset/password', request => {
    const customer = world.customerByEmail(readBody(request, { email: text }).email);
    if (!customer) return {};
    const token = randomText();
    world.own(resetLinks).set(customer, { token, until: Date.now() + HOUR });
    world.sendMail({
      to: customer.email,
      kind: 'reset',
      link: `${world.origin}/#login/resetPasswordConfirmation?token=${token}`,
    });
    addActivity(customer, 'RESET_PASSWORD_ASK');
    return {};
  });

  app.put('/reset/password', request => {
    const { password, passwordToken } = readBody(request, { password: text, passwordToken: text });
    const links = world.own(resetLinks);
    const [customer] = [...links].find(([, link]) => link.token === passwordToken && link.until > Date.now()) ?? [];
    if (!customer) throw badRequest('The link is unknown, used or too old');
    if (!password) throw badRequest('The password is empty');
    links.delete(customer);
    customer.password = password;
    endSessions(world, owner => owner === customer);
    addActivity(customer, 'RESET_PASSWORD_DONE');
    return {};
  });
}
