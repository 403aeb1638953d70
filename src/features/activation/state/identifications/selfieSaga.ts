import { call, delay, fork, put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import {
  customerOuidSelector,
  customerSelector,
  hasIdentificationSelector,
  setIdentificationTimestamp,
  setSelfieCheckStatus,
} from '@/features/account/state';
import { t } from '@/i18n';
import { isRefused, platformNow, velmora, type VlmrFile } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { dropFromWayBack, isOn, navigate, pageOfWork, untilPageIsLeft, type RouteName } from '@/services/navigation';
import { showEnd } from '@/services/showEnd';
import { whileLoading, type RootState } from '@/services/store';

import { saveIdentificationTimestamp } from '../continueActivation/save';
import {
  closeIdentityCheck,
  setSelfieIdentification,
  type IdResubmissionNextAction,
  type submitSelfie,
} from './actions';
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

/** Returns the check that began with the document. Throws if there is none. */
function* currentCheck() {
  const customerOuid = yield* select(customerOuidSelector);
  const sandboxUuid = yield* select(identificationUuidSelector);
  const timestamp = yield* select(identificationTimestampSelector);
  if (!customerOuid || !sandboxUuid || timestamp === null) throw new Error('No identity check is open');
  return { customerOuid, sandboxUuid, timestamp };
}

/** A known customer only proves who she is. Her new scan must not change her data. */
const customerToSend = (state: RootState) =>
  nextPageAfterIdResubmission(state) || hasIdentificationSelector(state)
    ? initialCustomerSelector(state)
    : customerSelector(state);

/** A known customer who repeats the check has her own waiting pages. */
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
    // The platform has closed the check, so its pages are useless now. From any of them, the next page opens.
    page: { isLeft: () => page.isLeft() && !isOn(...PAGES_OF_THE_CHECK) },
    open() {
      navigate(pageAfterCheck(resubmission));
      dropFromWayBack(PAGES_OF_THE_CHECK);
    },
    done: t('SignUp.SelfieCheck.passed'),
  });
}

/**
 * After a lost answer, says whether the platform has accepted the document: it then has a new id in the customer's
 * data. Returns undefined if they can't be read.
 */
function* isDocumentAccepted() {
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
    const { customerOuid, sandboxUuid, timestamp } = yield* currentCheck();
    const answer = yield* call([velmora, 'finalizeValidateIndividual'], {
      customer: { ...(yield* select(customerToSend)), ouid: customerOuid },
      identifications: yield* select(identificationsSelector),
      sandboxUuid,
      contentName: documentName(timestamp),
    });
    if (answer?.status === 'VALIDATED' || AppConfig.canBypassIDCheck) return yield* goOnValidated(page);
    if (answer?.status === 'CAUTIOUS') trackAnalyticsEvent('ekyc_verification_pending');
  } catch (error) {
    const isAccepted = yield* isDocumentAccepted();
    if (isAccepted) return yield* goOnValidated(page);
    if (isAccepted === undefined) yield* put(closeIdentityCheck());
    HandleErrorService.showToastError(error);
    if (page.isLeft()) return;
  }
  const setback = { title: t('SignUp.SelfieCheckFailed.subtitle') };
  showEnd({ page, open: () => navigate('selfieCheckFailed'), setback });
}

/** Adds the selfie to the check. Returns how well it matches the document, if the platform says so. */
function* scoreSelfie(contentBase64: string) {
  const { customerOuid, sandboxUuid, timestamp } = yield* currentCheck();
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
      // If the customer goes back past the form, her confirmed data are removed. The check must not end without them.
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
        // The platform has closed the check. The previous selfie may have passed after the app had stopped waiting.
        if (yield* isDocumentAccepted()) return yield* goOnValidated(page);
        yield* put(closeIdentityCheck());
      }
      HandleErrorService.showToastError(error);
    }
    navigate('selfieCheckFailed');
  });
}
