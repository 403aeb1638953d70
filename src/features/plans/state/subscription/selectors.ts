import { currentSubscriptionOuidSelector, runningOrderSelector } from '@/features/dashboard/state';
import type { FormattedSubscription } from '@/platform';
import type { RootState } from '@/services/store';

const runningChangeSelector = (state: RootState) =>
  runningOrderSelector(state, 'renewalSwitch', currentSubscriptionOuidSelector(state));

/** The auto-renewal switch stays as the customer has put it until its order has ended. */
export const isSubscriptionEnabledSelector = (state: RootState) =>
  runningChangeSelector(state)?.setsRenewal ?? state.subscriptionSwitch;

export const isChangingModeSelector = (state: RootState) =>
  state.subscription.isChangingMode || runningChangeSelector(state) !== undefined;

/** No line is the current one while none is current. */
export const isCurrentSubscriptionSelector = (state: RootState, subscription?: FormattedSubscription | null) =>
  currentSubscriptionOuidSelector(state) === (subscription?.ouid ?? null);
