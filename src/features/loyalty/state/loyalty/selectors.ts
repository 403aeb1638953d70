import { hasBasePlan, hasBooster, roamingPackagesOf, subscriptionByOuidSelector } from '@/features/dashboard/state';
import { createSelector, type RootState } from '@/services/store';

export const loyaltyBalanceStateSelector = (state: RootState) => state.loyalty.balance;

export const isLoyaltyBalanceKnownSelector = (state: RootState) => state.loyalty.isBalanceKnown;

/** A point is worth one sen, so the balance compares with a price in cents. */
export const loyaltyPointsBalanceSelector = (state: RootState) =>
  loyaltyBalanceStateSelector(state).find(({ unit }) => unit === 'MYR_LOYALTY')?.balance ?? 0;

export const currentLoyaltyTypeStateSelector = (state: RootState) => state.loyalty.loyaltyType;

export const loyaltyCurrentSubscriptionOuidSelector = (state: RootState) => state.loyalty.currentSubscription;

export function loyaltyCurrentSubscriptionSelector(state: RootState) {
  const ouid = loyaltyCurrentSubscriptionOuidSelector(state);
  return ouid === null ? null : (subscriptionByOuidSelector(state, ouid) ?? null);
}

export const loyaltyCurrentSubscriptionBillingAccountOuidSelector = (state: RootState) =>
  loyaltyCurrentSubscriptionSelector(state)?.billingAccountOuid ?? null;

export function loyaltyCurrentSubscriptionsHaveBasePlanSelector(state: RootState) {
  const line = loyaltyCurrentSubscriptionSelector(state);
  return line !== null && hasBasePlan(line);
}

export function loyaltyCurrentSubscriptionsHaveBoosterSelector(state: RootState) {
  const line = loyaltyCurrentSubscriptionSelector(state);
  return line !== null && hasBooster(line);
}

export const loyaltyUsageSelector = (state: RootState) => state.loyalty.loyaltyUsage?.data;

export const loyaltyRoamingPackageUsagesSelector = createSelector([loyaltyUsageSelector], buckets =>
  roamingPackagesOf(buckets ?? []),
);
