import { call, put, select } from 'typed-redux-saga';

import {
  customerExternalIdSelector,
  identificationProcessStartTimestamp,
  setIdentificationTimestamp,
} from '@/features/account/state';
import { HandleErrorService } from '@/services/errors';
import { isLoadingSelector } from '@/services/loadingStatus';
import { numberOrNone } from '@/services/records';
import { onEvery, resetCustomerData, whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { openActivationPage } from '../activation/router';
import { startActivation } from '../activation/startActivation';
import {
  CHECKPOINTS,
  clearContinueActivationCheckpoint,
  continueActivationCheckpoint,
  restoreLastCheckpoint,
  saveContinueActivationCheckpoint,
  setContinueActivationCheckpoint,
} from './actions';
import { checkpointQueue } from './checkpointStore';
import { ContinueActivationStorage } from './ContinueActivationStorage';
import { replay, SimRefused } from './replay';
import { saveContinueActivationCheckpointSaga } from './save';
import { lastCheckpointSelector } from './selectors';

function* clearContinueActivationCheckpointSaga() {
  yield* call(() => checkpointQueue.add(ContinueActivationStorage.clear));
  yield* put(setContinueActivationCheckpoint(null));
}

/** Returns this customer's checkpoint. Removes the one that another customer has left on the phone. */
async function checkpointOf(externalId: string | undefined) {
  if (!externalId || externalId !== (await ContinueActivationStorage.getItem('external_id'))) {
    await ContinueActivationStorage.clear();
    return {};
  }
  const stored = await ContinueActivationStorage.getItem('last_checkpoint');
  return {
    step: CHECKPOINTS.find(step => step === stored),
    checkedAt: numberOrNone(await ContinueActivationStorage.getItem('identification_timestamp')),
  };
}

function* restoreLastCheckpointSaga() {
  const externalId = yield* select(customerExternalIdSelector);
  try {
    const { step, checkedAt } = yield* call(() => checkpointQueue.add(() => checkpointOf(externalId)));
    yield* put(setContinueActivationCheckpoint(step ?? null));
    // A time in the store is newer than the saved one.
    const isKnown = (yield* select(identificationProcessStartTimestamp)) !== null;
    if (checkedAt && !isKnown) yield* put(setIdentificationTimestamp(checkedAt));
  } catch (error) {
    console.info('The activation checkpoint was not read', error);
  }
}

function* continueActivationCheckpointSaga() {
  if (yield* select(isLoadingSelector, 'continueActivation')) return;
  yield* whileLoading('continueActivation', function* () {
    yield* restoreLastCheckpointSaga();
    const checkpoint = yield* select(lastCheckpointSelector);
    try {
      const page = checkpoint && (yield* replay(checkpoint));
      if (page) openActivationPage(page, { cannotGoBack: true });
    } catch (error) {
      // The checkpoint stays for another try, unless its SIM can't be used or its data can't be read.
      if (error instanceof SimRefused) Toast.showError(error.message);
      else HandleErrorService.showToastError(error);
      if (!(error instanceof SimRefused || error instanceof SyntaxError)) return;
      yield* clearContinueActivationCheckpointSaga();
      yield* put(startActivation({ purpose: 'newLine' }, { hasCard: error instanceof SimRefused }));
    }
  });
}

export function* continueActivationSaga() {
  yield* onEvery(continueActivationCheckpoint, continueActivationCheckpointSaga);
  yield* onEvery(clearContinueActivationCheckpoint, clearContinueActivationCheckpointSaga);
  yield* onEvery(resetCustomerData, clearContinueActivationCheckpointSaga, { survivesReset: true });
  yield* onEvery(saveContinueActivationCheckpoint, saveContinueActivationCheckpointSaga);
  yield* onEvery(restoreLastCheckpoint, restoreLastCheckpointSaga);
}
