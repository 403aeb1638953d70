/*
 * Collects the watchers of the features and services into the table that `createAppStore` hands to
 * the store, where `rootSaga` runs each in its own restarting loop. Most are listed as they are,
 * and two are wrapped to receive work from other features.
 */
import { accountSaga } from '@/features/account/state';
import { activateSimCall, activationSaga } from '@/features/activation/state';
import { dashboardSaga } from '@/features/dashboard/state';
import { helpSaga } from '@/features/help/state';
import { getDeliveryResources, linesSaga } from '@/features/lines/state';
import { checkLoyaltyBalanceSaga, loyaltySaga } from '@/features/loyalty/state';
import { orderingSaga } from '@/features/ordering/state';
import { paymentsSaga } from '@/features/payments/state';
import { changePlanPromo, plansSaga } from '@/features/plans/state';
import { topUpPromoCheck, topupSaga } from '@/features/topup/state';
import { eventsSaga } from '@/services/events';

import { navigationSaga } from '../navigation/navigationSaga';
import { loginSaga } from '../routing/loginSaga';
import { localizationSaga } from '../updateLocaleSaga';

/** All features' watchers. Earlier features can't import later ones, so they get what they need from them here. */
export const watchers = {
  loginSaga,
  navigationSaga,
  localizationSaga,
  eventsSaga,
  accountSaga,
  // The wrapper makes a new generator on each call, which a restart needs, as a failed generator
  // can't run again.
  dashboardSaga: () => dashboardSaga([getDeliveryResources, () => checkLoyaltyBalanceSaga({ silent: true })]),
  linesSaga,
  loyaltySaga: () => loyaltySaga({ topUp: topUpPromoCheck, changePlan: changePlanPromo, activateSim: activateSimCall }),
  paymentsSaga,
  plansSaga,
  topupSaga,
  orderingSaga,
  activationSaga,
  helpSaga,
};
