import { currentSubscriptionOuidSelector, runningOrderSelector } from '@/features/dashboard/state';
import type { FormattedSubscription } from '@/platform';
import type { RootState } from '@/services/store';

const runningChangeSelector = (state: RootState) =>
  runningOrderSelector(state, 'renewalSwitch', currentSubscriptionOuidSelector(state));

/** The position of the auto-renewal switch. It stays where the customer has put it until the order has ended. */
export const isSubscriptionEnabledSelector = (state: RootState) =>
  runningChangeSelector(state)?.setsRenewal ?? state.subscriptionSwitch;

export const isChangingModeSelector = (state: RootState) =>
  state.subscription.isChangingMode || runningChangeSelector(state) !== undefined;

/** Without a line, this is true while no line is selected. */
export const isCurrentSubscriptionSelector = (state: RootState, subscription?: FormattedSubscription | null) =>
  currentSubscriptionOuidSelector(state) === (subscription?.ouid ?? null);
