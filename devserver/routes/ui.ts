import type { FastifyInstance } from 'fastify';

import { partnersFor, pickupPoints } from '../data/delivery';
import { HttpError, identifier, pathParameter, readBody, shape } from '../input';
import type { World } from '../world';

/** Has no events unless a test sets one, so that the app loads no event pictures. */
export const uiConfig = (): { events: unknown; appsFlyerActivated: unknown } => ({
  events: [],
  appsFlyerActivated: false,
});

export function uiRoutes(app: FastifyInstance, world: World) {
  app.get('/config', () => {
    const { events, appsFlyerActivated } = world.own(uiConfig);
    return { ui: { properties: { events, 'appsFlyer.activated': appsFlyerActivated } }, 'ekyc.tdi.activated': 'true' };
  });

  app.get('/portability/operator/:number', request => {
    const number = pathParameter(request, 'number');
    const ownNumbers = [...world.numbers.free, ...world.customers.flatMap(({ resource }) => resource)];
    if (ownNumbers.some(resource => resource.resourceSerialNumber === number))
      throw new HttpError(404, 'This number is with us already');
    return { operator: 'Sample Mobile' };
  });

  app.post('/delivery/eligibility', request => {
    const { Postcode } = readBody(request, { ECCustomer: shape({ Postcode: identifier }) }).ECCustomer;
    return {
      ResponseCode: 'SUCCESS',
      Latitude: 3.1587,
      Longitude: 101.7107,
      DeliveryPartnerList: partnersFor(Postcode),
    };
  });

  app.post('/delivery/dropshipLocation', request => {
    readBody(request, { Postcode: identifier });
    return { DropshipList: pickupPoints };
  });

  // The platform client has a function for each of these endpoints, but nothing in the app calls it.
  app.get('/batch/hash/device/:deviceId/userid/:userId', () => ({ hash: 'sample-hash' }));
  app.get('/eprihatin/eligibility', () => ({}));
}
