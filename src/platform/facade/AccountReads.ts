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
} from '../records';
import type { RequestContext } from '../transport';
import { LineReads } from './LineReads';
import type { VoucherQuery } from './types';

type VoucherProductRequest = Readonly<{
  customerOuid: OrderOuid;
  voucherCode: string;
  billingAccountOuid: OrderOuid;
  offerings?: readonly ProductOffering[] | null;
  taxExemptions?: readonly TaxExemption[] | null;
}>;

const IDENTITY_CHECK_PROVIDER = 'tdi';

const UNREAD_LOGIN: LoginRecord = { email: '', externalId: '' };

/** The customer, their money and activity, and the keys to outside services. */
export class AccountReads extends LineReads {
  /** A record that isn't JSON leaves its fields empty. It rejects only when no record tells who the customer is. */
  async getCustomer(context?: RequestContext): Promise<FormattedCustomer> {
    const login = (await this.api.fetchLogin(context)) ?? UNREAD_LOGIN;
    const [customer, individual, billingAccounts] = await Promise.all([
      this.api.fetchCustomer(context),
      this.api.fetchIndividual(context),
      this.api.fetchBillingAccounts(undefined, context),
    ]);
    // A wallet that can't be read must not keep the customer out.
    const wallet = await this.api.fetchWallet(context).catch(() => null);
    const ouid = required(customer?.ouid ?? login.customerOuid, 'Customer');
    return this.formatter.formatCustomer({
      login,
      customer: { ...customer, ouid },
      individual,
      billingAccounts,
      wallet,
    });
  }

  getLoyaltyBalances(context?: RequestContext): Promise<readonly LoyaltyBalance[]> {
    return this.api.fetchLoyaltyBalances(context);
  }

  checkWalletForfeiture(context?: RequestContext): Promise<unknown> {
    return this.api.checkWalletForfeiture(context);
  }

  /** What the customer has earned by referring others. */
  async getGodfatherBonus(context?: RequestContext): Promise<GodfatherBonusSummary> {
    const { allBonus } = await this.getCatalog(true, context);
    const reward = this.formatter.requireOffering('BGODFATHER', allBonus);
    return this.formatter.formatGodfatherBonus(await this.readProductsOf(reward, context));
  }

  /** Newest first. */
  async getPayments(balanceStatus: string, period: Period, context?: RequestContext): Promise<PaymentTransaction[]> {
    const [paymentRequests, balances, charges, offerings] = await Promise.all([
      this.api.fetchPaymentRequests(period, context),
      this.api.fetchBalances(balanceStatus, period, context),
      this.api.fetchCharges(period, context),
      this.api.fetchSubscribedProductOfferingsWithDateFilter(period, context),
    ]);
    return this.formatter.getFormattedPayments({ paymentRequests, balances, charges }, offerings);
  }

  async fetchAvailableVouchers(query: VoucherQuery = {}, context?: RequestContext): Promise<Voucher[]> {
    const { orderAmount: orderPrice, takenVoucherProducts: products, ...order } = query;
    const vouchers = await this.api.fetchAvailableVouchers(context);
    return this.formatter.filterAvailableVouchers(vouchers, { ...order, orderPrice, products });
  }

  async voucherDetails(voucherCode: string, context?: RequestContext): Promise<Voucher | null> {
    return this.api.fetchVoucher(voucherCode, context);
  }

  async getVoucherProduct(request: VoucherProductRequest, context?: RequestContext): Promise<ProductDraft | null> {
    const { voucherCode, offerings: given, ...owner } = request;
    const [voucher, offerings] = await Promise.all([
      this.api.getVoucher(voucherCode, context),
      given ?? this.api.fetchProductOfferings(context),
    ]);
    return voucher && this.formatter.instantiateVoucherProduct({ ...owner, offerings, voucher });
  }

  getTimeline(context?: RequestContext): Promise<readonly PlatformNotification[]> {
    return this.api.fetchNotificationsByMedia('TIMELINE', context);
  }

  /** The codes of the options without credits that the notification's order carried. */
  async getTimelineDetail(notificationOuid: Ouid, context?: RequestContext): Promise<string[]> {
    const [timeline, offerings] = await Promise.all([
      this.getTimeline(context),
      this.api.fetchSubscribedProductOfferings(context),
    ]);
    return this.formatter.getTimelineDetail(notificationOuid, timeline, offerings);
  }

  getNotifications(context?: RequestContext): Promise<readonly PlatformNotification[]> {
    return this.api.fetchNotificationsByMedia('WEB', context);
  }

  getFiles({ begin, end }: Partial<Period> = {}, context?: RequestContext): Promise<readonly DocumentFile[]> {
    return this.api.getDocumentList({ beginDate: begin, endDate: end }, context);
  }

  async getFilesGroupedByCharacteristicSubscriptionSerialNumber(
    context?: RequestContext,
  ): Promise<Record<string, DocumentFile[]>> {
    return this.formatter.groupByCharacteristic('subscriptionSerialNumber', await this.getFiles({}, context));
  }

  getDeliveryPrice(request: DeliveryCheckRequest, context?: RequestContext): Promise<DeliveryEligibility | null> {
    return this.api.postDeliveryCheck(request, context);
  }

  async getBraintreeClientToken(isPrivate: boolean, context?: RequestContext): Promise<string | null> {
    return this.formatter.getBraintreeClientToken(await this.api.initPaymentMean('BRAINTREE', isPrivate, context));
  }

  async getStripeClientToken(isPrivate: boolean, context?: RequestContext): Promise<string | undefined> {
    return this.formatter.getStripeClientToken(await this.api.initPaymentMean('STRIPE', isPrivate, context));
  }

  async getEKYCToken(provider = IDENTITY_CHECK_PROVIDER, context?: RequestContext): Promise<OpaqueRecord | null> {
    return this.api.getEKYCToken(provider, context);
  }

  async getEKYCIsActivated(provider = IDENTITY_CHECK_PROVIDER, context?: RequestContext): Promise<boolean> {
    return (await this.api.getUiConfig(context))?.[`ekyc.${provider}.activated`] === 'true';
  }

  async getBatchInboxAuthenticationKey(
    owner: Readonly<{ deviceId: string; userId: string }>,
    context?: RequestContext,
  ): Promise<string | undefined> {
    return (await this.api.fetchBatchHash(owner, context))?.hash;
  }

  getZendeskJwtToken(context?: RequestContext): Promise<unknown> {
    return this.api.fetchZendeskToken(context);
  }
}
