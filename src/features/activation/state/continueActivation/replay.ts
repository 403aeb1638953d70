import type { Effect } from 'redux-saga/effects';
import { call, put, select, take } from 'typed-redux-saga';

import { isIndividualValidSelector } from '@/features/account/state';
import { getAllOption } from '@/features/dashboard/state';
import { setNextActionSwapSim } from '@/features/lines/state';
import { verifyPromotionCode } from '@/features/loyalty/state';
import {
  setKeptPhoneNumber,
  setPickedPhoneNumber,
  setSignUpRequiredVerification,
  showNewPhoneNumbers,
  storePhoneNumbers,
} from '@/features/ordering/state';
import { setNewOffer, type NewOffer } from '@/features/plans/state';
import { t } from '@/i18n';
import type { FreeNumber } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { isLoadingSelector, setLoading } from '@/services/loadingStatus';
import type { RouteName } from '@/services/navigation';
import { isRecord, textOrNone } from '@/services/records';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { deselectCurrentLine, prepareOffer } from '../activation/line';
import { acceptFreeESim, acceptSimCard } from '../simCardScan/saga';
import type { ActivationCheckpoint } from './actions';
import { ContinueActivationStorage, type CheckpointKey } from './ContinueActivationStorage';

const read = (key: CheckpointKey) => call(() => ContinueActivationStorage.getItem(key));

/** The saved SIM can't be activated any more, so the checkpoint is useless. */
export class SimRefused extends Error {}

function* physicalSimcardInit() {
  const iccid = textOrNone(yield* read('simcard_serial_number'));
  if (!iccid) throw new SimRefused(t('SignUp.SIMCardManual.numberDoesNotExist'));
  let refusal: string | undefined;
  try {
    refusal = yield* acceptSimCard(iccid);
  } catch (error) {
    trackAnalyticsEvent('iccid_scan_fail');
    throw error;
  }
  if (refusal) throw new SimRefused(refusal);
  trackAnalyticsEvent('iccid_scan_success');
  return true;
}

function* eSimCardInit() {
  const iccid = yield* acceptFreeESim();
  if (iccid) trackAnalyticsEvent('esim_selected');
  else Toast.showError(t('error.noESim'));
  return Boolean(iccid);
}

/** Returns whether the activation has a SIM now. */
function* replaySim() {
  const isHeld =
    (yield* read('simcard_type')) === 'e_simcard'
      ? yield* whileLoading('confirmESimNumber', eSimCardInit)
      : yield* whileLoading('confirmSimCardNumber', physicalSimcardInit);
  if (!isHeld) return false;

  yield* put(setNextActionSwapSim('selectSubscription'));
  // At the end of its load, the dashboard selects a line and replaces the customer. So wait for that first.
  while (yield* select(isLoadingSelector, 'dashboard')) yield* take(setLoading.type);
  yield* deselectCurrentLine();
  yield* prepareOffer();
  return true;
}

// The app has written these records itself, so a rough check is enough.
const isOffer = (value: unknown): value is NewOffer =>
  isRecord(value) && Array.isArray(value.options) && (value.price === 0 || isRecord(value.price));
const isFreeNumber = (value: unknown): value is FreeNumber => isRecord(value) && 'ouid' in value;

/** Returns whether an offer was saved. */
function* replayOffer() {
  const offer = yield* read('selected_subscription');
  if (!isOffer(offer)) return false;
  yield* put(setNewOffer(offer));
  yield* call(getAllOption);
  return true;
}

/** Returns whether a number is chosen now. If the platform has refused the number as taken, null was saved instead. */
function* replayNumber() {
  const kept = textOrNone(yield* read('keep_number'));
  if (kept) {
    yield* put(setKeptPhoneNumber(kept));
    return true;
  }
  const stored = yield* read('phone_number_entities');
  const offered = Array.isArray(stored) ? stored.filter(isFreeNumber) : [];
  const ouid = yield* read('phone_number');
  const picked = offered.find(number => number.ouid === ouid);
  if (!picked) return false;
  yield* put(storePhoneNumbers(offered));
  yield* put(showNewPhoneNumbers());
  yield* put(setPickedPhoneNumber(picked.ouid, picked.phoneNumber));
  return true;
}

function* replayCode() {
  const code = textOrNone(yield* read('activation_code'));
  if (code) yield* put(verifyPromotionCode(code));
}

/** Restores the saved steps, and returns the page on which the customer goes on. */
export function* replay(checkpoint: ActivationCheckpoint): Generator<Effect, RouteName | undefined> {
  if (!(yield* replaySim())) return undefined;
  const isIdentified = yield* select(isIndividualValidSelector);
  yield* put(setSignUpRequiredVerification(!isIdentified));
  if (checkpoint === 'step1' || !(yield* replayOffer())) return 'recommendedPlanDuringActivate';

  if (checkpoint === 'step2' || !(yield* replayNumber())) return 'chooseNumberDuringActivate';
  if (checkpoint === 'step3' && !isIdentified) return 'identityRequirements';

  if (checkpoint === 'step4') yield* replayCode();
  return 'confirmPlanDuringActivate';
}
