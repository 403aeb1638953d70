/*
 * Answers the requests of a signed-in customer from that customer's own records. A hook runs
 * before each handler: it finds the customer by the request's token, or ends the request with 401,
 * and calls `catchUp` on the records before they are read. Plain reads come from a table of
 * functions, and fixed answers from a second table. The handlers after them change the customer
 * object in place, so a later read through the first table shows the change.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { addActivity } from '../customer/history';
import { badRequest, characteristics, found, optional, pathParameter, readBody, text } from '../input';
import { catchUp } from '../orders/renewals';
import type { Customer } from '../records';
import { customerOf, endSessions, tokenOf } from '../sessions';
import type { World } from '../world';
import { sendCatalogue } from './catalogue';
import { privateOrderRoutes } from './orders';
import { cardFormSetup } from './public';

/** Photos of the identity check come as base64 in JSON: up to 20 MB of picture are 28 MB of text. */
const BODY_LIMIT = 32 * 1024 * 1024;

/**
 * The key comes from the URL. A plain lookup of `constructor` would find what the table inherits
 * from `Object.prototype`, and the caller's `?? []` wouldn't apply.
 */
const ownEntry = <Value>(table: Record<string, Value>, key: string) =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** The answers to plain reads. `id` is the parameter in the path, or "" if it has none. */
const reads: Record<string, (customer: Customer, id: string) => unknown> = {
  '/login': customer => customer.login,
  '/login/customerPreference': customer => customer.login.customerPreference,
  '/customer/connected': customer => customer.customerConnected,
  '/customer/paymentMean/type/BRAINTREE/init': () => cardFormSetup,
  '/individual': customer => customer.individual,
  '/billingAccount': customer => customer.billingAccount,
  '/billing/accountWallet': customer => customer.accountWallet,
  '/loyalty/loyaltyBalances': customer => customer.loyaltyBalances,
  '/voucher': customer => customer.voucher,
  '/voucher/:id': (customer, code) =>
    found(
      customer.voucher.find(({ externalId }) => externalId === code),
      'voucher',
    ),
  '/product': customer => customer.product,
  '/product/productOfferingOuid/:id': (customer, ouid) =>
    customer.product.filter(product => product.productOfferingOuid === ouid),
  '/resource': customer => customer.resource,
  '/networkBucket/:id': (customer, number) => ownEntry(customer.networkBucket, number) ?? [],
  '/productOrder': customer => customer.productOrder,
  '/sandBox': customer => customer.sandBox,
  '/paymentRequest': customer => customer.paymentRequest,
  '/billingAccountBalance/status/DUE_LETTERED': customer => customer.billingAccountBalance.DUE_LETTERED,
  '/appliedBillingCharge': customer => customer.appliedBillingCharge,
  '/resourceDelivery': customer => customer.resourceDelivery,
  '/resourceDeliveryEvent/deliveryId/:id': (customer, deliveryId) => {
    // The result isn't used. This tells an unknown delivery, which is an error, from a known one
    // without events, which gets an empty list.
    found(
      customer.resourceDelivery.find(delivery => delivery.deliveryId === deliveryId),
      'delivery',
    );
    return ownEntry(customer.resourceDeliveryEvent, deliveryId) ?? [];
  },
  '/notification/media/TIMELINE': customer => customer.notification.TIMELINE,
  '/notification/media/WEB': customer => customer.notification.WEB,
};

