import { call, delay, fork, put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import {
  customerOuidSelector,
  customerSelector,
  hasIdentificationSelector,
  setIdentificationTimestamp,
  setSelfieCheckStatus,
  type submitSelfie,
} from '@/features/account/state';
import { t } from '@/i18n';
import { isRefused, platformNow, velmora, type VlmrFile } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { dropFromWayBack, isOn, navigate, pageOfWork, untilPageIsLeft, type RouteName } from '@/services/navigation';
import { showEnd } from '@/services/showEnd';
import { whileLoading, type RootState } from '@/services/store';

import { saveIdentificationTimestamp } from '../continueActivation/save';
import { closeIdentityCheck, setSelfieIdentification, type IdResubmissionNextAction } from './actions';
import { documentName, selfieName, selfieRecord, STAND_IN_PICTURE } from './files';
import {
  identificationDocumentSelector,
  identificationsSelector,
  identificationTimestampSelector,
  identificationUuidSelector,
  initialCustomerSelector,
  nextPageAfterIdResubmission,
} from './selectors';

const PAUSE_BEFORE_VERDICT = 100;

const PAGES_OF_THE_CHECK: readonly RouteName[] = [
  'identityRequirements',
  'identityRequirementsSimSwap',
  'passportCheck',
  'passportCheckFailed',
  'confirmPersonalInfo',
  'billingAddress',
  'selfieCheck',
  'selfieCheckFailed',
];

const isSamePerson = ({ confidence, probability }: NonNullable<VlmrFile['characteristics']>) =>
  Number(confidence) > 75 && Number(probability) > 0.5;

/** The check that the document has opened. */
function* openCheck() {
  const customerOuid = yield* select(customerOuidSelector);
  const sandboxUuid = yield* select(identificationUuidSelector);
  const timestamp = yield* select(identificationTimestampSelector);
  if (!customerOuid || !sandboxUuid || timestamp === null) throw new Error('No identity check is open');
  return { customerOuid, sandboxUuid, timestamp };
}

/** A new scan proves who a known customer is. It doesn't change their record. */
const customerToSend = (state: RootState) =>
  nextPageAfterIdResubmission(state) || hasIdentificationSelector(state)
    ? initialCustomerSelector(state)
    : customerSelector(state);

/** A resubmission has a wait of its own. */
function pageAfterCheck(resubmission: IdResubmissionNextAction): RouteName {
  if (!resubmission) return 'confirmPlanDuringActivate';
  return resubmission === 'swapSim' ? 'idVerificationInProgressDuringSimSwap' : 'idVerificationInProgress';
}

function* goOnValidated(page: ReturnType<typeof pageOfWork>) {
  yield* put(setIdentificationTimestamp(platformNow()));
  const resubmission = yield* select(nextPageAfterIdResubmission);
  if (!resubmission) {
    yield* fork(saveIdentificationTimestamp);
    yield* put(setSelfieCheckStatus('success'));
  }
  showEnd({
    // None of the check's pages leads on any more: their sandbox is closed.
    page: { isLeft: () => page.isLeft() && !isOn(...PAGES_OF_THE_CHECK) },
    open() {
      navigate(pageAfterCheck(resubmission));
      dropFromWayBack(PAGES_OF_THE_CHECK);
    },
    done: t('SignUp.SelfieCheck.passed'),
  });
}

/**
 * Whether the platform has taken the check's document, although no answer said so. It numbers each one that it takes.
 * Nothing where that can't be read.
 */
function* isDocumentTaken() {
  const sent = yield* select(identificationDocumentSelector);
  const before = (yield* select(initialCustomerSelector))?.individual?.identifications ?? [];
  try {
    const { individual } = yield* call([velmora, 'getCustomer']);
    return (individual?.identifications ?? []).some(
      ({ ouid, identificationId }) =>
        identificationId === sent?.identificationId && !before.some(known => known.ouid === ouid),
    );
  } catch {
    return undefined;
  }
}

export function* finalizeValidateIndividualSaga() {
  const page = pageOfWork();
  try {
    const { customerOuid, sandboxUuid, timestamp } = yield* openCheck();
    const answer = yield* call([velmora, 'finalizeValidateIndividual'], {
      customer: { ...(yield* select(customerToSend)), ouid: customerOuid },
      identifications: yield* select(identificationsSelector),
      sandboxUuid,
      contentName: documentName(timestamp),
    });
    if (answer?.status === 'VALIDATED' || AppConfig.canBypassIDCheck) return yield* goOnValidated(page);
    if (answer?.status === 'CAUTIOUS') trackAnalyticsEvent('ekyc_verification_pending');
  } catch (error) {
    const isTaken = yield* isDocumentTaken();
    if (isTaken) return yield* goOnValidated(page);
    if (isTaken === undefined) yield* put(closeIdentityCheck());
    HandleErrorService.showToastError(error);
    if (page.isLeft()) return;
  }
  const setback = { title: t('SignUp.SelfieCheckFailed.subtitle') };
  showEnd({ page, open: () => navigate('selfieCheckFailed'), setback });
}

/** Adds the selfie to the check, and gives how well it fits the document, if the platform says so. */
function* scoreSelfie(contentBase64: string) {
  const { customerOuid, sandboxUuid, timestamp } = yield* openCheck();
  const answer = yield* call([velmora, 'addIndividualIdentificationNote'], {
    customerOuid,
    identification: { ...selfieRecord(timestamp), contentBase64 },
    contentName: selfieName(timestamp),
    sandboxUuid,
  });
  const notes = answer?.productOrder?.notes;
  if (notes && !notes[1]?.file) throw new Error('error processing selfie');
  return { scores: notes?.[1]?.file?.characteristics };
}

function* acceptSelfie(contentBase64: string) {
  yield* put(setSelfieIdentification({ contentBase64, contentMediaType: 'image/jpg' }));
  yield* delay(PAUSE_BEFORE_VERDICT);
  yield* finalizeValidateIndividualSaga();
}

export function* submitSelfieSaga({ payload: { base64image } }: ReturnType<typeof submitSelfie>) {
  const page = pageOfWork();
  yield* whileLoading('addIndividualIdentificationNote', function* () {
    try {
      // Going back past the form undoes what was confirmed there, and the check would end without it.
      const answer = yield* untilPageIsLeft(() => scoreSelfie(base64image));
      if (!answer) return;
      const { scores } = answer;
      if (scores && isSamePerson(scores)) {
        trackAnalyticsEvent('selfie_success');
        return yield* acceptSelfie(base64image);
      }
      if (scores) trackAnalyticsEvent('selfie_failed_threshold');
      else if (AppConfig.canBypassIDCheck) return yield* acceptSelfie(STAND_IN_PICTURE);
    } catch (error) {
      trackAnalyticsEvent('selfie_failed');
      if (isRefused(error)) {
        // The check is closed. The selfie before may have passed it after all, later than anybody waited.
        if (yield* isDocumentTaken()) return yield* goOnValidated(page);
        yield* put(closeIdentityCheck());
      }
      HandleErrorService.showToastError(error);
    }
    navigate('selfieCheckFailed');
  });
}
