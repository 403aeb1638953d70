import type { FormattedSubscription } from '@/platform';
import type { RootState } from '@/services/store';

import {
  hasBasePlan,
  hasBooster,
  isSubscriptionOFF,
  isSubscriptionVisible,
  lineStateOf,
  phoneNumberOf,
} from '../subscriptions/predicates';
import { numberedSubscriptionsSelector, subscriptionByOuidSelector } from '../subscriptions/selectors';

export { isFetchingSelector as currentSubscriptionIsLoadingSelector } from '../subscriptions/selectors';

export const currentSubscriptionOuidSelector = (state: RootState) => state.dashboard.currentSubscription;

export function currentSubscriptionSelector(state: RootState) {
  const ouid = currentSubscriptionOuidSelector(state);
  return ouid === null ? null : (subscriptionByOuidSelector(state, ouid) ?? null);
}

/** -1 for a line that is ordered but not in service yet. */
export const currentSubscriptionIndexSelector = (state: RootState) =>
  numberedSubscriptionsSelector(state).findIndex(({ ouid }) => ouid === currentSubscriptionOuidSelector(state));

/** Makes a selector that returns null if there is no current line, or if the line lacks the value. */
const ofCurrent =
  <Value>(read: (subscription: FormattedSubscription) => Value) =>
  (state: RootState) => {
    const subscription = currentSubscriptionSelector(state);
    return subscription && (read(subscription) ?? null);
  };

/** Makes a selector that returns false if there is no current line. */
const whetherCurrent = (holds: (subscription: FormattedSubscription) => boolean) => (state: RootState) => {
  const subscription = currentSubscriptionSelector(state);
  return subscription !== null && holds(subscription);
};

const productNamed = (wanted: string) => ofCurrent(({ products }) => products.find(({ name }) => name === wanted));

export const currentSubscriptionDaysLeftSelector = ofCurrent(({ daysLeft }) => daysLeft);
export const currentSubscriptionNextRenewalDateSelector = ofCurrent(({ nextRenewalDate }) => nextRenewalDate);
export const currentSubscriptionRenewalStatusSelector = ofCurrent(({ renewalStatus }) => renewalStatus);
export const currentSubscriptionIdSelector = ofCurrent(({ id }) => id);
export const currentSubscriptionBillingAccountOuidSelector = ofCurrent(({ billingAccountOuid }) => billingAccountOuid);
export const currentSubscriptionPriceSelector = ofCurrent(({ price }) => price);
export const currentSubscriptionLineSelector = ofCurrent(({ line }) => line);
export const currentSubscriptionStatusSelector = ofCurrent(({ status }) => status);
export const currentLineStateSelector = ofCurrent(lineStateOf);
export const currentSubscriptionPhoneNumberSelector = ofCurrent(phoneNumberOf);
export const currentSubscriptionPortabilityCharacteristicsSelector = ofCurrent(
  ({ portability }) => portability?.characteristics,
);

export const isSubscriptionVisibleSelector = whetherCurrent(isSubscriptionVisible);
export const isLineOFFSelector = whetherCurrent(isSubscriptionOFF);

/** Also true if there is no current line. */
export function canChangePlanOrOptionsOfCurrentSubscriptionSelector(state: RootState) {
  const lineState = currentLineStateSelector(state);
  return lineState === null || lineState === 'inUse';
}

/** The product of a line for which several cycles were paid in advance. */
export const currentSubscriptionValiditySelector = productNamed('UPFRONT_ADJUST_RENEW');

const currentSubscriptionValidityCurrentCycleSelector = (state: RootState) =>
  currentSubscriptionValiditySelector(state)?.characteristics?.CURRENT_OCCURRENCE_NUMBER ?? null;

const currentSubscriptionValidityTotalCycleSelector = (state: RootState) =>
  currentSubscriptionValiditySelector(state)?.characteristics?.MAX_OCCURRENCE_NUMBER ?? null;

/** A validity that lacks both counters counts as being in its last cycle. */
export const currentSubscriptionIsValidityLastCycleSelector = (state: RootState) =>
  currentSubscriptionValiditySelector(state) !== null &&
  currentSubscriptionValidityCurrentCycleSelector(state) === currentSubscriptionValidityTotalCycleSelector(state);

export const isPaidBeyondThisCycleSelector = (state: RootState) =>
  currentSubscriptionValiditySelector(state) !== null && !currentSubscriptionIsValidityLastCycleSelector(state);

export const currentSubscriptionsHaveBasePlanSelector = whetherCurrent(hasBasePlan);
export const currentSubscriptionsHaveBoosterSelector = whetherCurrent(hasBooster);
export const currentSubscriptionsHavePVoucherSelector = productNamed('PVOUCHER');

/** The speed cap in Mbps, which only a plan with unlimited data has. */
export const isCurrentSubscriptionUnlimitedSelector = ofCurrent(
  ({ technicalCharacteristics }) => technicalCharacteristics.TECH_BANDWIDTH,
);
