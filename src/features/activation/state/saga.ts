import { untilPageIsLeft } from '@/services/navigation';
import { onEvery } from '@/services/store';

import {
  activateSim,
  confirmSubscriptionDuringActivate,
  confirmSubscriptionSelectionDuringActivate,
  goToNextActivationPage,
  installEsim,
} from './activation/actions';
import { activateSimSaga } from './activation/activateSimSaga';
import { installEsimSaga, openEsimInstallation, openEsimInstallationSaga } from './activation/installEsimSaga';
import {
  confirmSubscriptionDuringActivateSaga,
  confirmSubscriptionSelectionDuringActivateSaga,
} from './activation/line';
import { goToNextActivationPageSaga } from './activation/router';
import { startActivation, startActivationSaga } from './activation/startActivation';
import { continueActivationSaga } from './continueActivation/saga';
import { customerDuringActivateSaga } from './customer/saga';
import { simCardSaga } from './simCardScan/saga';

export function* activationSaga() {
  yield* onEvery(startActivation, startActivationSaga);
  yield* onEvery(activateSim, activateSimSaga);
  yield* onEvery(installEsim, installEsimSaga);
  yield* onEvery(openEsimInstallation, openEsimInstallationSaga);
  yield* onEvery(goToNextActivationPage, () => goToNextActivationPageSaga());
  yield* onEvery(confirmSubscriptionSelectionDuringActivate, () =>
    untilPageIsLeft(confirmSubscriptionSelectionDuringActivateSaga),
  );
  yield* onEvery(confirmSubscriptionDuringActivate, () => untilPageIsLeft(confirmSubscriptionDuringActivateSaga));
  yield* simCardSaga();
  yield* customerDuringActivateSaga();
  yield* continueActivationSaga();
}
