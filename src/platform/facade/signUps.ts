// Completing and sending sign-up orders, and three checks that are sent as sign-up orders.

import { AppConfig } from '@/config';

import type { FormattedCatalog, ProductPlace } from '../library';
import { NO_OWNER } from '../library/names';
import { required } from '../library/required';
import type { NewIndividual, NewLogin, OrderDraft, OrderOuid, ProductOffering } from '../records';
import type { RequestContext } from '../transport';
import { getCatalog } from './catalogReads';
import type { Client } from './Client';
import type { OrderAnswer, SignUpLogin, SignUpPayment } from './orderRequests';

/**
 * The login differs by route: `signUp` takes a `SignUpLogin`, while `signUpDeprecated` takes a
 * `NewLogin` and sends it beside the order.
 */
type SignUp<Login> = SignUpPayment &
  Readonly<{
    login?: Login | null;
    /** The client adds to this order and sends it. Without one, it starts an empty order. */
    productOrder?: OrderDraft | null;
    orderUuid?: string | null;
    paymentMeanOfferings?: readonly ProductOffering[] | null;
    customerOuid?: OrderOuid;
  }>;

type Check = Readonly<{
  /** Keeps the placeholder addresses of different devices apart. */
  tag: string;
  orderUuid?: string | null;
}>;

/**
 * The catalogue is mandatory here, so `sendCheck` doesn't read one for a SIM.
 */
type SimCheck = Pick<Check, 'tag'> &
  Readonly<{ simSerialNumber: string; formattedCatalog: FormattedCatalog; referralCode?: string | null }>;

type CheckOrder = Check & Readonly<{ held: boolean; formattedCatalog?: FormattedCatalog }>;

/** Sends the order to the private root. The caller may give an `orderUuid`, but it isn't sent. */
export async function signUp(
  client: Client,
  signUp: SignUp<SignUpLogin>,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { login, paymentMean } = signUp;
  // If the caller gave a `productOrder` and there is no link to add, this is that same object, so
  // adding the product below changes the caller's order too.
  const order = startSignUp(client, signUp);
  if (paymentMean) {
    const offerings = signUp.paymentMeanOfferings ?? (await client.api.fetchProductOfferings(context));
    // The login's customer goes first. `||` passes over a number 0 as well as a missing value,
    // whereas the string '0' counts as given.
    const customerOuid = login?.customerOuid || signUp.customerOuid;
    const product = client.formatter.buildPaymentMeanProduct({ offerings, paymentMean, customerOuid });
    client.formatter.addProductToOrder(product, order);
  }
  return client.api.createProductOrder(order, context);
}

/** Sends the order to the public root, together with the new login and the customer's personal data. */
export async function signUpDeprecated(
  client: Client,
  signUp: SignUp<NewLogin> & Readonly<{ individual?: NewIndividual | null }>,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { individual, login, paymentMean, orderUuid, customerOuid } = signUp;
  const request = { individual, login, productOrder: startSignUp(client, signUp) };
  // Without a means of payment no offerings are needed, so the request goes out as it is. The
  // checks below take this route.
  if (!paymentMean) return client.api.signUp(request, orderUuid, context);

  const offerings = signUp.paymentMeanOfferings ?? (await client.api.fetchProductOfferings(context));
  const paid = client.formatter.buildSignupWithPaymentMeanProduct({ ...request, offerings, paymentMean, customerOuid });
  return client.api.signUp(paid, orderUuid, context);
}

function startSignUp(client: Client, signUp: SignUp<SignUpLogin>): OrderDraft {
  const { login, productOrder, billingAccountOuids, paymentMeanOuid, customerOuid = '0' } = signUp;
  const order =
    productOrder ??
    client.formatter.initProductOrder({ customerOuid: 0, notificationContact: login?.email, category: 'SIGNUP' });
  // A link needs both values. An empty list of accounts passes this test, and so does a
  // `paymentMeanOuid` of 0, because just null and undefined are turned away.
  if (!billingAccountOuids || paymentMeanOuid == null) return order;

  const offerings = signUp.paymentMeanOfferings ?? [];
  return client.formatter.addPaymentMeanLink(order, { offerings, customerOuid, paymentMeanOuid, billingAccountOuids });
}

