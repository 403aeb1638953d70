// The customer, her money and activity, and the keys for outside services.

import { waitAtMost } from '@/device/timeLimit';

import type { Period } from '../api';
import type { FormattedCustomer, GodfatherBonusSummary, PaymentTransaction } from '../library';
import { required } from '../library/required';
import type {
  DeliveryCheckRequest,
  DeliveryEligibility,
  DocumentFile,
  LoginRecord,
  LoyaltyBalance,
  OpaqueRecord,
  OrderOuid,
  Ouid,
  PlatformNotification,
  ProductDraft,
  ProductOffering,
  TaxExemption,
  Voucher,
  Wallet,
} from '../records';
import type { RequestContext } from '../transport';
import { getCatalog } from './catalogReads';
import type { Client } from './Client';
import { readProductsOf } from './lineReads';
import type { VoucherQuery } from './types';

/**
 * What getVoucherProduct needs: the code, and the owner's data that goes into the product
 * unchanged.
 */
type VoucherProductRequest = Readonly<{
  customerOuid: OrderOuid;
  voucherCode: string;
  billingAccountOuid: OrderOuid;
  /**
   * A caller that already has the price list can pass it to save a read. Null or a missing value
   * makes getVoucherProduct fetch it.
   */
  offerings?: readonly ProductOffering[] | null;
  taxExemptions?: readonly TaxExemption[] | null;
}>;

const IDENTITY_CHECK_PROVIDER = 'tdi';

/**
 * Takes the place of a login that could not be read. It has no customerOuid, so the ouid must then
 * come from the customer record.
 */
const UNREAD_LOGIN: LoginRecord = { email: '', externalId: '' };

/** How long a caller that can do without the wallet waits for it, in milliseconds. */
const WALLET_PATIENCE = 5000;

/**
 * Puts the customer together from several records. If one of them isn't JSON, its fields stay empty. But if none has
 * the customer's ouid, this rejects. `wallet` is null if it can't be read, or if it takes long and isn't needed.
 */
export async function getCustomer(
  client: Client,
  context?: RequestContext & Readonly<{ needsWallet?: boolean }>,
): Promise<FormattedCustomer> {
  // Null becomes UNREAD_LOGIN, but a rejected read still fails the whole call. The other reads
  // start after this one has ended.
  const login = (await client.api.fetchLogin(context)) ?? UNREAD_LOGIN;
  const [customer, individual, billingAccounts] = await Promise.all([
    client.api.fetchCustomer(context),
    client.api.fetchIndividual(context),
    client.api.fetchBillingAccounts(undefined, context),
  ]);
  // The customer can use the app without her wallet, so a failed read gives null. The platform answers 404 for a new
  // customer who has no wallet yet, and so no credits.
  const walletRead = client.api
    .fetchWallet(context)
    .catch((error): Wallet | null => (Object(error).status === 404 ? { amount: 0 } : null));
  // A caller that needs the wallet waits as long as the read takes. For others the wait ends after
  // WALLET_PATIENCE with null. The read itself goes on, and since its catch is already attached, a
  // late failure doesn't become an unhandled rejection.
  const wallet = await (context?.needsWallet ? walletRead : waitAtMost(WALLET_PATIENCE, walletRead));
  // The customer record goes first and the login is the fallback. The ouid found is also written
  // into the customer below, so the formatter gets one even if that record was empty.
  const ouid = required(customer?.ouid ?? login.customerOuid, 'Customer');
  return client.formatter.formatCustomer({
    login,
    customer: { ...customer, ouid },
    individual,
    billingAccounts,
    wallet,
  });
}

export function getLoyaltyBalances(client: Client, context?: RequestContext): Promise<readonly LoyaltyBalance[]> {
  return client.api.fetchLoyaltyBalances(context);
}

export function checkWalletForfeiture(client: Client, context?: RequestContext): Promise<unknown> {
  return client.api.checkWalletForfeiture(context);
}

/** Returns what the customer has earned by inviting others. */
export async function getGodfatherBonus(client: Client, context?: RequestContext): Promise<GodfatherBonusSummary> {
  const { allBonus } = await getCatalog(client, true, context);
  const reward = client.formatter.requireOffering('BGODFATHER', allBonus);
  // The summary is made from the customer's own products of this offering. The price list only
  // serves to find the offering.
  return client.formatter.formatGodfatherBonus(await readProductsOf(client, reward, context));
}

/** Returns the payments, newest first. */
export async function getPayments(
  client: Client,
  balanceStatus: string,
  period: Period,
  context?: RequestContext,
): Promise<PaymentTransaction[]> {
  // The four reads start together and cover the same period, so that requests, balances and
  // charges can be matched. If one of them rejects, there is no partial history and the call
  // rejects.
  const [paymentRequests, balances, charges, offerings] = await Promise.all([
    client.api.fetchPaymentRequests(period, context),
    client.api.fetchBalances(balanceStatus, period, context),
    client.api.fetchCharges(period, context),
    client.api.fetchSubscribedProductOfferingsWithDateFilter(period, context),
  ]);
  return client.formatter.getFormattedPayments({ paymentRequests, balances, charges }, offerings);
}

