import { loginSaga } from '@/features/account/state';
import { continueActivationSaga, customerSaga } from '@/features/activation/state';
import { eventsSaga } from '@/services/events';

import { navigationSaga } from '../navigation/navigationSaga';
import { localizationSaga } from '../updateLocaleSaga';

/** Every watcher, in the order in which they get an action. One whose feature isn't built yet is null and skipped. */
export const watchers = {
  signUpSaga: null,
  planSaga: null,
  availableOptionSaga: null,
  loginSaga,
  navigationSaga,
  customerSaga,
  subscriptionsSaga: null,
  deliveryResourceSaga: null,
  subscriptionSaga: null,
  notificationSaga: null,
  dashboardSaga: null,
  walletSaga: null,
  internationalSaga: null,
  topUpsSaga: null,
  usageSaga: null,
  manageLinesSaga: null,
  newOfferSaga: null,
  bonusesSaga: null,
  localizationSaga,
  selectPaymentSaga: null,
  loyaltySaga: null,
  helpCenterSaga: null,
  continueActivationSaga,
  voucherSaga: null,
  eventsSaga,
};
