// Plans, top-ups, credit for the wallet and vouchers.

import { required } from '../library/required';
import type { OrderDraft, Ouid } from '../records';
import type { RequestContext } from '../transport';
import { getCatalog } from './catalogReads';
import type { Client } from './Client';
import { getAllBasicInformations } from './lineReads';
import type {
  ChangePlanRequest,
  OrderAnswer,
  TopUpRequest,
  VoucherOffer,
  VoucherRedemptionRequest,
  WalletCreditRequest,
} from './orderRequests';
import { placeOf, type OwnerAndLine } from './placeOf';

type RenewalChoice = Readonly<{ customerOuid: Ouid; lineNumber: string; on: boolean }>;

/** Changes the plan. Looks up the options in the customer's own price list, which has her retired ones too. */
export async function changePlan(
  client: Client,
  request: ChangePlanRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { customerOuid, bonuses: extraOfferings, unchangedProducts, voucher, held } = request;
  const { formatter } = client;
  // The options and the voucher are both looked up in this one catalogue.
  const catalog = await getCatalog(client, false, context);
  const place = placeOf(request);
  // The next steps change this order in place and their results aren't used, so they must run
  // before it is sent. `holdIf` comes last and gives the order to send.
  const order = formatter.initNotifyingOrder('CHANGEPLAN', { customerOuid, description: client.getChannel() });
  // `bonuses` reaches the builder as `extraOfferings`, beside the options that are still in the
  // request.
  formatter.buildChangePlanOrder(order, catalog, place, { ...request, extraOfferings });
  formatter.addUnchangedProductsToOrder(unchangedProducts ?? [], order);
  // This runs even without a voucher, as the catalogue is already there. `sendWithVoucher` tests
  // for one first, because it would have to fetch the price list for it.
  formatter.addVoucherToProductOrder(order, catalog, place, { voucher });
  return client.api.createProductOrder(formatter.holdIf(held, order), context);
}

/** Deletes a sandbox. With the `uuid` of a `NextPlan`, this cancels the planned change. */
export async function deleteSandBoxByUuid(client: Client, uuid: string, context?: RequestContext): Promise<void> {
  await client.api.deleteSandBoxByUuid(uuid, context);
}

export async function changeSubscriptionMode(
  client: Client,
  choice: RenewalChoice,
  context?: RequestContext,
): Promise<OrderAnswer> {
  // The order needs the line's subscription, which the choice doesn't contain, so the line is
  // first read by its number.
  const { msisdnOffer } = await getAllBasicInformations(client, choice.lineNumber, context);
  const order = client.formatter.buildSwitchModeOrder({
    customerOuid: choice.customerOuid,
    subscription: required(msisdnOffer, 'Line').subscription,
    mode: client.formatter.getSwitchModeValue(choice.on),
    description: client.getChannel(),
  });
  return client.api.createProductOrder(order, context);
}

/** Orders top-ups, but leaves out those that aren't in the public price list. The platform refuses an empty order. */
export async function topUp(client: Client, request: TopUpRequest, context?: RequestContext): Promise<OrderAnswer> {
  const offerings = await client.api.fetchProductOfferings(context);
  const order = client.formatter.buildTopUpsOrder({ ...request, offerings, description: client.getChannel() });
  return sendWithVoucher(client, order, request, context);
}

export async function creditWallet(
  client: Client,
  request: WalletCreditRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  // The default applies when `sendNotification` is undefined, but not when it is false or null.
  const { customerOuid, billingAccountOuid, voucher, held, sendNotification = true } = request;
  const offerings = await client.api.fetchProductOfferings(context);
  const description = client.getChannel();
  // `sendNotification` is repeated after the spread, since an undefined one in the request would
  // otherwise replace the default.
  const order = client.formatter.buildWalletOrder({ ...request, sendNotification, offerings, description });
  // These four fields are all that is handed on, so `placeOf` gives a voucher no
  // `targetProductOuid` here: it is placed on the billing account, not on a line.
  return sendWithVoucher(client, order, { customerOuid, billingAccountOuid, voucher, held }, context);
}

export async function redeemVoucher(
  client: Client,
  request: VoucherRedemptionRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const head = { customerOuid: request.customerOuid, description: client.getChannel() };
  // No item is added here; `sendWithVoucher` puts the voucher into the order.
  return sendWithVoucher(client, client.formatter.initNotifyingOrder('VOUCHER', head), request, context);
}

/**
 * The last step shared by top-ups, wallet credit and redemption. It adds a voucher, if there is
 * one, after whatever the caller has put in, then applies the hold and sends the order. The price
 * list is fetched and formatted just when a voucher needs it.
 */
async function sendWithVoucher(
  client: Client,
  order: OrderDraft,
  request: OwnerAndLine & VoucherOffer,
  context?: RequestContext,
) {
  const { voucher, held } = request;
  if (voucher) {
    const catalog = client.formatter.formatCatalog(await client.api.fetchProductOfferings(context));
    client.formatter.addVoucherToProductOrder(order, catalog, placeOf(request), { voucher });
  }
  return client.api.createProductOrder(client.formatter.holdIf(held, order), context);
}
