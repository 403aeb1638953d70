import { customerSaga, passwordsSaga, sessionSaga } from '@/features/account/state';
import { continueActivationSaga, customerDuringActivateSaga } from '@/features/activation/state';
import { dashboardSaga, subscriptionsSaga, timelineSaga, usageSaga } from '@/features/dashboard/state';
import { helpCenterSaga, notificationSaga } from '@/features/help/state';
import {
  deliveryResourceSaga,
  getDeliveryResources,
  manageLinesSaga,
  phoneLinesEditingSaga,
} from '@/features/lines/state';
import { bonusesSaga, checkLoyaltyBalanceSaga, loyaltySaga, promotionSaga } from '@/features/loyalty/state';
import { signUpSaga } from '@/features/ordering/state';
import { availableOptionSaga, newOfferSaga, planSaga, subscriptionSaga } from '@/features/plans/state';
import { internationalSaga, topUpsSaga, voucherSaga } from '@/features/topup/state';
import { selectPaymentSaga, walletSaga } from '@/features/payments/state';
import { eventsSaga } from '@/services/events';

import { navigationSaga } from '../navigation/navigationSaga';
import { loginSaga } from '../routing/loginSaga';
import { localizationSaga } from '../updateLocaleSaga';

/** Every watcher, in the order in which they get an action. */
export const watchers = {
  signUpSaga,
  planSaga,
  availableOptionSaga,
  loginSaga,
  sessionSaga,
  passwordsSaga,
  navigationSaga,
  customerSaga,
  customerDuringActivateSaga,
  subscriptionsSaga,
  deliveryResourceSaga,
  subscriptionSaga,
  notificationSaga,
  dashboardSaga: () => dashboardSaga([getDeliveryResources, checkLoyaltyBalanceSaga]),
  walletSaga,
  internationalSaga,
  topUpsSaga,
  usageSaga,
  timelineSaga,
  manageLinesSaga,
  phoneLinesEditingSaga,
  newOfferSaga,
  bonusesSaga,
  promotionSaga,
  localizationSaga,
  selectPaymentSaga,
  loyaltySaga,
  helpCenterSaga,
  continueActivationSaga,
  voucherSaga,
  eventsSaga,
};
