import { call, put, select } from 'typed-redux-saga';

import { t, type TextKey } from '@/i18n';
import { isOn, resetToDashboard, whenUncovered, type RouteName } from '@/services/navigation';
import { lineName } from '@/services/format/lines';
import type { RootState } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';

import { setEsimToInstall, showSnackbar } from '../dashboard/actions';
import { currentSubscriptionOuidSelector } from '../dashboard/currentLineSelectors';
import { numberedSubscriptionsSelector } from '../subscriptions/selectors';
import { orderEndedLate } from './actions';
import type { EndedOrder, OrderKind, RunningOrder } from './runningOrder';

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
  reward: { ...purchase('rewards.claimRewardSuccess'), pages: ['rewardsFailed'] },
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
function namingLine(state: RootState, { line }: RunningOrder, text: string) {
  const lines = numberedSubscriptionsSelector(state);
  const at = lines.findIndex(({ ouid }) => ouid === line);
  const other = line === currentSubscriptionOuidSelector(state) ? undefined : lines[at];
  return other ? `${lineName(other.line.alias, at)}: ${text}` : text;
}

/** For orders that ended when no worker waited for them any more. */
export function* tellEnds(orders: readonly EndedOrder[]) {
  if (orders.length === 0) return;
  yield* call(() => new Promise<void>(whenUncovered));
  // It asks for patience.
  if (toastOutlet.current()?.isPending) Toast.hide();
  // Several may end at once, and a second notice would take the place of the first.
  const successes = new Set<string>();
  const failures = new Set<string>();
  for (const order of orders) {
    yield* put(orderEndedLate(order));
    // It shows the end.
    if (order.pages && isOn(...order.pages)) continue;
    const texts = ENDS[order.kind];
    if (texts.pages && isOn(...texts.pages)) yield* put(resetToDashboard());
    if (order.isCompleted && order.esim) yield* put(setEsimToInstall(order.esim));
    const completed = order.turnsLineOn ? 'Dashboard.Plan.lineIsBackOn' : texts.completed;
    const key = order.isCompleted ? completed : texts.failed;
    if (!key) continue;
    (order.isCompleted ? successes : failures).add(yield* select(namingLine, order, t(key)));
  }
  if (successes.size > 0) yield* put(showSnackbar([...successes].join('\n')));
  if (failures.size > 0) Toast.showFailure([...failures].join('\n'));
}
