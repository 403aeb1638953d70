import { call, put, select } from 'typed-redux-saga';

import { customerExternalIdSelector } from '@/features/account/state';
import { activeSubscriptionsSelector, reloadSubscriptions, waitForLateEnd } from '@/features/dashboard/state';
import { isEsimSelector } from '@/features/lines/state';
import { isActivationNotFirstSubscriptionSelector } from '@/features/loyalty/state';
import {
  orderStatusCheck,
  portabilityCharacteristicsSelector,
  selectOrderSubscription,
  type OrderStatus,
} from '@/features/ordering/state';
import { isPurchaseCreditedSelector, keptCreditsText } from '@/features/payments/state';
import { t } from '@/i18n';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { pageErrorSelector, setError, type PageError } from '@/services/loadingStatus';
import { isOn } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';

const KEY = 'redirectAfterActivating';
const RESULT_PAGES = ['eSimInstall', 'congrats'] as const;
const MOST_LINES = 5;

/** What messages and analytics need to know. Read it before the new line is in the store. */
const factsOf = (state: RootState) => ({
  externalId: customerExternalIdSelector(state),
  isFirstLine: !isActivationNotFirstSubscriptionSelector(state),
  isEsim: isEsimSelector(state),
  isPortingIn: portabilityCharacteristicsSelector(state) !== null,
  hasMostLines: activeSubscriptionsSelector(state).length === MOST_LINES,
  isCredited: isPurchaseCreditedSelector(state),
});

type Facts = ReturnType<typeof factsOf>;

function failureOf({ hasMostLines, isEsim }: Facts) {
  if (hasMostLines) return { reason: 'too_many_subscriptions', text: t('error.activationTooManySubscription') };
  return isEsim
    ? { reason: 'esim_activation_failed', text: t('error.activationFailedEsim') }
    : { reason: 'sim_activation_failed', text: t('error.activationFailed') };
}

function track(status: OrderStatus, facts: Facts) {
  const { externalId, isFirstLine, isEsim } = facts;
  const [prefix, simPrefix] = isEsim ? ['esim_', 'esim_'] : ['', 'sim_'];
  const customer = { externalId, isFirstSubscription: String(isFirstLine) };
  const sim = { customer_id: externalId, is_first_subscription: isFirstLine };

  if (status === 'completed') {
    trackAnalyticsEvent(`${prefix}activation_success`, customer);
    trackAnalyticsEvent(`${simPrefix}activation_complete`, sim);
  } else if (status === 'failed') {
    trackAnalyticsEvent(`${prefix}activation_polling_failed`, customer);
    trackAnalyticsEvent(`${simPrefix}activation_failed`, { ...sim, failure_reason: failureOf(facts).reason });
  } else {
    trackAnalyticsEvent(`${prefix}activation_in_progress`, customer);
  }
}

/** An order that was never read may still be carried out. If the app called it failed, customers would pay again. */
function setbackOf(status: OrderStatus, facts: Facts, keptCredits?: string): PageError | null {
  if (status === 'failed') {
    const texts = [failureOf(facts).text, keptCredits];
    return { type: 'FAILED', title: t('error.activationFailedTitle'), text: texts.filter(Boolean).join(' ') };
  }
  // A port-in takes days, so a running one counts as a success here.
  if (status === 'completed' || (status === 'running' && facts.isPortingIn)) return null;
  return {
    isPending: true,
    title: t('SignUp.Congrats.activationInProgress'),
    pageTitle: t('SignUp.Congrats.processingTitle'),
  };
}

function* storeOutcome(status: OrderStatus, facts: Facts) {
  track(status, facts);
  yield* put(setError(KEY, setbackOf(status, facts, yield* select(keptCreditsText, facts.isCredited))));
  if (status === 'completed') yield* call(reloadSubscriptions);
}

/** Waits for the end of an accepted activation, and stores the outcome for the result pages. */
export function* pollForActivation(uuid?: string | null) {
  const facts = yield* select(factsOf);
  yield* whileLoading(KEY, function* () {
    try {
      yield* put(setError(KEY, null));
      yield* storeOutcome(yield* orderStatusCheck(uuid), facts);
    } catch (error) {
      yield* put(setError(KEY, { title: HandleErrorService.getErrorMessage(error) }));
      HandleErrorService.showToastError(error);
    }
  });
}

/** If the result page calls the activation still pending, waits until it ends, and then shows the end there. */
export function* waitForLateActivation() {
  if (!(yield* select(pageErrorSelector, KEY))?.isPending) return;
  const facts = yield* select(factsOf);
  const end = yield* waitForLateEnd('activation', ...RESULT_PAGES);
  if (!end) return;
  // If the customer is still on a result page, the new line becomes her current line.
  if (end.phase === 'completed' && end.line && isOn(...RESULT_PAGES)) yield* call(selectOrderSubscription, end.line);
  yield* storeOutcome(end.phase, facts);
}
