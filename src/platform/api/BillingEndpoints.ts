import type {
  AccountBalance,
  AppliedCharge,
  BillingAccount,
  LoyaltyBalance,
  OpaqueRecord,
  Ouid,
  NewPaymentMean,
  PaymentMeanInit,
  PaymentRequest,
  Voucher,
  Wallet,
} from '../records';
import type { RequestContext } from '../transport';
import { componentFilter, path, uriFilter, whenBothSet, type Period } from './addresses';
import { asList, asRecord } from './ApiRoots';
import { OrderEndpoints } from './OrderEndpoints';

/** Billing, means of payment, vouchers and points. */
export class BillingEndpoints extends OrderEndpoints {
  fetchBillingAccounts(period?: Partial<Period>, context?: RequestContext) {
    return asList<BillingAccount>(
      this.fetchFromPrivateApi('/billingAccount' + uriFilter(whenBothSet(period)), context),
    );
  }

  fetchBalances(status: string, period?: Partial<Period>, context?: RequestContext) {
    const query = componentFilter(whenBothSet(period));
    return asList<AccountBalance>(
      this.fetchFromPrivateApi(path`/billingAccountBalance/status/${status}` + query, context),
    );
  }

  fetchBalancesByBilllingAccountOuid(billingAccountOuid: Ouid, context?: RequestContext) {
    return asList<AccountBalance>(
      this.fetchFromPrivateApi(path`/billingAccountBalance/billingAccountOuid/${billingAccountOuid}`, context),
    );
  }

  fetchCharges(period?: Partial<Period>, context?: RequestContext) {
    return asList<AppliedCharge>(
      this.fetchFromPrivateApi('/appliedBillingCharge' + componentFilter(whenBothSet(period)), context),
    );
  }

  fetchPaymentRequests(period?: Partial<Period>, context?: RequestContext) {
    return asList<PaymentRequest>(
      this.fetchFromPrivateApi('/paymentRequest' + componentFilter(whenBothSet(period)), context),
    );
  }

  fetchSettlements(billingAccountOuid: Ouid, context?: RequestContext) {
    return asList<OpaqueRecord>(
      this.fetchFromPrivateApi(path`/billingAccount/settlement/${billingAccountOuid}`, context),
    );
  }

  fetchWallet(context?: RequestContext) {
    return asRecord<Wallet>(this.fetchFromPrivateApi('/billing/accountWallet', context));
  }

  fetchWalletBalances(context?: RequestContext) {
    return asList<OpaqueRecord>(this.fetchFromPrivateApi('/billing/accountWalletBalance', context));
  }

  initPaymentMean(type: string, isPrivate: boolean, context?: RequestContext) {
    const root = isPrivate ? this.getRootPrivateUrl() : this.getRootPublicUrl();
    return asRecord<PaymentMeanInit>(this.fetchFromApi(root + path`/customer/paymentMean/type/${type}/init`, context));
  }

  updatePaymentMean(paymentMean: NewPaymentMean, context?: RequestContext) {
    return this.patchToPrivateApi('/customer/paymentMean', paymentMean, context);
  }

  fetchAvailableVouchers(context?: RequestContext) {
    return asList<Voucher>(this.fetchFromPrivateApi('/voucher', context));
  }

  fetchVoucher(voucherId: string, context?: RequestContext) {
    return asRecord<Voucher>(this.fetchFromPrivateApi(path`/voucher/${voucherId}`, context));
  }

  getVoucher(voucherId: string, context?: RequestContext) {
    return this.fetchVoucher(voucherId, context);
  }

  fetchLoyaltyBalances(context?: RequestContext) {
    return asList<LoyaltyBalance>(this.fetchFromPrivateApi('/loyalty/loyaltyBalances', context));
  }
}