/** The platform client has a function for each of these endpoints, but nothing in the app calls it. */
const withoutCaller: [method: string, url: string, answer: object][] = [
  ['GET', '/usage/subscriptionOuid/:id', {}],
  ['GET', '/usageAggregate/subscriptionOuid/:id', {}],
  ['GET', '/productOrder/signup/uuid/:id', {}],
  ['GET', '/organization', {}],
  ['PATCH', '/organization', {}],
  ['PATCH', '/individual', {}],
  ['GET', '/notificationPreference', []],
  ['PUT', '/notificationPreference', []],
  ['GET', '/zendesk/login', {}],
  ['GET', '/ekyc/:id/journeyId', {}],
  ['GET', '/sandBox/checkWalletForfeiture', {}],
  ['GET', '/billingAccountBalance/billingAccountOuid/:id', []],
  ['GET', '/billingAccount/settlement/:id', []],
  ['GET', '/billing/accountWalletBalance', []],
  ['PATCH', '/customer/paymentMean', {}],
  ['GET', '/networkEntity/subscriptionOuid/:id', []],
  ['GET', '/usageRatingRequest/subscriptionOuid/:id', []],
  ['GET', '/file', []],
  ['GET', '/file/:id/content', {}],
  ['GET', '/geo/site/referredType/:type/referredTypeOuid/:id', []],
];

export function privateRoutes(app: FastifyInstance, world: World) {
  const customer = (request: FastifyRequest) => customerOf(world, request);

  // Fastify runs this hook only for routes added after it, so it must stay above all of them,
  // `privateOrderRoutes` included. It also overwrites a limit that a route sets for itself.
  app.addHook('onRoute', route => void (route.bodyLimit = BODY_LIMIT));
  // `onRequest` comes before the body is parsed, so a request without a session is refused before
  // its upload is read.
  app.addHook('onRequest', async request => catchUp(world, customer(request)));
  privateOrderRoutes(app, world);

  for (const [url, read] of Object.entries(reads)) {
    app.get<{ Params: { id?: string } }>(url, request => read(customer(request), request.params.id ?? ''));
  }
  // The parameters in these paths are ignored, but the hook above still asks for a session.
  for (const [method, url, answer] of withoutCaller) app.route({ method, url, handler: () => answer });

  app.get('/productOffering', (request, reply) => sendCatalogue(reply, customer(request)));

  app.get('/logout', request => {
    // Compares tokens, not customers, so the same customer's sessions elsewhere go on. The hook
    // has already found a session for this token, so it can't be undefined here.
    endSessions(world, (_, token) => token === tokenOf(request));
    return {};
  });

  // `passwordRenewal` carries the current password and `password` the new one. Both checks come
  // before the first write, so a refused request changes nothing.
  app.patch('/login', request => {
    const { password, passwordRenewal } = readBody(request, { password: text, passwordRenewal: text });
    const owner = customer(request);
    // Answers with 400 and not 401, which stands for a missing session.
    if (passwordRenewal !== owner.password) throw badRequest('The current password is wrong');
    if (!password) throw badRequest('The password is empty');
    owner.password = password;
    // Signs the customer out everywhere else. The session that changed the password goes on.
    endSessions(world, (other, token) => other === owner && token !== tokenOf(request));
    // Reached only after both checks, so a refused change leaves no activity behind.
    addActivity(owner, 'CHANGE_PASSWORD');
    return owner.login;
  });

  app.patch('/login/customerPreference', request => {
    const given = readBody(request, {
      language: optional(text),
      deviceId: optional(text),
      characteristics: optional(characteristics),
    });
    const preference = customer(request).login.customerPreference;
    // `??` falls back only where a field is absent: a request with just `deviceId` "web-1" leaves
    // a stored language "ms" alone, while an empty text would replace it.
    preference.language = given.language ?? preference.language;
    preference.deviceId = given.deviceId ?? preference.deviceId;
    // Replaces the whole set instead of merging it: a stored characteristic that the request
    // leaves out is gone.
    preference.characteristics = given.characteristics ?? preference.characteristics;
    return preference;
  });

  app.patch('/notification/:ouid/statusWeb/ACK', request => {
    const { TIMELINE, WEB } = customer(request).notification;
    // The spread copies the two lists but not their entries, so `entry` is the stored object and
    // the write below lasts. The timeline is searched first.
    const entry = found(
      [...TIMELINE, ...WEB].find(({ ouid }) => ouid === pathParameter(request, 'ouid')),
      'notification',
    );
    entry.statusWeb = 'ACK';
    return entry;
  });
}
