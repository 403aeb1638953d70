/*
 * Answers requests that need no session: the catalogue, kinds of resource, free numbers and eSIMs,
 * and the setup of payment forms. Both searches for resources go through `freeResources`, which
 * reads the world's lists at each request. Only the route for a banking order's id looks for a
 * customer, and it does without one.
 */
import type { FastifyInstance } from 'fastify';

import { resourceKinds } from '../data/catalogue';
import { found, identifier, optional, pathParameter, readFilters, shape, text } from '../input';
import { visitorOf } from '../sessions';
import type { World } from '../world';
import { pricePromotion, sendCatalogue } from './catalogue';

/**
 * Exported because the private routes give a signed-in customer the same answer.
 */
export const cardFormSetup = { characteristics: { braintreeClientToken: 'sample-client-token' } };

const readResourceFilters = shape({
  resourceSpecificationOuid: optional(identifier),
  type: optional(text),
  resourceSerialNumber: optional(shape({ like: identifier })),
});

export function publicRoutes(app: FastifyInstance, world: World) {
  app.get('/productOffering', (_, reply) => sendCatalogue(reply));
  app.post('/productOffering', ({ body }) => pricePromotion(body));

  app.get('/resourceSpecification', () => resourceKinds);
  app.get('/resourceSpecification/name/:name', request => {
    // Both sides are put in lower case, so case doesn't matter, but the name must match in full.
    const wanted = pathParameter(request, 'name').toLowerCase();
    return found(
      resourceKinds.find(({ name }) => name.toLowerCase() === wanted),
      'kind of resource',
    );
  });

  // Numbers come before eSIMs. A missing or empty kind lets both through.
  const freeResources = (kind?: string) =>
    [...world.numbers.free, ...world.esims.free].filter(
      resource => !kind || resource.resourceSpecificationOuid === kind,
    );
  app.get('/resource/resourceSpecificationOuid/:ouid', request => freeResources(pathParameter(request, 'ouid')));
  app.get('/resource', request => {
    const { resourceSpecificationOuid, type, resourceSerialNumber } = readResourceFilters(
      readFilters(request),
      'filters',
    );
    // The filters narrow the list one after the other. A missing `like` becomes "", which every
    // serial includes. A `like` of "12" matches anywhere, so it keeps both "60123" and "12999".
    return freeResources(resourceSpecificationOuid)
      .filter(resource => !type || resource.type === type)
      .filter(resource => resource.resourceSerialNumber.includes(resourceSerialNumber?.like ?? ''));
  });

  // `visitorOf` gives undefined where `customerOf` would throw, so a visitor gets an id such as
  // "GUEST-42" if the next id is 42.
  app.get('/sandBox/generateId/type/directBankingOrderId', request => ({
    directBankingOrderId: `${visitorOf(world, request)?.login.externalId ?? 'GUEST'}-${world.nextId()}`,
  }));
  app.get('/customer/paymentMean/type/BRAINTREE/init', () => cardFormSetup);

  // The platform client has a function for each of these endpoints, but nothing in the app calls it.
  app.get('/agreementSpecification', () => []);
  app.get('/productOrder/signup/uuid/:uuid', () => ({}));
  app.get('/customer/paymentMean/type/STRIPE/init', () => ({
    characteristics: { stripeCustomerId: 'sample-customer' },
  }));
}
