import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { setCurrentSubscription } from '@/features/dashboard/state';

import { switchModeFailure, switchModeRequest, switchModeSuccess } from './actions';

interface SubscriptionState {
  /** True while a change of the auto-renewal is under way. */
  readonly isChangingMode: boolean;
}

export const subscriptionReducer = createReducer<SubscriptionState>({ isChangingMode: false }, builder =>
  builder
    .addCase(switchModeRequest, () => ({ isChangingMode: true }))
    .addMatcher(isAnyOf(switchModeSuccess, switchModeFailure), () => ({ isChangingMode: false })),
);

/** The position of the auto-renewal switch. It moves when the customer asks for the change, and back if that fails. */
export const subscriptionSwitchReducer = createReducer<boolean | null>(null, builder =>
  builder
    .addCase(setCurrentSubscription, (_, { subscription }) => subscription.renewalStatus === 'ON')
    .addMatcher(isAnyOf(switchModeRequest, switchModeFailure), isOn => !isOn),
);
