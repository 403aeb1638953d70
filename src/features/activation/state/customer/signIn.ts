import { call, put, select } from 'typed-redux-saga';

import { loginForm, type loginDuringActivate } from '@/features/account/state';
import { setRoadshowActivation, subscriptionsToActivateWithPlanSelector } from '@/features/dashboard/state';
import { SIMSerialNumberSelector } from '@/features/lines/state';
import { checkLoyaltyBalanceSaga } from '@/features/loyalty/state';
import { signIn } from '@/features/ordering/state';
import { HandleErrorService } from '@/services/errors';
import { setSubmitErrors } from '@/services/forms';
import { pageInFront, resetToDashboard } from '@/services/navigation';
import { whileLoading } from '@/services/store';

import { goToNextActivationPageSaga } from '../activation/router';
import { getCustomerOfferSaga } from './offer';

function* continueActivating(page: ReturnType<typeof pageInFront>) {
  yield* call(getCustomerOfferSaga);
  const ordered = yield* select(subscriptionsToActivateWithPlanSelector, false);
  const mustChooseLine = ordered.length > 0 && (yield* select(SIMSerialNumberSelector)) !== '';
  if (!mustChooseLine) yield* call(checkLoyaltyBalanceSaga);
  if (page.isLeft()) return;

  if (mustChooseLine) {
    // The dashboard asks which of the ordered lines the SIM is for.
    yield* put(resetToDashboard());
    yield* put(setRoadshowActivation(true));
  } else {
    yield* goToNextActivationPageSaga({ replaceRoute: true, choosePlanFirst: true, caller: 'loginDuringActivate' });
  }
}

export function* loginDuringActivateSaga({ payload }: ReturnType<typeof loginDuringActivate>) {
  const page = pageInFront();
  yield* whileLoading('loginDuringActivate', function* () {
    if (!(yield* signIn(payload))) return;
    try {
      yield* continueActivating(page);
    } catch (error) {
      yield* put(setSubmitErrors(loginForm, { error: HandleErrorService.getErrorMessage(error) }));
    }
  });
}
