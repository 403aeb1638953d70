import { authReducer, customerReducer } from '@/features/account/state';
import { dashboardReducer } from '@/features/dashboard/state';
import { localizationReducer } from '@/i18n';
import { themeReducer } from '@/kit/theme/themeSlice';
import { eventsReducer } from '@/services/events';
import { formReducer } from '@/services/forms';
import { loadingStatusReducer } from '@/services/loadingStatus';

/** Every root key with its reducer. A key whose feature isn't built yet holds null and is skipped. */
export const slices = {
  auth: authReducer,
  availableOptions: null,
  bonuses: null,
  continueActivation: null,
  customer: customerReducer,
  form: formReducer,
  international: null,
  localization: localizationReducer,
  newOffer: null,
  nextPlan: null,
  notifications: null,
  payment: null,
  phoneLinesEditing: null,
  plans: null,
  signUp: null,
  subscription: null,
  subscriptionSwitch: null,
  theme: themeReducer,
  events: eventsReducer,
  timeline: null,
  topUps: null,
  usage: null,
  voucher: null,
  loadingStatus: loadingStatusReducer,
  subscriptions: null,
  dashboard: dashboardReducer,
  deliveryResources: null,
  yourOrders: null,
  selectPayment: null,
  loyalty: null,
  manageLines: null,
  helpCenter: null,
};

/** Saved on the device, and kept when the customer's data are reset. */
export const keptSlices: readonly (keyof typeof slices)[] = ['localization', 'theme', 'events', 'yourOrders'];
