// Lets tests and demonstrations bring about what a customer can't. The app never calls these routes.
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { moveDelivery } from '../customer/deliveries';
import { ticketsOf } from '../data/tickets';
import { preparedAnswers, readPreparedAnswer, receivedRequests } from '../http/traffic';
import {
  anything,
  badRequest,
  found,
  oneOf,
  optional,
  pathParameter,
  queryParameter,
  readBody,
  record,
  text,
} from '../input';
import { gatewayResult } from '../orders/gateway';
import { prepareIdentity } from '../orders/identity';
import { journalWithStates, preparedOrders, readPreparedOrder } from '../orders/journal';
import { runningOrders } from '../orders/processing';
import { catchUp } from '../orders/renewals';
import type { Customer } from '../records';
import { endSessions } from '../sessions';
import { sameAddress, type World } from '../world';
import { uiConfig } from './ui';
import { appVersion } from './version';

interface Control {
  route: `${'GET' | 'POST' | 'PUT' | 'PATCH'} /${string}`;
  does: string;
  handle: (world: World, request: FastifyRequest) => unknown;
}

function namedCustomer(world: World, request: FastifyRequest) {
  const customer = found(world.customerByEmail(pathParameter(request, 'email')), 'customer');
  catchUp(world, customer);
  return customer;
}

const withoutPassword = ({ password, ...records }: Customer) => records;

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'null' : typeof value);

const controls: Control[] = [
  { route: 'POST /reset', does: 'everything as at the start, dates worked out anew', handle: world => world.reset() },
  {
    route: 'GET /mails',
    does: '?to= the mails, newest first',
    handle(world, request) {
      const to = queryParameter(request, 'to');
      return world.mails.filter(mail => !to || sameAddress(mail.to, to));
    },
  },
  {
    route: 'POST /answers',
    does: '{method, path, status, body, headers, delay, drop, delivered, renewToken, times} answers the next requests so',
    handle: (world, { body }) => world.own(preparedAnswers).add(readPreparedAnswer(body, 'body')),
  },
  {
    route: 'POST /orders',
    does: '{category, codes, state, after, times} refuses the next order, or ends it so',
    handle: (world, { body }) => world.own(preparedOrders).add(readPreparedOrder(body, 'body')),
  },
  {
    route: 'POST /orders/:uuid',
    does: '{state} ends a running order now',
    handle(world, request) {
      const { state } = readBody(request, { state: oneOf('COMPLETED', 'FAILED') });
      found(world.own(runningOrders).get(pathParameter(request, 'uuid')), 'running order')(state);
    },
  },
  { route: 'GET /orders', does: 'all orders and checks received, newest first', handle: journalWithStates },
  {
    route: 'POST /identity',
    does: '{document, scores, verdict} what the next document reads as (null: nothing), and what the next selfie gets',
    handle(world, request) {
      const outcome = readBody(request, {
        document: (value, name) => (value === null ? null : optional(record)(value, name)),
        scores: optional(record),
        verdict: optional(text),
      });
      prepareIdentity(world, outcome);
    },
  },
  {
    route: 'POST /gateway',
    does: '{orderId, amount, statusCode, channel, msgType} a result as the payment gateway gives it to the app',
    handle: (world, request) =>
      gatewayResult(
        world,
        readBody(request, { orderId: text, amount: text, statusCode: text, channel: text, msgType: optional(text) }),
      ),
  },
  {
    route: 'GET /requests',
    does: '?path= the requests received, oldest first',
    handle(world, request) {
      const wanted = queryParameter(request, 'path') ?? '';
      return world.own(receivedRequests).filter(({ path }) => path.includes(wanted));
    },
  },
  { route: 'GET /tickets', does: "the help desk's tickets with their comments, oldest first", handle: ticketsOf },
  {
    route: 'POST /deliveries/:deliveryId',
    does: '{status} moves a delivery on',
    handle(world, request) {
      const { status } = readBody(request, { status: text });
      const all = world.customers.flatMap(customer =>
        customer.resourceDelivery.map(delivery => ({ customer, delivery })),
      );
      const { customer, delivery } = found(
        all.find(entry => entry.delivery.deliveryId === pathParameter(request, 'deliveryId')),
        'delivery',
      );
      moveDelivery(customer, delivery, { status, at: Date.now(), origin: world.origin });
    },
  },
  {
    route: 'POST /tokens/revoke',
    does: '{email} those tokens die; all of them without an address',
    handle(world, { body = {} }) {
      const { email } = readBody({ body }, { email: optional(text) });
      endSessions(world, customer => !email || sameAddress(customer.email, email));
    },
  },
  {
    route: 'PUT /version',
    does: '{minimum} the header of the version check',
    handle: (world, request) => Object.assign(world.own(appVersion), readBody(request, { minimum: text })),
  },
  {
    route: 'PUT /config',
    does: '{events, appsFlyerActivated} the UI configuration',
    handle(world, request) {
      // Not checked, because a test may want to see what the app does with a wrong type.
      const given = readBody(request, { events: anything, appsFlyerActivated: anything });
      const config = world.own(uiConfig);
      config.events = given.events ?? config.events;
      config.appsFlyerActivated = given.appsFlyerActivated ?? config.appsFlyerActivated;
    },
  },
  {
    route: 'GET /customers/:email',
    does: "that customer's records",
    handle: (world, request) => withoutPassword(namedCustomer(world, request)),
  },
  {
    route: 'PATCH /customers/:email',
    does: 'replaces the keys given',
    handle(world, request) {
      const customer = namedCustomer(world, request);
      const changes = record(request.body, 'body');
      for (const [key, value] of Object.entries(changes)) {
        if (kindOf(Reflect.get(customer, key)) !== kindOf(value))
          throw badRequest(`A customer has no ${kindOf(value)} ${key}`);
      }
      return withoutPassword(Object.assign(customer, changes));
    },
  },
];

export function controlRoutes(app: FastifyInstance, world: World) {
  app.get('/', () => controls.map(({ route, does }) => ({ route, does })));
  for (const { route, handle } of controls) {
    const [method = '', url = ''] = route.split(' ');
    app.route({ method, url, handler: request => handle(world, request) ?? {} });
  }
}