/**
 * Checks a SIM. Unlike the other checks this order isn't held: the platform recognises it by its placeholder address.
 */
export function validateSim(
  client: Client,
  { simSerialNumber, referralCode, ...check }: SimCheck,
  context?: RequestContext,
): Promise<OrderAnswer> {
  // Adds the SIM first and then the bonus for the referral code. The code may be absent or null
  // and is passed to the formatter even then.
  return sendCheck(client, { ...check, held: false }, context, (order, catalog, place) => {
    client.formatter.addSimOrEsimToProductOrder(order, catalog, place, { simSerialNumber });
    client.formatter.addBonusGodchildToProductOrder(order, catalog, place, referralCode);
  });
}

export function validateGodfather(
  client: Client,
  { referralCode, ...check }: Check & Readonly<{ referralCode: string }>,
  context?: RequestContext,
): Promise<OrderAnswer> {
  // Here the referral code itself is what is checked, so it is mandatory and its bonus is all that
  // gets added.
  return sendCheck(client, { ...check, held: true }, context, (order, catalog, place) => {
    client.formatter.addBonusGodchildToProductOrder(order, catalog, place, referralCode);
  });
}

export function validateActivationBonus(client: Client, check: Check, context?: RequestContext): Promise<OrderAnswer> {
  return sendCheck(client, { ...check, held: true }, context, (order, catalog, place) => {
    // The caller names no bonus: the formatter supplies the name, which is looked up among the
    // catalogue's bonuses before anything is sent.
    const offering = client.formatter.requireOffering(
      client.formatter.getActivationBonusProductName(),
      catalog.allBonus,
    );
    client.formatter.addOfferingToOrder(order, { ...place, offering });
  });
}

/** Sends a sign-up order with a placeholder identity, which contains only the item to check. */
async function sendCheck(
  client: Client,
  { tag, orderUuid, held, formattedCatalog }: CheckOrder,
  context: RequestContext | undefined,
  addItems: (order: OrderDraft, catalog: FormattedCatalog, place: ProductPlace) => void,
): Promise<OrderAnswer> {
  const { formatter } = client;
  // With the tag `a1` this gives `fakea1@` plus the configured domain. The platform recognises a
  // SIM check by this address, so a change to its form can break `validateSim`.
  const email = `fake${tag}@${required(AppConfig.PLACEHOLDER_MAIL_DOMAIN, 'Setting PLACEHOLDER_MAIL_DOMAIN')}`;
  const password = required(AppConfig.PLACEHOLDER_PASSWORD, 'Setting PLACEHOLDER_PASSWORD');

  const catalog = formattedCatalog ?? (await getCatalog(client, true, context));
  // There is no real line yet, so the first subscription offering takes its place: the items get
  // its `ouid` as their target product.
  const subscription = required(catalog.allSubscriptions[0], 'SUBSCRIPTION Product offering');
  const head = { category: 'SIGNUP', description: client.getChannel(), notificationContact: email, held };
  const productOrder = formatter.createProductOrder({ ...NO_OWNER, ...head });
  // `addItems` returns nothing and changes the order in place, so it has to run before the order
  // is sent.
  addItems(productOrder, catalog, { ...NO_OWNER, targetProductOuid: subscription.ouid });

  const login = formatter.initLogin({ alias: 'fakeLogin', email, password, customerOuid: 0 });
  const individual = formatter.initAnonymousIndividual();
  // The order is given, with neither a link nor a means of payment, so `startSignUp` returns it
  // untouched and it is sent directly with the login and the individual.
  return signUpDeprecated(client, { login, individual, productOrder, orderUuid }, context);
}
