import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { pathOf } from '../http/paths';
import { found, pathParameter, record } from '../input';
import { checkBonuses } from '../orders/bonuses';
import { dropPlannedChange } from '../orders/changePlan';
import { compareSelfie, documentIn, faceIn, giveVerdict, isIdentityCheck, readDocument } from '../orders/identity';
import { answerOrder, takePrepared } from '../orders/journal';
import { itemNamed, readOrder, Refusal } from '../orders/order';
import { submit, unreadableOrders } from '../orders/processing';
import { register, registrations, type Registration } from '../orders/registration';
import { checkSim } from '../orders/sims';
import { customerOf, visitorOf } from '../sessions';
import type { World } from '../world';

const received = (world: World, request: FastifyRequest, uuid: string) => ({
  uuid,
  customer: visitorOf(world, request),
  path: pathOf(request.originalUrl),
  order: request.body,
});

const uuidIn = (request: FastifyRequest) => pathParameter(request, 'uuid');

export function privateOrderRoutes(app: FastifyInstance, world: World) {
  app.post('/productOrder', async request => {
    const customer = customerOf(world, request);
    const order = readOrder(request.body, 'body');
    const specimen = isIdentityCheck(order) && (await documentIn(order));
    const uuid = randomUUID();
    return answerOrder(world, { ...received(world, request, uuid), held: order.held }, () => {
      if (!specimen) return submit({ world, customer, order, uuid });
      takePrepared(world, order, { runs: false });
      return readDocument(world, customer, order, uuid, specimen);
    });
  });

  app.get('/productOrder/sandBoxUuid/:uuid', (request, reply) => {
    const order = found(
      customerOf(world, request).productOrder.find(({ uuid }) => uuid === uuidIn(request)),
      'order',
    );
    return world.own(unreadableOrders).has(order.uuid)
      ? reply.code(500).send({ message: 'The order is unreadable' })
      : order;
  });

  app.delete('/sandBox/uuid/:uuid', request => {
    const customer = customerOf(world, request);
    const sandBox = found(
      customer.sandBox.find(({ uuid }) => uuid === uuidIn(request)),
      'sandbox',
    );
    dropPlannedChange(customer, sandBox, 'CHANGEPLAN_FUTURE_CANCEL');
    return {};
  });

  app.post('/sandBox/uuid/:uuid/productOrder/note', async request => {
    const [customer, uuid] = [customerOf(world, request), uuidIn(request)];
    const face = await faceIn(request.body);
    return answerOrder(world, received(world, request, uuid), () =>
      compareSelfie(world, customer, uuid, request.body, face),
    );
  });

  app.post('/sandBox/uuid/:uuid/productOrder/orderItems', request => {
    const [customer, uuid] = [customerOf(world, request), uuidIn(request)];
    return answerOrder(world, received(world, request, uuid), () => giveVerdict(world, customer, uuid, request.body));
  });
}

export function publicOrderRoutes(app: FastifyInstance, world: World) {
  function answerRegistration(request: FastifyRequest, uuid: string, registration: Registration) {
    const order = readOrder(request.body, 'body');
    // Kept even when the order is refused: the app then sends the next try under the same uuid.
    world.own(registrations).set(uuid, registration);
    return answerOrder(world, received(world, request, uuid), () => {
      takePrepared(world, order, { runs: false });
      return register(world, registration, order);
    });
  }
  app.post('/productOrder', request => answerRegistration(request, randomUUID(), { wrongCodes: 0 }));
  app.put('/productOrder/uuid/:uuid', request =>
    answerRegistration(request, uuidIn(request), found(world.own(registrations).get(uuidIn(request)), 'registration')),
  );

  /**
   * Checks a sign-up before the customer orders it. This creates nothing, even if the request names a state or a uuid.
   */
  function answerCheck(request: FastifyRequest) {
    const { productOrder } = record(request.body, 'body');
    const order = readOrder(productOrder, 'body.productOrder');
    return answerOrder(
      world,
      { ...received(world, request, randomUUID()), order: productOrder, held: order.held },
      () => {
        if (order.items.length === 0) throw new Refusal('NO_ORDER_ITEMS');
        const sim = itemNamed(order, 'RZSIM', 'RZESIM');
        if (sim) checkSim(world, sim);
        checkBonuses(world, visitorOf(world, request), order);
        return { productOrder: order.echo };
      },
    );
  }
  app.post('/productOrder/signup', answerCheck);
  app.put('/productOrder/signup/uuid/:uuid', answerCheck);
}
