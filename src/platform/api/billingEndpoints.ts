// Billing, means of payment, vouchers and points.

import type {
  AccountBalance,
  AppliedCharge,
  BillingAccount,
  LoyaltyBalance,
  NewPaymentMean,
  OpaqueRecord,
  Ouid,
  PaymentMeanInit,
  PaymentRequest,
  Voucher,
  Wallet,
} from '../records';
import type { RequestContext } from '../transport';
import { componentFilter, path, uriFilter, whenBothSet, type Period } from './addresses';
import { asList, asRecord, type ApiRoots } from './ApiRoots';

export function fetchBillingAccounts(roots: ApiRoots, period?: Partial<Period>, context?: RequestContext) {
  return asList<BillingAccount>(roots.fetchFromPrivateApi('/billingAccount' + uriFilter(whenBothSet(period)), context));
}

export function fetchBalances(roots: ApiRoots, status: string, period?: Partial<Period>, context?: RequestContext) {
  const query = componentFilter(whenBothSet(period));
  return asList<AccountBalance>(
    roots.fetchFromPrivateApi(path`/billingAccountBalance/status/${status}` + query, context),
  );
}

export function fetchBalancesByBilllingAccountOuid(
  roots: ApiRoots,
  billingAccountOuid: Ouid,
  context?: RequestContext,
) {
  return asList<AccountBalance>(
    roots.fetchFromPrivateApi(path`/billingAccountBalance/billingAccountOuid/${billingAccountOuid}`, context),
  );
}

export function fetchCharges(roots: ApiRoots, period?: Partial<Period>, context?: RequestContext) {
  return asList<AppliedCharge>(
    roots.fetchFromPrivateApi('/appliedBillingCharge' + componentFilter(whenBothSet(period)), context),
  );
}

export function fetchPaymentRequests(roots: ApiRoots, period?: Partial<Period>, context?: RequestContext) {
  return asList<PaymentRequest>(
    roots.fetchFromPrivateApi('/paymentRequest' + componentFilter(whenBothSet(period)), context),
  );
}

export function fetchSettlements(roots: ApiRoots, billingAccountOuid: Ouid, context?: RequestContext) {
  return asList<OpaqueRecord>(
    roots.fetchFromPrivateApi(path`/billingAccount/settlement/${billingAccountOuid}`, context),
  );
}

export function fetchWallet(roots: ApiRoots, context?: RequestContext) {
  return asRecord<Wallet>(roots.fetchFromPrivateApi('/billing/accountWallet', context));
}

export function fetchWalletBalances(roots: ApiRoots, context?: RequestContext) {
  return asList<OpaqueRecord>(roots.fetchFromPrivateApi('/billing/accountWalletBalance', context));
}

export function initPaymentMean(roots: ApiRoots, type: string, isPrivate: boolean, context?: RequestContext) {
  const root = isPrivate ? roots.getRootPrivateUrl() : roots.getRootPublicUrl();
  return asRecord<PaymentMeanInit>(roots.fetchFromApi(root + path`/customer/paymentMean/type/${type}/init`, context));
}

export function updatePaymentMean(roots: ApiRoots, paymentMean: NewPaymentMean, context?: RequestContext) {
  return roots.patchToPrivateApi('/customer/paymentMean', paymentMean, context);
}

export function fetchAvailableVouchers(roots: ApiRoots, context?: RequestContext) {
  return asList<Voucher>(roots.fetchFromPrivateApi('/voucher', context));
}

export function fetchVoucher(roots: ApiRoots, voucherId: string, context?: RequestContext) {
  return asRecord<Voucher>(roots.fetchFromPrivateApi(path`/voucher/${voucherId}`, context));
}

export function getVoucher(roots: ApiRoots, voucherId: string, context?: RequestContext) {
  return fetchVoucher(roots, voucherId, context);
}

export function fetchLoyaltyBalances(roots: ApiRoots, context?: RequestContext) {
  return asList<LoyaltyBalance>(roots.fetchFromPrivateApi('/loyalty/loyaltyBalances', context));
}
