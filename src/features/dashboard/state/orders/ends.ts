import { call, put, race, select, take } from 'typed-redux-saga';

import { t, type TextKey } from '@/i18n';
import { lineName } from '@/services/format/lines';
import { isOn, resetToDashboard, type RouteName } from '@/services/navigation';
import { resetCustomerData, type RootState } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { inTurn, whenNothingLiesOver } from '@/services/voice';

import { dismissSnackbar, showSnackbar } from '../dashboard/actions';
import { currentSubscriptionOuidSelector } from '../dashboard/currentLineSelectors';
import { numberedSubscriptionsSelector } from '../subscriptions/selectors';
import { endsTold, ordersHeard } from './actions';
import { endNewsSelector } from './selectors';
import type { OrderKind, OrderSubject } from './subject';

interface EndTexts {
  /** None where the page that shows the change says enough. */
  readonly completed?: TextKey;
  readonly failed?: TextKey;
  /** They ask for patience, and have no other way on than home. */
  readonly pages?: readonly RouteName[];
}

const purchase = (completed: TextKey): EndTexts => ({ completed, failed: 'Dashboard.TopUp.purchaseFailed' });

const CREDIT_PAGES = ['paymentPending', 'paymentFailedDuringCreditWallet'] as const;

/** What the customer would have read on the order's own road. */
const ENDS: Readonly<Record<OrderKind, EndTexts>> = {
  booster: purchase('Dashboard.TopUp.boosterActivated'),
  hotspot: purchase('Dashboard.TopUp.boosterActivated'),
  powerPass: purchase('Dashboard.TopUp.powerPassActivated'),
  idd: purchase('Dashboard.TopUp.iddPlanActivated'),
  roaming: purchase('Dashboard.TopUp.roamingPlanPurchased'),
  reward: { completed: 'rewards.claimRewardSuccess', failed: 'rewards.failedSubTitle', pages: ['rewardsFailed'] },
  gift: { completed: 'Dashboard.TopUp.birthdayRewardAdded', failed: 'error.orderFailedTitle' },
  plan: {
    completed: 'Dashboard.Plan.planHasBeenChanged',
    failed: 'changePlanFailed.subTitle',
    pages: ['changePlanFail'],
  },
  simOrder: { completed: 'Dashboard.Orders.simOrderedTitle', failed: 'error.orderFailedSubtitle' },
  activation: { completed: 'Dashboard.Orders.lineActivated', failed: 'error.activationFailedTitle' },
  credit: {
    completed: 'Dashboard.MyWallet.creditWallet.success',
    failed: 'Dashboard.MyWallet.creditWallet.failedTitle',
    pages: CREDIT_PAGES,
  },
  // Its own record tells of it.
  bankCredit: { pages: CREDIT_PAGES },
  card: { completed: 'Dashboard.Payments.meanAdded', failed: 'error.changePaymentFailed' },
  resumption: { completed: 'Dashboard.Plan.lineIsBackOn', failed: 'Dashboard.Unsuspension.failureTitle' },
  suspension: {
    completed: 'Dashboard.SuspensionStatus.suspendedTitle',
    failed: 'Dashboard.LostAndStolen.suspensionFailureTitle',
  },
  termination: {
    completed: 'Dashboard.LineTermination.terminationSuccessTitle',
    failed: 'Dashboard.LineTermination.terminationFailureTitle',
  },
  swap: { completed: 'SignUp.SwapSim.successTitle', failed: 'SignUp.SwapSim.failureTitle' },
  renewalSwitch: { failed: 'error.orderFailedTitle' },
};

/** Whoever looks at another line reads which one is meant. */
function namingLine(state: RootState, { line }: OrderSubject, text: string) {
  const lines = numberedSubscriptionsSelector(state);
  const at = lines.findIndex(({ ouid }) => ouid === line);
  const other = line === currentSubscriptionOuidSelector(state) ? undefined : lines[at];
  return other ? `${lineName(other.line.alias, at)}: ${text}` : text;
}

/** Several may have ended at once, and a second notice would take the place of the first. */
function* tellEnds() {
  const orders = yield* select(endNewsSelector);
  if (orders.length === 0) return;
  const texts = { completed: new Set<string>(), failed: new Set<string>() };
  for (const order of orders) {
    const { phase } = order;
    const isBackOn = phase === 'completed' && order.turnsLineOn;
    const key = isBackOn ? 'Dashboard.Plan.lineIsBackOn' : ENDS[order.kind][phase];
    if (key) texts[phase].add(yield* select(namingLine, order, t(key)));
  }
  // It asks for patience.
  if (toastOutlet.current()?.isPending) Toast.hide();
  if (texts.failed.size > 0) Toast.showFailure([...texts.failed].join('\n'));
  const hasSuccess = texts.completed.size > 0;
  if (hasSuccess) yield* put(showSnackbar([...texts.completed].join('\n')));
  yield* put(endsTold(orders));
  if (hasSuccess) yield* take(dismissSnackbar.type);
}

/** The pages that ask for patience make way. */
export function* leaveForEnds() {
  yield* call(whenNothingLiesOver);
  const kinds = (yield* select(endNewsSelector)).map(({ kind }) => kind);
  if (kinds.some(kind => isOn(...(ENDS[kind].pages ?? [])))) yield* put(resetToDashboard());
}

/** Tells how the orders have ended for which no worker waited any more. */
export function* speakOfEnds() {
  while (true) {
    const hasNews = (yield* select(endNewsSelector)).length > 0;
    if (hasNews) yield* race([call(() => inTurn('orderEnd', tellEnds)), take(resetCustomerData.type)]);
    else yield* take(ordersHeard.type);
  }
}
