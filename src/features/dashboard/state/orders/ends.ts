import { call, put, race, select, take } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { t, type TextKey } from '@/i18n';
import { velmora, VlmrLibrary } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { lineName } from '@/services/format/lines';
import { isOn, resetToDashboard, type RouteName } from '@/services/navigation';
import { resetCustomerData } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { inTurn, noticesAbout, whenNoDialogIsOpen } from '@/services/turns';

import { currentSubscriptionOuidSelector } from '../dashboard/currentLineSelectors';
import { showNotice } from '../dashboard/showNotice';
import { numberedSubscriptionsSelector } from '../subscriptions/selectors';
import { endsAnnounced, updateOrders } from './actions';
import { runningOrdersSelector, untoldEndsSelector } from './selectors';
import { kindOfTopUps, type OrderKind, type OrderSubject } from './subject';

interface EndTexts {
  /** Undefined if the page that shows the change says enough. */
  readonly completed?: TextKey;
  readonly failed?: TextKey;
  /** What was ordered, if `failed` doesn't say so. */
  readonly product?: TextKey;
  /** Pages that ask the customer to wait for the order, and lead only to the dashboard. */
  readonly pages?: readonly RouteName[];
}

const purchase = (completed: TextKey, product: TextKey): EndTexts => ({
  completed,
  failed: 'Dashboard.TopUp.purchaseFailed',
  product,
});

const CREDIT_PAGES = ['paymentPending', 'paymentFailedDuringCreditWallet'] as const;

/** The texts for orders that end after their worker has stopped waiting. The worker would have shown the same ones. */
const ENDS: Readonly<Record<OrderKind, EndTexts>> = {
  booster: purchase('Dashboard.TopUp.boosterActivated', 'SelectPayment.paidFor.topUp'),
  hotspot: purchase('Dashboard.TopUp.boosterActivated', 'SelectPayment.paidFor.topUp'),
  powerPass: purchase('Dashboard.TopUp.powerPassActivated', 'SelectPayment.paidFor.powerpass'),
  idd: purchase('Dashboard.TopUp.iddPlanActivated', 'International.idd'),
  roaming: purchase('Dashboard.TopUp.roamingPlanPurchased', 'IAPPackages.ROAMING_PACKAGE'),
  reward: { completed: 'rewards.claimRewardSuccess', failed: 'rewards.failedSubTitle', pages: ['rewardsFailed'] },
  gift: {
    completed: 'Dashboard.TopUp.birthdayRewardAdded',
    failed: 'error.orderFailedTitle',
    product: 'rewards.birthdayReward.title',
  },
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
  // The wallet's worker tells the customer how a bank payment ended.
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

type EndedOrder = ReturnType<typeof untoldEndsSelector>[number];

/** Returns the product as its page names it, such as "Booster 5 GB". */
function* productOf({ kind, names = [] }: OrderSubject) {
  const { product } = ENDS[kind];
  if (!product) return undefined;
  const offerings = yield* call(() => orElse([], () => velmora.getUnformattedCatalog()));
  const allowances = offerings.filter(({ name }) => names.includes(name)).map(VlmrLibrary.getCharacteristics);
  const amounts = allowances
    .flatMap(Object.entries)
    .map(([type, { value, unit }]) => formatValue(value, type === 'SMS' ? type : unit));
  return [t(product), ...amounts].join(' ');
}

/** Returns how many orders may still be reported as done while the message about a failed one is on screen. */
function* countOpenReports() {
  return (yield* select(runningOrdersSelector)).length + noticesAbout('orderEnd');
}

/** Returns the message for a failed purchase. It names the product if another order may be reported as done. */
export function* purchaseFailure(names: readonly string[]) {
  const isOnlyOrder = (yield* countOpenReports()) === 0;
  const product = isOnlyOrder ? undefined : yield* productOf({ kind: kindOfTopUps(names), line: null, names });
  const text = t('Dashboard.TopUp.purchaseFailed');
  return product ? `${product}: ${text}` : text;
}

/**
 * Returns the text about an order's end. It names the line if that isn't the current one, and the product if one of
 * several orders failed.
 */
function* textOf(order: EndedOrder, isOneOfSeveral: boolean) {
  const { phase, line } = order;
  const key = phase === 'completed' && order.turnsLineOn ? 'Dashboard.Plan.lineIsBackOn' : ENDS[order.kind][phase];
  if (!key) return undefined;
  const product = phase === 'failed' && isOneOfSeveral ? yield* productOf(order) : undefined;
  const lines = yield* select(numberedSubscriptionsSelector);
  const at = lines.findIndex(({ ouid }) => ouid === line);
  const other = line === (yield* select(currentSubscriptionOuidSelector)) ? undefined : lines[at];
  const about = [other && lineName(other.line.alias, at), product].filter(Boolean).join(', ');
  return about ? `${about}: ${t(key)}` : t(key);
}

/** Tells the customer about all ended orders at once, as a second notice would replace the first. */
function* announceEnds() {
  const orders = yield* select(untoldEndsSelector);
  if (orders.length === 0) return;
  // The notice for which this worker has its turn is one of the open reports.
  const isOneOfSeveral = orders.length > 1 || (yield* countOpenReports()) > 1;
  const texts = { completed: new Set<string>(), failed: new Set<string>() };
  for (const order of orders) {
    const text = yield* textOf(order, isOneOfSeveral);
    if (text) texts[order.phase].add(text);
  }
  // Hide a toast that asks the customer to wait for an order.
  if (toastOutlet.current()?.isPending) Toast.hide();
  if (texts.failed.size > 0) Toast.showFailure([...texts.failed].join('\n'));
  yield* put(endsAnnounced(orders));
  if (texts.completed.size > 0) yield* showNotice([...texts.completed].join('\n'));
}

/** Closes a page that asks the customer to wait for an order that has ended. */
export function* leaveWaitingPages() {
  yield* call(whenNoDialogIsOpen);
  const kinds = (yield* select(untoldEndsSelector)).map(({ kind }) => kind);
  if (kinds.some(kind => isOn(...(ENDS[kind].pages ?? [])))) yield* put(resetToDashboard());
}

/** Whenever an order ends for which no worker waits any more, tells the customer. */
export function* watchForEnds() {
  while (true) {
    const hasEnds = (yield* select(untoldEndsSelector)).length > 0;
    if (hasEnds) yield* race([call(() => inTurn('orderEnd', announceEnds)), take(resetCustomerData.type)]);
    else yield* take(updateOrders.type);
  }
}
