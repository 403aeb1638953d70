import { call, put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { dialog } from '@/device/phone/dialog';
import { getDeviceUniqueId } from '@/device/phone/identity';
import { orderUuidSelector, ownerIdSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { velmora } from '@/platform';
import { whileLoading, type RootState } from '@/services/store';
import { Toast } from '@/services/toast';

import { fetchReferralBonuses } from '../bonuses/actions';
import { attempt, fetchActivationBonusSaga, fetchReferralBonusesSaga } from '../bonuses/saga';
import { activationBonusAmountSelector } from '../bonuses/selectors';
import {
  setActivationBonusValidity,
  setActivationNotFirstSubscription,
  setGodfatherExternalId,
  setGodfatherValidity,
  setPromotion,
  verifyGodfather,
} from './actions';
import { keepInvitation, keptInvitationSelector } from './invitation';
import {
  godfatherExternalIdSelector,
  promotionSelector,
  shouldBenefitFromActivationBonusSelector,
  shouldShowGodfatherSelector,
  verdictOnInvitationSelector,
} from './selectors';

const SAME_IDENTITY = 'GODFATHER_GODCHILD_NRIC';
const HAS_A_LINE = 'NOT_FIRST_SUBSCRIPTION';

const isSelfReferral = (code: string) => code === 'SUBSCRIBER_AS_REFERRER' || code === SAME_IDENTITY;
const isAboutGodfather = (code: string) => code.includes('GODFATHER');

const isGodfatherError = (codes: readonly string[]) =>
  codes.some(code => isSelfReferral(code) || isAboutGodfather(code) || code === HAS_A_LINE);

/** Stores the verdict if one of the platform's error codes refuses the referral. Returns true if none does. */
export function* handleGodfatherValidityErrors(codes: readonly string[]) {
  if (!isGodfatherError(codes)) return true;

  if (codes.some(isSelfReferral)) {
    yield* put(setGodfatherValidity(false, t('SignUp.ConfirmPlan.referralPromotion.invalid.notYourself')));
    if (codes.includes(SAME_IDENTITY)) yield* put(setActivationBonusValidity(false));
  } else if (codes.some(isAboutGodfather)) {
    Toast.showError(t('SignUp.FriendInvitation.invalid'));
    yield* put(setGodfatherValidity(false));
  } else {
    yield* put(setGodfatherValidity(false, t('SignUp.ConfirmPlan.referralPromotion.invalid.notFirstSubscription')));
  }
  return false;
}

/** Returns what links a held sign-up order to this device and to the order in progress. */
function* signUpCheck() {
  return { tag: yield* call(getDeviceUniqueId), orderUuid: yield* select(orderUuidSelector) };
}

function* verifyGodfatherAndGetResponse(referralCode: string) {
  const answer = yield* call([velmora, 'validateGodfather'], { referralCode, ...(yield* signUpCheck()) });
  if (!answer?.errorCodeList) throw new Error('no response or error code list');
  return { ...answer, errorCodeList: answer.errorCodeList };
}

function* verifyGodfatherSaga({ payload: { godfatherExternalId: code } }: ReturnType<typeof verifyGodfather>) {
  yield* attempt('verifyGodfather', function* () {
    const { errorCodeList } = yield* verifyGodfatherAndGetResponse(code);
    yield* put(setGodfatherExternalId(code));
    if (!(yield* handleGodfatherValidityErrors(errorCodeList))) return;

    yield* put(setGodfatherValidity(true));
    yield* put(fetchReferralBonuses());
  });
}

/** Keeps the invitation for the signed-in customer, or else for the next customer who signs in. */
function* keepInvitationSaga(code: string) {
  yield* put(keepInvitation(code, yield* select(ownerIdSelector)));
}

/** Checks an invitation that the customer has opened. If its code is valid, she has accepted it. */
export function* openInvitationSaga(action: ReturnType<typeof verifyGodfather>) {
  const code = action.payload.godfatherExternalId;
  // Keep the first invitation before its verdict is known. If the customer begins an activation meanwhile, that cancels
  // this check, and the checkout asks again.
  const isFirst = !(yield* select(keptInvitationSelector));
  if (isFirst) yield* keepInvitationSaga(code);
  yield* verifyGodfatherSaga(action);
  if (yield* select(verdictOnInvitationSelector, code)) yield* keepInvitationSaga(code);
  else if (isFirst) yield* put(keepInvitation(null));
}

export function* forgetRefusedInvitationSaga() {
  const code = yield* select(keptInvitationSelector);
  if (code && (yield* select(verdictOnInvitationSelector, code)) === false) yield* put(keepInvitation(null));
}

export function* verifyBonusesSaga() {
  yield* whileLoading('verifyBonuses', function* () {
    const code = yield* select(godfatherExternalIdSelector);
    if (code && !(yield* fetchReferralBonusesSaga()).error) yield* verifyGodfatherSaga(verifyGodfather(code));

    const { error } = yield* fetchActivationBonusSaga();
    yield* put(setActivationNotFirstSubscription(false));
    if (error || !(yield* select(activationBonusAmountSelector))) return;

    const answer = yield* call([velmora, 'validateActivationBonus'], yield* signUpCheck());
    const isOpen = answer?.errorCodeList?.every(refusal => !refusal.includes(HAS_A_LINE)) ?? false;
    yield* put(setActivationBonusValidity(isOpen));
  });
}

/** Asks the customer whether the referral code may replace her current benefit. */
async function verifyReferralCodeAlert() {
  const accept = t('SignUp.ConfirmPlan.promotionCode.ok');
  const pressed = await dialog.show({
    title: t('SignUp.ConfirmPlan.promotionCode.confirmPromoReferral'),
    // An iPhone's alert closes only by a button.
    buttons: platform.os === 'ios' ? [t('SignUp.ConfirmPlan.promotionCode.cancel'), accept] : [accept],
    isDismissable: true,
  });
  return pressed === accept;
}

const wouldReplaceABenefit = (state: RootState) =>
  shouldShowGodfatherSelector(state) ||
  (AppConfig.arePromotionCodeAndActivationBonusIncompatible && shouldBenefitFromActivationBonusSelector(state)) ||
  promotionSelector(state) !== null;

/** Applies a referral code, or returns the error code with which the platform has refused it. */
export function* verifyAndSetReferralCode(code: string) {
  const { errorCodeList } = yield* verifyGodfatherAndGetResponse(code);
  if (isGodfatherError(errorCodeList)) return errorCodeList[0];
  if ((yield* select(wouldReplaceABenefit)) && !(yield* call(verifyReferralCodeAlert))) return;

  yield* put(setGodfatherExternalId(code));
  yield* put(setGodfatherValidity(true));
  yield* keepInvitationSaga(code);
  yield* put(fetchReferralBonuses());
  yield* put(setPromotion(null));
}
