import { call, put, select, type SagaGenerator } from 'typed-redux-saga';

import { fetchCustomerSaga } from '@/features/account/state';
import { handleGodfatherValidityErrors, setActivationNotFirstSubscription } from '@/features/loyalty/state';
import { portabilityCharacteristicsSelector } from '@/features/ordering/state';
import { askForPayment } from '@/features/payments/state';
import { t } from '@/i18n';
import { Toast } from '@/services/toast';

import { ContinueActivationStorage } from '../continueActivation/ContinueActivationStorage';
import { acceptFreeESim } from '../simCardScan/saga';
import { openActivationPage } from './router';

/** "told": the customer has been told what to do next. "failed": she can try again on the checkout. */
type Verdict = 'told' | 'failed' | 'tryAgain';

function* chooseAnotherNumber() {
  Toast.showError(t('SignUp.ChooseNumber.numberNotAvailable'));
  const key = (yield* select(portabilityCharacteristicsSelector)) ? 'keep_number' : 'phone_number';
  yield* call(() => ContinueActivationStorage.setItem(key, null));
  openActivationPage('chooseNumberDuringActivate', { cannotGoBack: true });
}

function* refuseOtherwise(codes: readonly string[]) {
  yield* call(handleGodfatherValidityErrors, codes);
  if (!codes.includes('NOT_FIRST_SUBSCRIPTION')) throw new Error(codes.join(', '));
  Toast.showMessage(t('SignUp.ConfirmPlan.referralPromotion.invalid.notEligibleActivationBonus'), t('toaster.note'));
  yield* put(setActivationNotFirstSubscription(true));
}

/** Handles the codes with which the platform refused an activation. Throws if there is no text for any of them. */
export function* handleRefusal(codes: readonly string[], mayTryAgain: boolean): SagaGenerator<Verdict> {
  const [first = ''] = codes;

  if (yield* askForPayment(codes)) return 'told';
  if (codes.includes('MSISDN_NOT_AVAILABLE')) {
    yield* chooseAnotherNumber();
    return 'told';
  }
  if (codes.includes('PASSWORD_STRENGTH_TOO_LOW')) {
    Toast.showError(t('error.passwordStrengthLow'));
    return 'told';
  }
  if (codes.includes('ESIM_NOT_AVAILABLE') && mayTryAgain) {
    if (yield* acceptFreeESim()) return 'tryAgain';
    Toast.showError(t('error.noESim'));
    return 'failed';
  }
  if (first.includes('EXPIRED_OFFER')) {
    Toast.showError(t('SignUp.ConfirmPlan.expiredOffer'));
    return 'failed';
  }
  if (first.includes('VALIDATED_IDENTIFICATION_NOT_FOUND')) {
    openActivationPage('idvVerificationFailed', { cannotGoBack: true });
    return 'told';
  }
  if (first.includes('NO_INDIVIDUAL_IDENTIFICATION') && mayTryAgain) {
    Toast.showError('Missing Identification. retrying...');
    yield* call(fetchCustomerSaga);
    return 'tryAgain';
  }
  yield* refuseOtherwise(codes);
  return 'failed';
}
