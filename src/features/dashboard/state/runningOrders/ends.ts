import { call, put } from 'typed-redux-saga';

import { t, type TextKey } from '@/i18n';
import { isOn, resetToDashboard, whenUncovered, type RouteName } from '@/services/navigation';
import { Toast, toastOutlet } from '@/services/toast';

import { showSnackbar } from '../dashboard/actions';
import { orderEndedLate } from './actions';
import type { EndedOrder, OrderKind } from './runningOrder';

interface EndTexts {
  /** None where the page that shows the change says enough. */
  readonly completed?: TextKey;
  readonly failed: TextKey;
  /** Asks for patience, and has no other way on than home. */
  readonly page?: RouteName;
}

const purchase = (completed: TextKey): EndTexts => ({ completed, failed: 'Dashboard.TopUp.purchaseFailed' });

/** What the customer would have read on the order's own road. */
const ENDS: Readonly<Record<OrderKind, EndTexts | null>> = {
  booster: purchase('Dashboard.TopUp.boosterActivated'),
  hotspot: purchase('Dashboard.TopUp.boosterActivated'),
  powerPass: purchase('Dashboard.TopUp.powerPassActivated'),
  idd: purchase('Dashboard.TopUp.iddPlanActivated'),
  roaming: purchase('Dashboard.TopUp.roamingPlanPurchased'),
  reward: { ...purchase('rewards.claimRewardSuccess'), page: 'rewardsFailed' },
  plan: {
    completed: 'Dashboard.Plan.planHasBeenChanged',
    failed: 'changePlanFailed.subTitle',
    page: 'changePlanFail',
  },
  simOrder: { completed: 'Dashboard.Orders.simOrderedTitle', failed: 'error.orderFailedSubtitle' },
  activation: { completed: 'Dashboard.Orders.lineActivated', failed: 'error.activationFailedTitle' },
  credit: {
    completed: 'Dashboard.MyWallet.creditWallet.success',
    failed: 'Dashboard.MyWallet.creditWallet.failedTitle',
    page: 'paymentFailedDuringCreditWallet',
  },
  // Its own record tells of it.
  bankCredit: null,
  card: { completed: 'Dashboard.Payments.meanAdded', failed: 'error.changePaymentFailed' },
  resumption: { completed: 'Dashboard.Plan.lineIsBackOn', failed: 'Dashboard.Unsuspension.failureTitle' },
  suspension: { failed: 'Dashboard.LostAndStolen.suspensionFailureTitle' },
  termination: { failed: 'Dashboard.LineTermination.terminationFailureTitle' },
  swap: { failed: 'SignUp.SwapSim.failureTitle' },
  renewalSwitch: { failed: 'error.orderFailedTitle' },
};

/** For orders that ended when no worker waited for them any more. */
export function* tellEnds(orders: readonly EndedOrder[]) {
  if (orders.length === 0) return;
  yield* call(() => new Promise<void>(whenUncovered));
  // It asks for patience.
  if (toastOutlet.current()?.isPending) Toast.hide();
  for (const order of orders) {
    yield* put(orderEndedLate(order));
    // It shows the end.
    if (order.pages && isOn(...order.pages)) continue;
    const texts = ENDS[order.kind];
    if (texts?.page && isOn(texts.page)) yield* put(resetToDashboard());
    if (texts && !order.isCompleted) Toast.showFailure(t(texts.failed));
    const completed = order.turnsLineOn ? 'Dashboard.Plan.lineIsBackOn' : texts?.completed;
    if (completed && order.isCompleted) yield* put(showSnackbar(t(completed)));
  }
}
