import { call, put } from 'typed-redux-saga';

import { onEvery } from '@/services/store';

import { clearContinueActivationCheckpoint, setContinueActivationCheckpoint } from './actions';
import { ContinueActivationStorage } from './ContinueActivationStorage';

export function* clearContinueActivationCheckpointSaga() {
  yield* call(ContinueActivationStorage.clear);
  yield* put(setContinueActivationCheckpoint(null));
}

export function* continueActivationSaga() {
  yield* onEvery(clearContinueActivationCheckpoint, clearContinueActivationCheckpointSaga);
}
