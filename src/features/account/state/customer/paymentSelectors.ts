import { weakMapMemoize } from '@reduxjs/toolkit';

import { hasEnded, isAvailableForDate, type Ouid, type PaymentMean, type TaxExemption } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { customerNationalitySelector, isMalaysianSelector } from './identitySelectors';
import { customerSelector } from './selectors';

/**
 * The payment means that the customer has registered, newest first. Every account also has a wallet and points, which
 * are left out here.
 */
const customMeansSelector = createSelector([customerSelector], customer =>
  customer
    ? (customer.paymentMeans ?? [])
        .filter(({ type }) => type !== 'WALLET' && type !== 'LOYALTY')
        .sort((a, b) => (b.startDateTime ?? 0) - (a.startDateTime ?? 0))
    : undefined,
);

const isCurrent = (mean: PaymentMean) => !hasEnded(mean);

/** Only the newest means is used for payments. If it has expired, no older one replaces it. */
export function customPaymentMeanSelector(state: RootState) {
  const newest = customMeansSelector(state)?.[0];
  return newest && isCurrent(newest) ? newest : undefined;
}

export const hasCustomPaymentMeanSelector = (state: RootState) => customPaymentMeanSelector(state) !== undefined;

const expiredCountSelector = (state: RootState) => customMeansSelector(state)?.filter(mean => !isCurrent(mean)).length;

// The number of expired means is part of the key, so that an expired one leaves the memoized list.
const currentMeansOf = weakMapMemoize((means?: PaymentMean[], _expired?: number) => means?.filter(isCurrent));

export const customPaymentMeanListSelector = (state: RootState) =>
  currentMeansOf(customMeansSelector(state), expiredCountSelector(state));

export const paymentMeanByOuidSelector = (state: RootState, ouid?: Ouid | null) =>
  ouid ? state.customer.data.paymentMeans?.find(mean => mean.ouid === ouid) : undefined;

export const paymentMeanTypeByOuidSelector = (state: RootState, ouid?: Ouid | null) =>
  paymentMeanByOuidSelector(state, ouid)?.type;

export const paymentMeanCharacteristicsByOuidSelector = (state: RootState, ouid?: Ouid | null) =>
  paymentMeanByOuidSelector(state, ouid)?.characteristics ?? undefined;

/** The balance of the credit wallet, in cents. */
export const balanceSelector = (state: RootState) => state.customer.data.wallet?.amount;

export const customerTaxExemptionsSelector = (state: RootState) => state.customer.data.taxExemption;

const exemptsFromServiceTax = (exemption: TaxExemption) =>
  exemption.issuingJurisdiction === 'SST' && isAvailableForDate(exemption);

/** Whether this customer pays prices without tax. Only foreigners pay the tax. */
export const isExemptedFromTaxSelector = (state: RootState) =>
  isMalaysianSelector(state) ||
  !customerNationalitySelector(state) ||
  (customerTaxExemptionsSelector(state) ?? []).some(exemptsFromServiceTax);

/** The field of a price with the amount that this customer pays. */
export const priceKeySelector = (state: RootState) =>
  isExemptedFromTaxSelector(state) ? 'dutyFreeAmount' : 'taxIncludedAmount';