export async function fetchAvailableVouchers(
  client: Client,
  query: VoucherQuery = {},
  context?: RequestContext,
): Promise<Voucher[]> {
  // The formatter has other names for two of the fields. { orderAmount: 1999 } reaches it as {
  // orderPrice: 1999 }, and the remaining fields pass through unchanged.
  const { orderAmount: orderPrice, takenVoucherProducts: products, ...order } = query;
  const vouchers = await client.api.fetchAvailableVouchers(context);
  return client.formatter.filterAvailableVouchers(vouchers, { ...order, orderPrice, products });
}

/**
 * Being async matters here: a code that can't be part of a path raises an error, and the caller
 * gets it as a rejection and not as a throw.
 */
export async function voucherDetails(
  client: Client,
  voucherCode: string,
  context?: RequestContext,
): Promise<Voucher | null> {
  return client.api.fetchVoucher(voucherCode, context);
}

export async function getVoucherProduct(
  client: Client,
  request: VoucherProductRequest,
  context?: RequestContext,
): Promise<ProductDraft | null> {
  // What is left in owner is the customer's ouid, the billing account's ouid and the tax
  // exemptions.
  const { voucherCode, offerings: given, ...owner } = request;
  // Promise.all also accepts plain values, so a given price list goes through without a request.
  const [voucher, offerings] = await Promise.all([
    client.api.getVoucher(voucherCode, context),
    given ?? client.api.fetchProductOfferings(context),
  ]);
  // With no voucher for the code the result is null and no product is built.
  return voucher && client.formatter.instantiateVoucherProduct({ ...owner, offerings, voucher });
}

export function getTimeline(client: Client, context?: RequestContext): Promise<readonly PlatformNotification[]> {
  return client.api.fetchNotificationsByMedia('TIMELINE', context);
}

/** Returns the codes of those options in the notification's order that have no credits. */
export async function getTimelineDetail(
  client: Client,
  notificationOuid: Ouid,
  context?: RequestContext,
): Promise<string[]> {
  // Uses the offerings that the customer has subscribed to, because her older orders can name
  // options that are no longer on the public price list.
  const [timeline, offerings] = await Promise.all([
    getTimeline(client, context),
    client.api.fetchSubscribedProductOfferings(context),
  ]);
  return client.formatter.getTimelineDetail(notificationOuid, timeline, offerings);
}

export function getNotifications(client: Client, context?: RequestContext): Promise<readonly PlatformNotification[]> {
  return client.api.fetchNotificationsByMedia('WEB', context);
}

/**
 * Either end of the period may be missing, and its date is then passed on as undefined.
 */
export function getFiles(
  client: Client,
  { begin, end }: Partial<Period> = {},
  context?: RequestContext,
): Promise<readonly DocumentFile[]> {
  return client.api.getDocumentList({ beginDate: begin, endDate: end }, context);
}

export async function getFilesGroupedByCharacteristicSubscriptionSerialNumber(
  client: Client,
  context?: RequestContext,
): Promise<Record<string, DocumentFile[]>> {
  // The empty period sets no date bounds, so the groups are not limited to a span of time.
  return client.formatter.groupByCharacteristic('subscriptionSerialNumber', await getFiles(client, {}, context));
}

export function getDeliveryPrice(
  client: Client,
  request: DeliveryCheckRequest,
  context?: RequestContext,
): Promise<DeliveryEligibility | null> {
  return client.api.postDeliveryCheck(request, context);
}

/**
 * Gives null if the answer could not be read, so check for it before starting a payment. The
 * Stripe function below has undefined for a missing token instead.
 */
export async function getBraintreeClientToken(
  client: Client,
  isPrivate: boolean,
  context?: RequestContext,
): Promise<string | null> {
  return client.formatter.getBraintreeClientToken(await client.api.initPaymentMean('BRAINTREE', isPrivate, context));
}

export async function getStripeClientToken(
  client: Client,
  isPrivate: boolean,
  context?: RequestContext,
): Promise<string | undefined> {
  return client.formatter.getStripeClientToken(await client.api.initPaymentMean('STRIPE', isPrivate, context));
}

/**
 * The default provider stands in for undefined, not for null.
 */
export async function getEKYCToken(
  client: Client,
  provider = IDENTITY_CHECK_PROVIDER,
  context?: RequestContext,
): Promise<OpaqueRecord | null> {
  return client.api.getEKYCToken(provider, context);
}

export async function getEKYCIsActivated(
  client: Client,
  provider = IDENTITY_CHECK_PROVIDER,
  context?: RequestContext,
): Promise<boolean> {
  // With the default provider the key is 'ekyc.tdi.activated'. The setting must be the text
  // 'true'. A missing config, a missing key or another value counts as not activated.
  return (await client.api.getUiConfig(context))?.[`ekyc.${provider}.activated`] === 'true';
}

export async function getBatchInboxAuthenticationKey(
  client: Client,
  owner: Readonly<{ deviceId: string; userId: string }>,
  context?: RequestContext,
): Promise<string | undefined> {
  // Gives undefined if the platform has no readable answer, so the caller has to do without a key.
  return (await client.api.fetchBatchHash(owner, context))?.hash;
}

export function getZendeskJwtToken(client: Client, context?: RequestContext): Promise<unknown> {
  return client.api.fetchZendeskToken(context);
}
