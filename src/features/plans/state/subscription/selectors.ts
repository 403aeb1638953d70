import { currentSubscriptionOuidSelector } from '@/features/dashboard/state';
import type { FormattedSubscription } from '@/platform';
import type { RootState } from '@/services/store';

export const isSubscriptionEnabledSelector = (state: RootState) => state.subscriptionSwitch;

export const isChangingModeSelector = (state: RootState) => state.subscription.isChangingMode;

/** No line is the current one while none is current. */
export const isCurrentSubscriptionSelector = (state: RootState, subscription?: FormattedSubscription | null) =>
  currentSubscriptionOuidSelector(state) === (subscription?.ouid ?? null);
