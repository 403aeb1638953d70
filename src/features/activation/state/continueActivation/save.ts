import { call, select } from 'typed-redux-saga';

import { customerExternalIdSelector, identificationProcessStartTimestamp } from '@/features/account/state';
import { currentSubscriptionSelector } from '@/features/dashboard/state';
import { isEsimSelector, nextActionAfterSwapSIM, SIMSerialNumberSelector } from '@/features/lines/state';
import { promotionCodeSelector } from '@/features/loyalty/state';
import {
  choosenPhoneNumberOuidSelector,
  chosenPhoneNumberSelector,
  phoneNumbersSelector,
} from '@/features/ordering/state';
import { newOfferSelector } from '@/features/plans/state';
import type { RootState } from '@/services/store';

import { isActivating } from '../activation/activateSimSaga';
import { nextPageAfterIdResubmission } from '../identifications/selectors';
import { CHECKPOINTS, type ActivationCheckpoint, type saveContinueActivationCheckpoint } from './actions';
import { saveEntries, type CheckpointEntries } from './checkpointStore';

function numberEntries(state: RootState): CheckpointEntries {
  const ouid = choosenPhoneNumberOuidSelector(state);
  const phoneNumber = chosenPhoneNumberSelector(state);
  if (ouid === undefined) return { keep_number: phoneNumber ?? null, phone_number: null };
  // The replay finds the digits in this list. If the wheel shows other numbers by now, save only the chosen one.
  const shown = phoneNumbersSelector(state);
  const offered = shown.some(number => number.ouid === ouid) ? shown : [{ ouid, phoneNumber }];
  return { keep_number: null, phone_number: ouid, phone_number_entities: offered };
}

/** The customer to whom the activation belongs, and when the platform began to process her identity. */
const ownerEntries = (state: RootState): CheckpointEntries => ({
  external_id: customerExternalIdSelector(state) ?? null,
  identification_timestamp: identificationProcessStartTimestamp(state),
});

/** Lets the wait after the identity check go on after a restart, even if the activation itself isn't saved. */
export function* saveIdentificationTimestamp() {
  yield* call(saveEntries, yield* select(ownerEntries));
}

const entriesOfStep: Record<ActivationCheckpoint, (state: RootState) => CheckpointEntries> = {
  step1: state => ({
    ...ownerEntries(state),
    // The platform doesn't reserve an eSIM, so the replay takes a new one.
    ...(isEsimSelector(state)
      ? { simcard_type: 'e_simcard' }
      : { simcard_type: 'physical_simcard', simcard_serial_number: SIMSerialNumberSelector(state) }),
  }),
  step2: state => ({ selected_subscription: newOfferSelector(state) }),
  step3: numberEntries,
  step4: state => ({ activation_code: promotionCodeSelector(state) || null }),
};

/** Only these activations are saved: a replay would turn an ordered line or a swap into a new line. */
const isNewLineInTheMaking = (state: RootState) =>
  !!SIMSerialNumberSelector(state) &&
  !currentSubscriptionSelector(state) &&
  nextActionAfterSwapSIM(state) !== 'swapSim' &&
  nextPageAfterIdResubmission(state) !== 'swapSim' &&
  !isActivating(state);

/** Saves this step and all steps before it. */
export function* saveContinueActivationCheckpointSaga({ step }: ReturnType<typeof saveContinueActivationCheckpoint>) {
  const state = yield* select((whole: RootState) => whole);
  if (!isNewLineInTheMaking(state)) return;
  const steps = CHECKPOINTS.slice(0, CHECKPOINTS.indexOf(step) + 1);
  const entries = steps.reduce((all, done) => ({ ...all, ...entriesOfStep[done](state) }), {});
  yield* call(saveEntries, { ...entries, last_checkpoint: step });
}
