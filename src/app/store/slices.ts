/*
 * Gathers the reducers of the features and services into one table, whose keys become the names of
 * the parts of the state. The same table gives the state its type, because the store's index
 * derives `RootState` from it, so a reducer added here is typed wherever the state is read. A
 * second list names the slices that outlive both a reset and a restart. Its type accepts nothing
 * but keys of the table, so a misspelt or removed name there fails to compile.
 */
import { authReducer, customerReducer } from '@/features/account/state';
import { continueActivationReducer } from '@/features/activation/state';
import {
  dashboardReducer,
  ordersReducer,
  subscriptionsReducer,
  timelineReducer,
  usageReducer,
} from '@/features/dashboard/state';
import { helpCenterReducer, notificationsReducer } from '@/features/help/state';
import {
  deliveryResourcesReducer,
  manageLinesReducer,
  phoneLinesEditingReducer,
  yourOrdersReducer,
} from '@/features/lines/state';
import { bonusesReducer, invitationReducer, loyaltyReducer } from '@/features/loyalty/state';
import { paymentReducer, selectPaymentReducer } from '@/features/payments/state';
import {
  availableOptionsReducer,
  newOfferReducer,
  nextPlanReducer,
  plansReducer,
  subscriptionReducer,
  subscriptionSwitchReducer,
} from '@/features/plans/state';
import { internationalReducer, topUpsReducer, voucherReducer } from '@/features/topup/state';
import { localizationReducer } from '@/i18n';
import { themeReducer } from '@/kit/theme/themeSlice';
import { eventsReducer } from '@/services/events';
import { formReducer } from '@/services/forms';
import { loadingStatusReducer } from '@/services/loadingStatus';

import { signUpReducer } from './signUp';

/**
 * Selectors and the stored record go by these keys, not by the reducers' names. Renaming a kept
 * slice therefore leaves its stored value behind under the old key. A slice missing from
 * `keptSlices` falls back to its initial state on a reset, so decide that for each new entry.
 */
export const slices = {
  auth: authReducer,
  availableOptions: availableOptionsReducer,
  bonuses: bonusesReducer,
  continueActivation: continueActivationReducer,
  customer: customerReducer,
  form: formReducer,
  international: internationalReducer,
  invitation: invitationReducer,
  localization: localizationReducer,
  newOffer: newOfferReducer,
  nextPlan: nextPlanReducer,
  notifications: notificationsReducer,
  payment: paymentReducer,
  phoneLinesEditing: phoneLinesEditingReducer,
  plans: plansReducer,
  signUp: signUpReducer,
  subscription: subscriptionReducer,
  subscriptionSwitch: subscriptionSwitchReducer,
  theme: themeReducer,
  events: eventsReducer,
  timeline: timelineReducer,
  topUps: topUpsReducer,
  usage: usageReducer,
  voucher: voucherReducer,
  loadingStatus: loadingStatusReducer,
  subscriptions: subscriptionsReducer,
  dashboard: dashboardReducer,
  orders: ordersReducer,
  deliveryResources: deliveryResourcesReducer,
  yourOrders: yourOrdersReducer,
  selectPayment: selectPaymentReducer,
  loyalty: loyaltyReducer,
  manageLines: manageLinesReducer,
  helpCenter: helpCenterReducer,
};

/** Stored on the device, and kept when the customer's data is reset. */
export const keptSlices: readonly (keyof typeof slices)[] = [
  'localization',
  'theme',
  'events',
  'yourOrders',
  'orders',
  'invitation',
];
